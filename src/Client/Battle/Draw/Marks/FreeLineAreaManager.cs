namespace Qel.Client.App;

/// <summary>
/// Gives each area along a line a place on the ground and a number of its own, by which its pieces know what of it is
/// painted already: where they overlap, it looks like one.
/// </summary>
public sealed class FreeLineAreaManager : SingletonBehaviour<FreeLineAreaManager>
{
    /// <summary>Masks of the canvas use the lower ones.</summary>
    private const int FirstStencil = 1;

    private readonly List<FreeLineAreaRoot> _lines = [];

    public FreeLineAreaRoot CreateRootObject()
    {
        var root = new FreeLineAreaRoot(_lines.Select(line => line.StencilId).DefaultIfEmpty(FirstStencil).Max() + 1);
        root.Outline.SceneObject.SetParent(root.GoRoot);
        root.GoRoot.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer4));
        _lines.Add(root);
        return root;
    }

    public void DeleteRootObject(FreeLineAreaRoot root)
    {
        _lines.Remove(root);
        root.GoRoot.Destroy();
    }

    public sealed class FreeLineAreaRoot
    {
        internal FreeLineAreaRoot(int stencilId)
        {
            StencilId = stencilId;
            GoRoot = new Panel { Name = "FreeLineArea", Stretch = 0, Children = [Area] }.SceneObject;
        }

        public int StencilId { get; }

        public SceneObject GoRoot { get; }

        /// <summary>What is painted first.</summary>
        public Panel Area { get; } = new() { Name = "Area", Stretch = 0 };

        /// <summary>Looks out from below the rest.</summary>
        public Panel Outline { get; } = new() { Name = "Outline", Stretch = 0 };

        /// <summary>Paints only what no other piece has painted.</summary>
        public Stencil Stencil => new(Comparison.NotEqual, StencilId, StencilOperation.Replace);

        public void Clear()
        {
            foreach (var piece in Area.SceneObject.Children.Concat(Outline.SceneObject.Children).ToArray())
                piece.Destroy();
        }
    }
}
