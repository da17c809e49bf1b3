/*
 * Lists the player's gifts and gives the chosen one's id to TeamChatDialogManager. Init fills the
 * list; a press in a row opens the confirmation on top, and only its Ok passes the id on and
 * closes this dialog as well.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The player chooses one of his gifts for the team, and is asked once more.</summary>
public sealed class TeamChatGiftSelectDialog : DialogContents
{
    private readonly EndlessGrid<TeamChatGiftItem> _grid;
    private GiftDataModel[] _gifts = [];

    public TeamChatGiftSelectDialog()
    {
        _grid = new(() => new TeamChatGiftItem(), OnUpdateItem) { FillsWidth = true, Spacing = new(0, 8) };
        Layout = new Column { Padding = WindowLook.Page, Width = 860, Height = 500, Align = Align.Stretch, Children = [_grid] };
    }

    /// <summary>Those that he has none of are there too.</summary>
    public void Init()
    {
        _gifts = DataManager.Instance.User?.Gifts ?? [];
        // The grid's count must match the array, because OnUpdateItem uses the grid's index on it
        // unchecked. So both are set before the items are drawn again.
        _grid.MaxItemCount = _gifts.Length;
        _grid.ForceUpdateItems();
    }

    public void CallbackGiftSelected(long giftId)
    {
        Audio.Se.Play(Audio.SeConstants.se_tap);
        var question = new Dialog.Element<TeamChatGiftConfirmDialog>(MstMessageEnum.GiftSelect, () => new TeamChatGiftConfirmDialog())
        {
            ContentsInit = contents => contents.Init(giftId),
        };
        OpenDialogNestModeless(question.Cancel().Ok(_ =>
        {
            if (TeamChatDialogManager.Exists)
                TeamChatDialogManager.Instance.SetDecidedGiftId(giftId);
            Close();
            return true;
        }));
    }

    private void OnUpdateItem(TeamChatGiftItem item, int index) => item.Set(_gifts[index], CallbackGiftSelected);
}
