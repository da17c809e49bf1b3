/*
 * Draws a debug panel that shows or hides one shared CollisionView and edits its layer mask. Show
 * places a view when none is alive, then draws the switches, which in turn draw the layer list
 * while the filter is open. The static flags outlive a destroyed view, so the next one takes up
 * the last shown state.
 */
namespace Qel.Client.App;

/// <summary>Switches the marks on all that can be touched, for each layer.</summary>
public static class DebugMenuCollision
{
    private const int Layers = 30;
    private const float ListHeight = 100;

    private static bool _isShow;
    private static bool _isLayer;
    private static CollisionView? _collisionView;

    public static void Show()
    {
        if (!_collisionView.IsAlive())
        {
            _collisionView = Scenes.Place(new CollisionView());
            _collisionView.SceneObject.SetActive(false);
        }

        DebugGui.Vertical(ShowSwitches, hasBox: true);
    }

    private static void ShowSwitches()
    {
        _isShow = DebugGui.Toggle(_isShow, "コリジョン表示（RaycastTargetが有効なUI）");
        _collisionView!.SceneObject.SetActive(_isShow); // it was placed before
        if (DebugGui.Button("レイヤーフィルター"))
            _isLayer = !_isLayer;
        if (_isLayer)
            DebugGui.Vertical(() => DebugGui.ScrollView(ShowLayers, ListHeight), hasBox: true);
    }

    private static void ShowLayers()
    {
        var view = _collisionView!; // see above
        for (var layer = 0; layer < Layers; layer++)
        {
            // Layers without a name get no toggle, and their mask bits stay as they are.
            if (Engine.Layers.NameOf(layer) is not { Length: > 0 } name)
                continue;

            // Layer 3 gives 1 << 3 = 8, so its toggle changes that bit alone.
            var bit = 1 << layer;
            view.LayerMaskValue = DebugGui.Toggle((view.LayerMaskValue & bit) != 0, name)
                ? view.LayerMaskValue | bit
                : view.LayerMaskValue & ~bit;
        }
    }
}
