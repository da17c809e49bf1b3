/*
 * Builds the option menu as two rows of icons and keeps their badges current. The constructor
 * drops the entries that aren't offered here, makes an icon of each one left, lays them out and
 * then sets the badges, so the icons have to exist before ShowBatches runs. A tap hands the icon's
 * type to OnClickMenuIcon. The present box gets ShowBatches as its callback.
 */
namespace Qel.Client.App;

public sealed partial class OptionDialogMain
{
    /// <summary>The entries in their order.</summary>
    private static readonly (DialogType Type, MstMessageEnum Name, Sprite Picture)[] _entries =
    [
        (DialogType.PresentBox, MstMessageEnum.Opt_PresentBox, Art.OptionPresents),
        (DialogType.ItemListNewLine, MstMessageEnum.Opt_ItemListNewLine, Art.OptionItems),
        (DialogType.PlayInfomation, MstMessageEnum.Opt_PlayInfomation, Art.OptionLog),
        (DialogType.Ranking, MstMessageEnum.Opt_Ranking, Art.OptionRanking),
        (DialogType.Setting, MstMessageEnum.Opt_Setting, Art.OptionSettings),
        (DialogType.Help, MstMessageEnum.Opt_Help, Art.OptionHelp),
        (DialogType.Invitation, MstMessageEnum.Opt_Invitation, Art.OptionFriends),
        (DialogType.Delivery, MstMessageEnum.Opt_Delivery, Art.OptionStreams),
        (DialogType.Other, MstMessageEnum.Opt_Other, Art.OptionMore),
    ];

    private readonly OptionMenuIcon[] _icons;

    public OptionDialogMain()
    {
        // Chunks of (count + 1) / 2 put the odd icon in the first row: nine entries give five and
        // four. PresentBox has no country switch, so there is at least one icon and the chunk size
        // can't become zero, which would throw.
        _icons = [.. _entries.Where(entry => IsOffered(entry.Type)).Select(MakeIcon)];
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 16,
            Children = [.. _icons.Chunk((_icons.Length + 1) / 2)
                .Select(icons => new Row { Gap = 16, Pack = Align.Center, Children = icons })],
        };
        ShowBatches();
    }

    /// <summary>What waits for the player there.</summary>
    public static int GetBatchNum(DialogType menuId) =>
        menuId == DialogType.PresentBox && DataManager.Exists ? (int)DataManager.Instance.PresentCount : 0;

    /// <summary>
    /// Delivery has to pass both tests: the country table and the absence of a functional
    /// restriction.
    /// </summary>
    private static bool IsOffered(DialogType type) =>
        MasterdataManager.Get<MstOptionEnableRecord>().IsEnable(type)
        && !(type == DialogType.Delivery && GdprManager.FunctionalRestriction);

    /// <summary>
    /// The result is constant; it is there so that the method fits ButtonCallback.
    /// </summary>
    private bool ShowBatches()
    {
        foreach (var icon in _icons)
            icon.SetBatch(GetBatchNum(icon.MenuId), CommonBatch.Notation.Exclamation);
        BatchesShown?.Invoke();
        return true;
    }

    private OptionMenuIcon MakeIcon((DialogType Type, MstMessageEnum Name, Sprite Picture) entry) =>
        new(entry.Type, Message.Get(entry.Name), entry.Picture, OnClickMenuIcon);
}
