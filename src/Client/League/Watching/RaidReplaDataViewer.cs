/*
 * Shows a raid boss's picture and the word for its difficulty, both found through the replay's
 * lists at the given index. The picture is loaded separately and stays hidden until it is
 * revealed, while the word is set at once.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>The boss of a finished raid, in place of a visitor.</summary>
internal sealed class RaidReplaDataViewer : Element
{
    private static readonly Dictionary<long, string> _raidRank = new() { [1] = "初級", [2] = "中級", [3] = "上級" };

    private readonly Image _comImage = new() { Width = 130, Height = 130, PreserveAspect = true, Enabled = false };
    private readonly Label _comLevel = new() { Font = Fonts.Head };
    private LoadState<object>? _wholeLoader;

    public RaidReplaDataViewer() =>
        Layout = new Row { Gap = 16, Align = Align.Center, Pack = Align.Center, Children = [_comLevel, _comImage] };

    public void Set(ReplayInfo replay, int i)
    {
        // A picture still on its way could otherwise appear in place of the next boss.
        _wholeLoader?.Cancel();
        _comImage.Enabled = false;
        if (MasterdataManager.Get<MstCardRecord>(replay.IconIds.At(i)) is { } boss)
            _wholeLoader = SpriteManager.GetCardWhole(boss.ImageName ?? "", boss.CardType, _comImage.Reveal);
        // Level 2 gives 中級; a level outside 1 to 3 gives an empty text.
        _comLevel.Text = _raidRank.TryGetValue(replay.Levels.At(i), out var rank) ? Words.Of(rank) : "";
    }
}
