namespace Qel.Client.App;

/// <summary>Says or shows something beside the thing that it belongs to.</summary>
public sealed partial class Balloon : Canvas
{
    private Element? _current;
    private BalloonContents? _contents;

    /// <summary>Closed, or not opened yet.</summary>
    public bool IsDone { get; private set; } = true;

    public void Open(Element element)
    {
        (IsDone, _current) = (false, element);
        SetContents(element);
        SetPlace(element);
        IsShown = true;
        _animator.UIAnimationBegin();
    }

    public void Close()
    {
        if (!IsDone)
        {
            var closed = _current;
            _current = null;
            closed?.Callback?.Invoke(false);
            _animator.UIAnimationEnd();
        }

        IsDone = true;
    }

    /// <summary>Ends when the balloon has been closed.</summary>
    public IEnumerator Wait()
    {
        while (!IsDone)
            yield return null;
    }

    protected override void OnUpdate()
    {
        if (_animator.State == "End")
            SceneObject.Destroy();
    }

    private void SetContents(Element element)
    {
        CommonUtil.SafeDestroySceneObject(ref _contents);
        if (element.Contents is null)
            return;

        _contents = _contentsRoot.Add(element.Contents());
    }

    private void SetPlace(Element element)
    {
        var place = element.Size;
        _base.Rect.AnchoredPosition = new Vector2(place.X, place.Y);
        if (_contents.IsAlive())
        {
            Layouts.Rebuild(_contents);
            place = place with { Width = _contents.Width + Margin * 2, Height = _contents.Height + Margin * 2 };
        }

        _base.Rect.Size = place.Size;
        PointTo(element.IsTailLeft ?? place.X >= 0, element.IsTailUp);
    }

    /// <summary>What a screen asks a balloon to show.</summary>
    public sealed class Element
    {
        /// <summary>Place on the screen from its middle; with contents they decide over the size.</summary>
        public Area Size { get; init; }

        /// <summary>The side of the tail, if not that of the screen's middle.</summary>
        public bool? IsTailLeft { get; init; }

        /// <summary>The balloon stands below what it points to.</summary>
        public bool IsTailUp { get; init; }

        public Func<BalloonContents>? Contents { get; init; }

        public bool UseSpecialDesign { get; init; }

        public Action? InfoCallback { get; init; }

        /// <summary>Gets false when the balloon closes.</summary>
        public Action<bool>? Callback { get; set; }
    }
}

/// <summary>What stands in a balloon.</summary>
public abstract class BalloonContents : QelElement
{
    public virtual bool OnClose() => true;

    protected override void OnCreated() => SceneObject.SetLayerRecursively(DialogManager.Layer);
}
