using System.Globalization;

namespace Qel.Client.App;

/// <summary>A line of the player's new level: a figure that counts up to what it is now.</summary>
public sealed class LevelUpItemPlayerStatus : Element
{
    private readonly DeckItemUnitStatus _row = new() { Stretch = 0, HasGains = true };
    private string _prev = "";
    private string _next = "";

    public LevelUpItemPlayerStatus() => (Height, Children) = (DeckItemUnitStatus.RowHeight, [_row]);

    /// <param name="type">What it is.</param>
    /// <param name="prev">At the former level.</param>
    /// <param name="next">And now.</param>
    /// <param name="levelUp">The gain; empty if there is none.</param>
    public void Init(MstStatusTypeEnum type, int prev, int next, string levelUp)
    {
        _prev = prev.ToString(CultureInfo.InvariantCulture);
        _next = next.ToString(CultureInfo.InvariantCulture);
        _row.InitData(type, MasterdataManager.Get<MstStatusTypeRecord>((long)type)?.DispName ?? "", _prev, levelUp);
    }

    protected override void OnStart()
    {
        if (_prev != _next)
            _row.PlayLevelUpCountUp(_prev, _next, "{0}");
    }
}
