namespace Qel.Client.App;

/// <summary>A player's MP. This one shows nothing: it is for players whose MP isn't seen.</summary>
public class MpGaugeBase : Element
{
    public const int Most = 10;

    private const float AboveEdge = 16;

    private float _mp;

    /// <summary>MP of placements that the simulation hasn't carried out yet.</summary>
    public int UseMp { get; set; }

    public virtual void Init(bool isPlayer) => KeepOffEdge(this, isPlayer);

    public virtual void SetActiveUi(bool value) => IsShown = value;

    public virtual void SetMp(float value) => _mp = Math.Clamp(value, 0, Most);

    public float GetMp() => _mp;

    /// <summary>Where the screen has a bar of its own at the bottom, the local player's gauge makes way.</summary>
    protected static void KeepOffEdge(Element gauge, bool isPlayer)
    {
        if ((int)Screen.Size.Y != (int)Screen.SafeArea.Height)
            gauge.Y = isPlayer ? AboveEdge : 0;
    }
}
