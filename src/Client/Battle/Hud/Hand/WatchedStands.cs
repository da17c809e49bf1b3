namespace Qel.Client.App;

/// <summary>
/// Where hands and MP gauges stand in battles that are only watched: those of the near side at the lower left, those of
/// the other side at the lower right, each hand below its gauge.
/// </summary>
public sealed class WatchedStands
{
    /// <summary>How far the panels of a pair stand from the middle of their stand.</summary>
    private const float SideOfPair = 215;

    private readonly Panel[] _stands = [new() { Name = "Near side" }, new() { Name = "Other side" }];

    public IReadOnlyList<Element> Panels => _stands;

    /// <summary>Puts a player's panel at a height of its stand. The place is 0 or 1 for the near side, 2 or 3 for the other.</summary>
    public void Put(Element panel, int place, float height)
    {
        var game = GameManager.Instance;
        var (isReplay, isDouble) = (game.GameMode == GAME_MODE.Replay, game.BattleMode == BATTLE_MODE.Battle_2vs2);
        var stand = _stands[place / 2];
        var (x, size) = (isReplay, isDouble) switch
        {
            (true, false) => (352, 0.74f),
            (false, false) => (384, 0.8f),
            (true, true) => (318, 0.64f),
            _ => (318, 0.74f),
        };
        stand.Anchor = Anchor.LowerCenter;
        stand.X = place < 2 ? -x : x;
        stand.Transform.LocalScale = new(size, size, 1);

        var scale = isReplay ? 0.7f : isDouble ? 0.575f : 0.8f;
        stand.Add(panel);
        panel.Anchor = Anchor.LowerCenter;
        // The place itself may still move away from the edge of the screen.
        panel.Rect.Pivot = new Vector2(0.5f, -height / panel.Height);
        (panel.X, panel.Y) = (!isDouble ? 0 : place % 2 == 0 ? -SideOfPair : SideOfPair, 0);
        panel.Transform.LocalScale = new(scale, scale, 1);
    }
}
