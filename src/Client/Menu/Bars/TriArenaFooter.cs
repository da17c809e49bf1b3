namespace Qel.Client.App;

/// <summary>
/// Hangs over the footer's icon of the tri-arena:
/// how long it is until the event begins or ends, and which chests of the day are won.
/// </summary>
public sealed class TriArenaFooter : QelElement
{
    private const int Chests = 3;

    private readonly Image[] _treasureObjects = [.. Enumerable.Range(0, Chests)
        .Select(_ => new Image(Art.IconChestLost) { Width = 21, Height = 21 })];
    private readonly Row _treasureRoot;
    private readonly Words _prepareDayRoot = new("じゅんび中") { Font = Fonts.Tag with { Size = 16 }, IsShown = false };
    private readonly Label _leftDayText = new() { Font = Fonts.Tag with { Size = 16 }, IsShown = false };
    private readonly Row _tag;

    public TriArenaFooter()
    {
        (Width, Height) = (0, 0);
        _treasureRoot = new Row { Gap = 2, Align = Align.Center, Children = _treasureObjects, IsShown = false };
        _tag = Add(new Row
        {
            Height = 22, Back = Art.NightTag, Padding = new Border(10, 0),
            Gap = 8, Align = Align.Center, IsShown = false,
            Children = [_treasureRoot, _prepareDayRoot, _leftDayText],
        });
    }

    /// <summary>The event is still being prepared. That is always said in the same words.</summary>
    public void SetPrepareDayText(bool active, string text)
    {
        _prepareDayRoot.IsShown = active;
        Fit();
    }

    public void SetLeftDayText(bool active, string text)
    {
        (_leftDayText.IsShown, _leftDayText.Text) = (active, text);
        Fit();
    }

    /// <summary>Only while battles are on there are chests to be won.</summary>
    public void SetEventState(bool held)
    {
        _treasureRoot.IsShown = held;
        Fit();
    }

    public void HideAll() => SetEventState(false);

    /// <summary>Lights as many chests as the best run of the day has won.</summary>
    public void SetTreasureCount(TriArenaUserData data)
    {
        var best = data.DailyRecordList?.FirstOrDefault(record => record.Day == data.ChallangeDay)?.HighScoreWinStreak ?? 0;
        for (var i = 0; i < _treasureObjects.Length; i++)
            _treasureObjects[i].Sprite = i < best ? Art.IconChest : Art.IconChestLost;
    }

    /// <summary>The page tells all that itself while it shows.</summary>
    protected override void OnUpdate() => _tag.Alpha = HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Rival ? 0 : 1;

    private void Fit() => _tag.IsShown = _treasureRoot.IsShown || _prepareDayRoot.IsShown || _leftDayText.IsShown;
}
