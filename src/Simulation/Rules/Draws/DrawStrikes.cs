/*
 * Deals a draw's hits and keeps two lists of them in the bullet's record. hitBuffTgtNo holds who
 * was struck in this run or round and is emptied by BeginRound; hitTgtNo holds who was hit at all,
 * for the display. OnWay asks Next for a body, strikes it through On, which notes it in both
 * lists, and goes on until none is left or one stops the bullet.
 */
namespace Qel.Simulation;

/// <summary>The hits of a draw, and how they are counted for the client's display.</summary>
internal static unsafe class DrawStrikes
{
    /// <summary>Strikes all on the last piece of way once, the nearest first; true when a hit ends the flight.</summary>
    public static bool OnWay(in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw)
    {
        while (Next(battle, team, bullet, draw) is var body && body != null)
        {
            var blow = BlowOf(bullet, draw, bullet->param1.atkUnit, bullet->param1.atkTower, draw.HitAbility);
            // Grows with the different bodies hit before this one: with a GreatestNumber of 3 and
            // 10 added, the blows gain 0, 10, 20, 30 and then stay at 30. Towers' damage is left
            // as it is.
            if (draw.Type == MstDrawTypeEnum.STRAIGHT_BULLET_ADDDAMAGE)
                blow.UnitDamage += Math.Min(bullet->hitNum, draw.GreatestNumber) * draw.AddedDamage(bullet->shooterLv);
            On(battle, body, bullet, blow);
            if (GoesThrough(battle, body, draw))
                continue;
            // The flight ends at the body, not at the end of the piece, and Fly takes the true as
            // an arrival.
            bullet->currentPos = body->Position;
            return true;
        }
        return false;
    }

    /// <summary>Strikes a body. Each body is struck once in a run or round, see <see cref="WasStruck"/>.</summary>
    public static void On(in Battle battle, Body* body, DrawBulletWork* bullet, in Blow blow)
    {
        // A body is noted for the round only while there is room for it in the list.
        Impact.On(battle, body, blow);
        Count(battle, body, bullet);
        if (!IsRoundFull(bullet))
            bullet->hitBuffTgtNo[bullet->hitBuffNum++] = Targeting.NumberOf(battle, body->Actor);
    }

    public static bool WasStruck(in Battle battle, Body* body, DrawBulletWork* bullet) =>
        Holds(bullet->hitBuffTgtNo, bullet->hitBuffNum, Targeting.NumberOf(battle, body->Actor));

    /// <summary>
    /// The old numbers stay in place, but Holds reads no further than the count.
    /// </summary>
    public static void BeginRound(DrawBulletWork* bullet) => bullet->hitBuffNum = 0;

    /// <summary>Notes a hit for the display. Only first hits have a place in its list, repeated ones are a number.</summary>
    public static void Count(in Battle battle, Body* body, DrawBulletWork* bullet)
    {
        DrawBullets.Set(bullet, DrawBullets.Mark.Hited);
        if (body->Class == BodyClass.Tower)
            bullet->bk.drawHitTowerNum++;
        else if (body->Class == BodyClass.Building)
            bullet->bk.drawHitBuildingNum++;
        else
            bullet->bk.drawHitUnitNum++;

        // Hits on A, B and A again give the list A, B and a continuousHitNum of 1. A new body that
        // finds the list full is added to that number too.
        var number = Targeting.NumberOf(battle, body->Actor);
        if (Holds(bullet->hitTgtNo, bullet->hitNum, number) || bullet->hitNum == GlobalConstants.DRAW_HIT_NUM_MAX)
            bullet->continuousHitNum++;
        else
            bullet->hitTgtNo[bullet->hitNum++] = number;
    }

    /// <summary>
    /// Two player types share a side: 0 and 1 give team 0, 2 and 3 give team 1.
    /// </summary>
    public static Blow BlowOf(DrawBulletWork* bullet, DrawTraits draw, float unitDamage, float towerDamage, int ability) => new()
    {
        UnitDamage = unitDamage,
        TowerDamage = towerDamage,
        Abilities = default(AbilitySet).With(ability),
        Origin = new(bullet->oldPos, (byte)(bullet->playerType / 2), bullet->shooterLv) { Card = bullet->bk.shooterCardID },
        Kind = AttackFlag.AtkFlag_Long,
        BreaksDraws = draw.Row.breakFlag != 0,
    };

    private static Body* Next(in Battle battle, int team, DrawBulletWork* bullet, DrawTraits draw)
    {
        Body* next = null;
        // With a full round no distance is below 0, so nobody is found. Otherwise OnWay could
        // strike the same body without end, as On can't note it any more.
        var nearest = IsRoundFull(bullet) ? 0 : float.MaxValue;
        for (var body = battle.Field->Bodies; body < battle.Field->EndOfBodies; body++)
        {
            if (!Impact.IsEnemy(body, draw.Hits, team) || !Shapes.IsNearWay(body, bullet->oldPos, bullet->currentPos, draw.WaySize))
                continue;
            // Squared distances keep the same order and save the root.
            var distance = (body->Position - bullet->oldPos).SquaredLength;
            if (distance >= nearest || WasStruck(battle, body, bullet))
                continue;
            next = body;
            nearest = distance;
        }
        return next;
    }

    private static bool IsRoundFull(DrawBulletWork* bullet) => bullet->hitBuffNum == GlobalConstants.DRAW_HIT_NUM_MAX;

    private static bool Holds(int* numbers, int count, int number) => new ReadOnlySpan<int>(numbers, count).Contains(number);

    private static bool GoesThrough(in Battle battle, Body* body, DrawTraits draw)
    {
        if (body->Class == BodyClass.Tower)
            return draw.Row.towerPenetrate != 0;
        if (body->Class == BodyClass.Building)
            return draw.Row.buildingPenetrate != 0;
        // Asked after the blow, so it is the shield as the blow left it that decides which value
        // counts.
        return battle.Unit(body->Actor)->shield.hp > 0 ? draw.Row.shildPenetrate != 0 : draw.Row.unitPenetrate != 0;
    }
}
