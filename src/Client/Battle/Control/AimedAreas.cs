namespace Qel.Client.App;

/// <summary>Tints what an aimed attack would hit.</summary>
internal sealed class AimedAreas
{
    /// <summary>Closer ones are the aiming unit itself.</summary>
    private const float NearestTarget = 0.1f;

    private readonly List<GameManager.AttackArea> _attackArea = [];
    private readonly List<GameManager.NearTgtArea> _nearArea = [];
    private float _attackTgtTimer;
    private float _nearTgtTimer;

    /// <summary>Counts for this frame.</summary>
    public void Add(GameManager.AttackArea area) => _attackArea.Add(area);

    /// <summary>The same for an area that tints only its nearest target.</summary>
    public void Add(GameManager.NearTgtArea area) => _nearArea.Add(area);

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (Pulse(_attackArea.Count, ref _attackTgtTimer) is { } rate)
        {
            foreach (var view in Targets())
                view.CheckAttackAreaColor(_attackArea, rate);
        }

        if (Pulse(_nearArea.Count, ref _nearTgtTimer) is { } nearRate)
        {
            foreach (var area in _nearArea)
            {
                if (Nearest(area) is var target && target.IsAlive())
                    target.SetAttackTgtColor(nearRate);
            }
        }

        _attackArea.Clear();
        _nearArea.Clear();
    }

    /// <summary>How far the tint has faded; null while nothing is aimed at.</summary>
    private static float? Pulse(int areas, ref float timer)
    {
        timer = areas == 0 ? 0 : timer + Time.Delta;
        var rate = timer / GameColorManager.Instance.AtkTgtSpeed;
        if (rate > 1)
            timer = 0;
        return areas == 0 ? null : MathF.Min(rate, 1);
    }

    private static BattleObjectBase? Nearest(GameManager.NearTgtArea area) => Targets()
        .Where(view => view.CheckInAttackArea(area))
        .Select(view => (View: view, Distance: area.GetLengthFromBasePosition(view.GetUnitCenter())))
        .Where(target => target.Distance > NearestTarget)
        .OrderBy(target => target.Distance)
        .Select(target => target.View)
        .FirstOrDefault();

    private static BattleObjectBase[] Targets() => [.. GameManager.Instance.UnitList, .. GameManager.Instance.TowerList];
}
