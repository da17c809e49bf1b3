namespace Qel.Client.App;

/// <summary>Asks over which of the player's decks another one is copied. A deck of his own can be shared here too.</summary>
public sealed class DeckCopyDialog : DialogContents
{
    /// <param name="from">The page that is copied, which can't be chosen; -1 for somebody else's deck.</param>
    /// <param name="copy">Gets that page and the chosen one.</param>
    /// <param name="shared">The deck for the team; null leaves that out.</param>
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
            Children = [new Words("どの デッキに うつす？") { Font = Fonts.Head, Wraps = false }, picker, .. shared is null ? [] : (Element[])[new DeckShareDialog(this, shared)]],
        };
    }
}
