namespace Qel.Client.Gfx;

/// <summary>Lets one finger a frame use the canvases that have this. The first hit silences all others.</summary>
public sealed class SingleFingerRaycaster : CanvasPicker
{
    private static bool _sDone;

    public override void Pick(PointerEvent pointer, List<SceneObject> hits)
    {
        if (_sDone)
            return;

        base.Pick(pointer, hits);
        _sDone = hits.Count > 0;
    }

    protected override void OnUpdate() => _sDone = false;
}
