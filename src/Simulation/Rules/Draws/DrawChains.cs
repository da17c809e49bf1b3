namespace Qel.Simulation;

/// <summary>
/// Draws of several links. The bullet of a link rests where it landed, charges and then waits for the player to draw the
/// next link from there; when nobody does, it goes off.
/// </summary>
internal static unsafe class DrawChains
{
    private const int ChainedBullet = (int)MstBulletEnum.DRAW_BULLET_VISHNU_1;
    private const int MostLinks = 8;

    /// <summary>As the client's gauge reads the record's phase.</summary>
    private enum Phase : byte
    {
        Flight,
        Rest,
        Charge,
        Open,
    }

    public static bool IsChained(DrawBulletWork* bullet) =>
        bullet->param1.bulletID == ChainedBullet && bullet->stepNo + 1 < bullet->stepNoMax;

    public static bool IsOpen(DrawBulletWork* bullet) => IsChained(bullet) && bullet->phaseNo == (byte)Phase.Open;

    /// <summary>Counts the links that may follow the first.</summary>
    public static byte LinksOf(in Battle battle, DrawTraits draw)
    {
        byte links = 1;
        var next = battle.Master.Draws[draw.NextDraw];
        while (next is not null && links < MostLinks)
        {
            links++;
            next = battle.Master.Draws[next.NextDraw];
        }

        return links;
    }

    public static void Rest(DrawBulletWork* bullet, DrawTraits draw) => Enter(bullet, Phase.Rest, draw.FirstStrikeDelay);

    /// <summary>A cycle of a link that has landed.</summary>
    public static void Wait(in Battle battle, DrawBulletWork* bullet, DrawTraits draw)
    {
        bullet->timer += Cycles.Seconds;
        if (!Cycles.Reached(bullet->timer, bullet->workTimer))
            return;
        if (bullet->phaseNo == (byte)Phase.Rest)
            Enter(bullet, Phase.Charge, draw.EffectTime);
        else if (bullet->phaseNo == (byte)Phase.Charge)
            Enter(bullet, Phase.Open, draw.NextDrawTime);
        else
            GoOff(battle, bullet, draw);
    }

    public static void Continue(in Battle battle, int team, DrawBulletWork* previous, DrawTraits draw, DrawReserve* reserve)
    {
        var next = DrawBullets.Release(battle, team, draw, reserve, previous->currentPos, previous->shooterLv, previous->bk.shooterCardID);
        next->stepNo = (byte)(previous->stepNo + 1);
        next->stepNoMax = previous->stepNoMax;
        DrawBullets.End(previous);
    }

    private static void Enter(DrawBulletWork* bullet, Phase phase, float seconds)
    {
        bullet->phaseNo = (byte)phase;
        bullet->timer = 0;
        bullet->workTimer = MathF.Max(seconds, Cycles.Seconds);
    }

    private static void GoOff(in Battle battle, DrawBulletWork* bullet, DrawTraits draw)
    {
        var (unitDamage, towerDamage) = (draw.LandingUnitDamage(bullet->shooterLv), draw.LandingTowerDamage(bullet->shooterLv));
        var blow = DrawStrikes.BlowOf(bullet, draw, unitDamage, towerDamage, draw.AreaAbility);
        Impact.InCircle(battle, bullet->tgtPos, bullet->areaRange, draw.Hits, blow);
        DrawBullets.End(bullet);
    }
}
