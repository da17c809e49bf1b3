namespace Qel.Client.App;

/// <summary>Asks over which of the player's decks another one is copied. A deck of his own can be shared here too.</summary>
public sealed class DeckCopyDialog : DialogContents
{
    /// <param name="from">The page that is copied, which can't be chosen; -1 for somebody else's deck.</param>
    /// <param name="copy">Gets that page and the chosen one.</param>
    /// <param name="shared">The deck for the team; null leaves that out, and so does one without a tower.</param>
    public DeckCopyDialog(int from, Action<int, int> copy, DeckData? shared = null)
    {
        var numbers = new ChangeNumDialog.NumRangeData(from, Min: 0, HomeDataManager.Instance.GetDeckNum(), DispModify: 1);
        var picker = new ChangeNumDialog(numbers, (source, target) =>
        {
            Close();
            copy(source, target);
        });
        Layout = new Column
        {
            Padding = new Border(10, 30, 10, 26), Align = Align.Center,
            Children =
            [
                new Words("どの デッキに コピーする？") { Font = Fonts.Head },
                picker,
                .. shared is { Tower: not null } ? (Element[])[new DeckShareDialog(this, shared)] : [],
            ],
        };
    }

    /// <summary>For a window that shows somebody else's deck, and keeps its colours behind it.</summary>
    public static Dialog.Element Over(DeckData deck) => new(
        "", () => new DeckCopyDialog(from: -1, (_, page) => Copy(deck, page), deck))
    {
        ShowCloseButton = false, EnableSaturation = false,
    };

    /// <summary>Copies somebody else's deck over a page, saves it and tells the player. False if he can't have it.</summary>
    public static bool Copy(DeckData deck, int page)
    {
        var isDone = HomeDataManager.Instance.CopyDeck(page, deck, out var message);
        ModelessManager.ShowMessage(isDone ? Message.Get(MstMessageEnum.Copied, page + 1) : message);
        Audio.Se.Play(isDone ? Audio.SeConstants.se_info_01 : Audio.SeConstants.se_cannot);
        DeckSequence.InstanceOrNull.IfAlive()?.PlayerDeckEditManager.Reload();
        if (isDone)
            HomeDataManager.Instance.StartSaveChangedDeckRoutine();
        return isDone;
    }
}
