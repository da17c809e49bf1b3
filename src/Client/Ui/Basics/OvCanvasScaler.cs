namespace Qel.Client.App;

/// <summary>Keeps the whole layout on the screen: wide screens match its height, all others its width.</summary>
public sealed class OvCanvasScaler : CanvasScaler
{
    private const float UsualRatio = 0.5625f;

    public override void Apply()
    {
        Match = Screen.Size.Y / Screen.Size.X < UsualRatio ? 1 : 0;
        base.Apply();
    }
}
