namespace Qel.Client.App;

/// <summary>Where the player's line has to end, while a lesson wants a certain one.</summary>
public sealed partial class BattleTutorialManager
{
    private readonly List<DrawInputCheckPosition> _checkPosList = [];

    public DrawInputCheckPosition RegistDrawInputCheckPosition(Vector3 position, float radius)
    {
        var circle = new DrawInputCheckPosition(position, radius);
        _checkPosList.Add(circle);
        return circle;
    }

    public void UnRegistDrawInputCheckPosition(DrawInputCheckPosition circle) => _checkPosList.Remove(circle);

    /// <summary>A finished line may end there; the first circle that holds its end has succeeded.</summary>
    public bool CheckDrawInput(Vector3 position)
    {
        if (_checkPosList.Count == 0)
            return true;

        var hit = _checkPosList.Find(circle => circle.Contains(position));
        hit?.Succeed();
        return hit is not null;
    }

    /// <summary>The same without consequences, while the line is drawn.</summary>
    public bool IsinDrawInputCircle(Vector3 position) =>
        _checkPosList.Count == 0 || _checkPosList.Exists(circle => circle.Contains(position));
}
