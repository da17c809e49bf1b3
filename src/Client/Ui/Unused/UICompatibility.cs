/// <summary>Lets a template say whether touches stop at what lies on canvases, or reach the world behind.</summary>
public sealed class UICompatibility : Component
{
    public void SetCompatibility(bool value) => Gestures.PicksCanvases = value;
}
