using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>Keeps the names of stars readable: they lie over all units and towers, and off each other and other figures.</summary>
public sealed class StarNameManager : SingletonBehaviour<StarNameManager>
{
    /// <summary>Over the gauges of both sides, and below balloons.</summary>
    internal const CanvasLayer Layer = CanvasLayer.Unit2Layer2;

    private const float Tolerance = 0.1f;

    /// <summary>Who has come first keeps his place.</summary>
    private readonly List<StarName> _names = [];

    private readonly List<Element> _figures = [];
    private readonly List<Area> _taken = [];

    public StarName Create(string text)
    {
        var name = new StarName(text) { IsShown = false };
        name.SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(Layer));
        _names.Add(name);
        return name;
    }

    /// <summary>Names make room for these while they are shown.</summary>
    public void GiveWayTo(params ReadOnlySpan<Element> figures) => _figures.AddRange(figures);

    protected override void OnLateUpdate()
    {
        _names.RemoveAll(static name => !name.IsAlive());
        _figures.RemoveAll(static figure => !figure.IsAlive());
        _taken.Clear();
        foreach (var figure in _figures)
        {
            if (figure.SceneObject.IsActive && AreaOf(figure) is { Width: > 0 } area)
                _taken.Add(area);
        }

        var stamps = ChatManager.Instance.ChatLogList;
        var edge = stamps.IsInUse ? AreaOf(stamps).Max.X : float.NegativeInfinity;
        foreach (var name in _names)
        {
            if (!name.SceneObject.IsActive)
                continue;

            name.KeepRightOf(edge);
            var height = FindRoom(name);
            name.Settle(height);
            _taken.Add(AreaAt(name, height));
        }
    }

    private static Area AreaAt(StarName name, float height) =>
        new(name.Place.X - name.Width / 2, height - name.Height / 2, name.Width, name.Height);

    private static Area AreaOf(Element figure)
    {
        var layer = BattleUiManager.Instance.GetCanvasLayer(Layer).Transform;
        return Area.Between(On(figure.Rect.Area.Min), On(figure.Rect.Area.Max));

        Vector2 On(Vector2 corner)
        {
            var place = layer.ToLocal(figure.Rect.ToWorld(new Vector3(corner, 0)));
            return new(place.X, place.Y);
        }
    }

    /// <summary>The height nearest to its place at which the name is free; of two it takes the one where it is already.</summary>
    private float FindRoom(StarName name)
    {
        var (best, way) = (name.Place.Y, float.PositiveInfinity);
        Try(name.Place.Y);
        foreach (var taken in _taken)
        {
            Try(taken.Max.Y + name.Height / 2);
            Try(taken.Min.Y - name.Height / 2);
        }

        return best;

        void Try(float height)
        {
            var itsWay = MathF.Abs(height - name.Place.Y) + MathF.Abs(height - name.Y) / 2;
            if (itsWay < way && height >= name.Floor - Tolerance && IsFree(AreaAt(name, height)))
                (best, way) = (height, itsWay);
        }
    }

    private bool IsFree(Area area)
    {
        foreach (var taken in _taken)
        {
            if (area.X < taken.Max.X && taken.X < area.Max.X && area.Y < taken.Max.Y - Tolerance && taken.Y < area.Max.Y - Tolerance)
                return false;
        }

        return true;
    }
}
