namespace Qel.Client.App;

public sealed partial class Ground
{
    /// <summary>The rectangles that close cells, by whom they belong to.</summary>
    public sealed class Map
    {
        private readonly Dictionary<object, AreaRectangle[]> _areas = [];

        /// <summary>Who has areas already keeps them.</summary>
        public void AddGrid(object owner, params AreaRectangle[] areas) => _areas.TryAdd(owner, areas);

        public IReadOnlyList<AreaRectangle> GetGrids(object owner) => _areas.GetValueOrDefault(owner, []);

        public void Clear() => _areas.Clear();

        public void RemoveGrid(object owner)
        {
            if (!_areas.Remove(owner, out var areas))
                return;

            foreach (var area in areas)
                area.SceneObject.Destroy();
        }

        /// <summary>A point of the terrain canvas is closed by somebody's areas.</summary>
        public bool Check(object owner, Vector2 position, bool isFly, bool isBuiding, bool isPlayer) =>
            GetGrids(owner).Any(area => area.Check(position, isFly, isBuiding, isPlayer));

        public bool Check(Vector2 position, bool isFly, bool isBuiding, bool isPlayer)
        {
            foreach (var areas in _areas.Values)
            {
                foreach (var area in areas)
                {
                    if (area.Check(position, isFly, isBuiding, isPlayer))
                        return true;
                }
            }

            return false;
        }

        public void SetActiveUi(bool value, bool isFly, bool isBuiding)
        {
            foreach (var area in _areas.Values.SelectMany(areas => areas))
                area.SetActive(value, isFly, isBuiding);
        }
    }
}
