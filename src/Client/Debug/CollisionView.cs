/*
 * Puts a RectTransformView on objects worth marking and draws these views into one mesh on a
 * canvas of its own. In each update OnUpdate collects running touch targets and card frames, Mark
 * filters them by layer and canvas, and DrawGui adds or touches the view. MarkMesh then asks for a
 * new mesh, which Marks fills from the views.
 */
namespace Qel.Client.App;

/// <summary>Marks what answers a touch, and the frames of cards. When it goes, nothing of it is left.</summary>
public sealed class CollisionView : QelBehaviour
{
    /// <summary>Over the game, below the developers' own windows.</summary>
    private const int Order = 3390;

    private readonly Marks _marks;

    public CollisionView()
    {
        _marks = new(this) { Stretch = 0 };
        new Canvas { Name = "Marks", SortingOrder = Order, Children = [_marks] }.SceneObject.SetParent(SceneObject);
    }

    /// <summary>Bit n shows layer n.</summary>
    public int LayerMaskValue { get; set; } = -1;

    /// <summary>
    /// A living view on the object is used again, so repeated updates don't pile up views.
    /// </summary>
    public static void DrawGui(SceneObject target) =>
        (target.Get<RectTransformView>() is var view && view.IsAlive() ? view : target.Add(new RectTransformView())).Touch();

    protected override void OnCreated() => SceneObject.SurvivesSceneLoads = true;

    protected override void OnUpdate()
    {
        // The list is copied first, because Mark can add components while the loop runs.
        foreach (var component in Components.All<Graphic>().ToArray())
        {
            if (component is Graphic { IsTarget: true, IsRunning: true } graphic)
                Mark(graphic);
        }

        foreach (var frame in Components.All<UnitFrame>().ToArray())
            Mark(frame);
        _marks.MarkMesh();
    }

    protected override void OnDisabled()
    {
        foreach (var view in Components.All<RectTransformView>().ToArray())
            view.DestroyNow();
    }

    private void Mark(Component target)
    {
        var canvas = target.SceneObject.GetAbove<Canvas>();
        // The default mask of -1 has all bits set and so lets all layers through. A canvas whose
        // root stands at 3390 or higher is left out.
        if (target.SceneObject.IsOnAny(LayerMaskValue) && canvas.IsAlive() && canvas.Root.SortingOrder < Order)
            DrawGui(target.SceneObject);
    }

    /// <summary>All marks in one picture.</summary>
    private sealed class Marks(CollisionView owner) : Graphic
    {
        protected override void FillMesh(GraphicMesh mesh)
        {
            if (!owner.IsRunning)
                return;

            foreach (var component in Components.All<RectTransformView>())
                ((RectTransformView)component).DrawGui(mesh, Rect.Area.Min);
        }
    }
}
