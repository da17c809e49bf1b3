/*
 * Runs what draws send along their line, in a fixed number of slots per team. Release fills a free
 * slot from a reserve; each pass of Fly then hands the record to DrawFlight while its phase is 0,
 * and afterwards to DrawEndings, or to DrawChains if it is chained. Ending takes several passes: a
 * mark is set, the next Fly disables the record and gives up its reserve, and the one after clears
 * the slot. A DrawNote per slot holds state beside the record.
 */
namespace Qel.Simulation;

/// <summary>What a draw lets go: it follows the line, strikes on its way and does its work at the end.</summary>
internal static unsafe class DrawBullets
{
    private const int Slots = GlobalConstants.DRAW_RESERVE_NUM_MAX;
    /// <summary>
    /// Used when the draw has no bullet or its bullet has no speed above 0.
    /// </summary>
    private const float UsualSpeed = 12;

    /// <summary>Bits of the record's common flags, as the client's view names them.</summary>
    [Flags]
    public enum Mark : uint
    {
        Terminate = 1 << 0,
        Hited = 1 << 2,
        FirstHitShield = 1 << 3,
        DontHitDisplay = 1 << 4,
        Bullet2Enable = 1 << 6,
    }

    /// <summary>Whether it is for the own units.</summary>
    public static bool IsHelp(in Battle battle, DrawTraits draw) =>
        draw.Course.Ending is DrawEnding.Help or DrawEnding.Recovery
        || (draw.Course.Ending == DrawEnding.Area && battle.Master.Abilities[draw.AreaAbility] is { IsFriendly: true });

    /// <summary>
    /// Has to be true before Release, which takes the slot it finds without checking for -1.
    /// </summary>
    public static bool HasFreeSlot(in Battle battle, int team) => FreeSlot(battle, team) >= 0;

    /// <summary>
    /// Finds only enabled records. One that was just removed yields null, although it still
    /// occupies its slot.
    /// </summary>
    public static DrawBulletWork* Find(in Battle battle, int team, int registerId)
    {
        for (var slot = 0; slot < Slots; slot++)
        {
            var bullet = battle.DrawBullets(team) + slot;
            if (bullet->enable && bullet->registerID == (uint)registerId)
                return bullet;
        }
        return null;
    }

    /// <summary>
    /// Gives null once Remove has given the reserve up; Fly then ends a record that still depends
    /// on it.
    /// </summary>
    public static DrawReserve* ReserveOf(in Battle battle, int team, int registerId)
    {
        for (var i = 0; i < Slots; i++)
        {
            var reserve = battle.DrawReserves(team) + i;
            if (reserve->isReserve && reserve->registerID == registerId)
                return reserve;
        }
        return null;
    }

    /// <summary>
    /// Needs a free slot and a reserve whose line has at least two points, since the target is
    /// worked out from the last two.
    /// </summary>
    public static DrawBulletWork* Release(
        in Battle battle, int team, DrawTraits draw, DrawReserve* reserve, PointData place, byte level, ushort cardId)
    {
        var slot = FreeSlot(battle, team);
        var bullet = battle.DrawBullets(team) + slot;
        // The slot's earlier user left its note behind; without this the new draw would count as
        // already started.
        NoteOf(battle, team, slot) = default;
        *bullet = new()
        {
            enable = true,
            playerType = (byte)Side.Player(team),
            drawType = (sbyte)draw.Type,
            linePointNum = (byte)reserve->pointNum,
            atkAreaID = (byte)draw.Row.attackArea,
            shooterLv = level,
            drawID = (ushort)draw.Id,
            nextDrawID = (ushort)draw.NextDraw,
            stepNoMax = DrawChains.LinksOf(battle, draw),
            cmnFlag = IsHelp(battle, draw) ? (uint)Mark.DontHitDisplay : 0,
            shooterNo = reserve->unitNo,
            registerID = (uint)reserve->registerID,
            seed = reserve->seed,
            drawCT = draw.EffectTime,
            spd = draw.Bullet is { Row.spd: > 0 } ? draw.Bullet.Row.spd : UsualSpeed,
            areaRange = draw.EndSize,
            startPos = place,
            currentPos = place,
            oldPos = place,
            shooterPos = place,
            tgtPos = place + EndOf(reserve, draw),
            param1 = Param(draw.Bullet, draw, level, draw.WaySize),
            param2 = draw.Bullet2 is null ? default : Param(draw.Bullet2, draw, level, draw.Bullet2.Row.size),
        };
        bullet->bk.shooterCardID = cardId;
        return bullet;
    }

    public static void Fly(in Battle battle)
    {
        for (var team = 0; team < Battle.Teams; team++)
        {
            for (var slot = 0; slot < Slots; slot++)
            {
                var bullet = battle.DrawBullets(team) + slot;
                // A disabled record keeps its drawID until the following pass, so it can still be
                // read as ended and its slot is not reused in the meantime.
                if (bullet->enable)
                    Fly(battle, team, bullet, ref NoteOf(battle, team, slot));
                else if (bullet->drawID != 0)
                    *bullet = default;
            }
        }
    }

    /// <summary>Ends a draw with the next record.</summary>
    public static void End(DrawBulletWork* bullet) => Set(bullet, Mark.Terminate);

    public static void Set(DrawBulletWork* bullet, Mark mark) => bullet->cmnFlag |= (uint)mark;

    public static bool Has(DrawBulletWork* bullet, Mark mark) => (bullet->cmnFlag & (uint)mark) != 0;

    private static void Fly(in Battle battle, int team, DrawBulletWork* bullet, ref DrawNote note)
    {
        // Comes before all other work, so a record marked in one pass stays enabled until the next
        // and does not move or strike again.
        if (Has(bullet, Mark.Terminate))
        {
            Remove(battle, team, bullet);
            return;
        }
        // The first pass only notes the start, so the record stands at its starting place for one
        // pass before it flies.
        if (!note.HasStarted)
        {
            note.HasStarted = true;
            return;
        }

        var draw = battle.Master.Draws[bullet->drawID]!;
        var reserve = ReserveOf(battle, team, (int)bullet->registerID);
        // Flight and endings both need the reserve, so without one the record can only end. A
        // chained draw also flies first and waits only from phase 1 on.
        if (reserve == null)
            End(bullet);
        else if (DrawChains.IsChained(bullet) && bullet->phaseNo > 0)
            DrawChains.Wait(battle, bullet, draw);
        else if (bullet->phaseNo > 0)
            DrawEndings.Work(battle, team, bullet, draw, reserve, ref note);
        else
            DrawFlight.Fly(battle, team, bullet, draw, reserve, ref note);
    }

    private static void Remove(in Battle battle, int team, DrawBulletWork* bullet)
    {
        bullet->enable = false;
        Bookkeeping.Drawn(battle, team, bullet);
        NicePlays.DrawEnded(battle, team, bullet->bk.shooterCardID, bullet->hitNum);
        // The reserve is given up last, after the bookkeeping. The record's drawID stays set,
        // which keeps the slot taken until Fly clears it.
        var reserve = ReserveOf(battle, team, (int)bullet->registerID);
        if (reserve != null)
            reserve->isReserve = false;
    }

    /// <summary>The end of the line, and beyond it what the draw adds to its reach.</summary>
    private static PointData EndOf(DrawReserve* reserve, DrawTraits draw)
    {
        // Line points are relative to the place of release, to which Release adds the result. With
        // the last points at (0, 4) and (0, 6) and an added range of 1.5, the end lies at (0,
        // 7.5).
        var last = reserve->linePoint[reserve->pointNum - 1];
        var before = reserve->linePoint[reserve->pointNum - 2];
        return last + (last - before).Direction(default) * draw.AddedRange;
    }

    private static DrawBulletParam Param(BulletTraits? bullet, DrawTraits draw, byte level, float radius) => new()
    {
        // Without a bullet the client would pass over all later draws of the player.
        bulletID = (ushort)Math.Max(bullet?.Id ?? 0, 1),
        atkUnit = draw.UnitDamage(level), atkTower = draw.TowerDamage(level), radius = radius,
    };

    private static int FreeSlot(in Battle battle, int team)
    {
        for (var slot = 0; slot < Slots; slot++)
        {
            // Goes by drawID and not by enable, because a disabled record that has not been
            // cleared still holds its slot.
            if (battle.DrawBullets(team)[slot].drawID == 0)
                return slot;
        }
        return -1;
    }

    /// <summary>
    /// Both teams share one array, team 0 first: slot 2 of team 1 is at Slots + 2.
    /// </summary>
    private static ref DrawNote NoteOf(in Battle battle, int team, int slot) => ref battle.Kept->Draws[team * Slots + slot];
}
