/*
 * Turns ability records into the lines of a status list. Collect hands each ability to the
 * allocator in _tell, whose handlers append to the shared _list. Some handlers lead further: areas
 * call _tell again for their own abilities, falls and arrivals run a second collector with its
 * flag set, and summons ask UnitStatusCollector for the friend's figures. Callers is passed along
 * on these ways, so that units which call each other don't go on forever.
 */
using static Qel.Shared.Master.MstStatusTypeEnum;

namespace Qel.Client.App;

/// <summary>Collects the lines of a unit's abilities and of whatever these lead to.</summary>
internal sealed class AbilityStatusLines
{
    /// <summary>
    /// Passed on to friends, and decides in TellRush whose level counts.
    /// </summary>
    private readonly long _cardId;
    /// <summary>
    /// The unit whose own attack and Hp are the base for dash and revival.
    /// </summary>
    private readonly long _unitId;
    private readonly int _level;
    private readonly MstAbilityAllocator _tell;
    /// <summary>
    /// Handlers write here and TellSeal searches it, so it may hold only the lines of the ability
    /// being told.
    /// </summary>
    private List<UnitStatusInfo> _list = [];

    public AbilityStatusLines(long cardId, long unitId, int level)
    {
        (_cardId, _unitId, _level) = (cardId, unitId, level);
        _tell = new()
        {
            OnGetUnitcreateRecord = If<MstAbilityUnitcreateRecord>(row => TellCalls(row.UnitId, row.Interval)),
            OnGetRandomcreateRecord = If<MstAbilityRandomcreateRecord>(row => TellCalls(row.UnitId, row.Interval)),
            OnGetForcecreateRecord = If<MstAbilityForcecreateRecord>(TellGroup),
            OnGetDeadcreateRecord = If<MstAbilityDeadcreateRecord>(TellRisen),
            OnGetDamageRecord = If<MstAbilityDamageRecord>(TellDamage),
            OnGetBombcreateRecord = If<MstAbilityBombcreateRecord>(TellBomb),
            OnGetLoopdamageRecord = If<MstAbilityLoopdamageRecord>(TellLoopDamage),
            OnGetAreacreateRecord = If<MstAbilityAreacreateRecord>(TellArea),
            OnGetSealRecord = _ => TellSeal(),
            OnGetBuffRecord = If<MstAbilityBuffRecord>(TellBuff),
            OnGetStunRecord = If<MstAbilityStunRecord>(row => Grow(row.GrowId, row.EffTime, StunTime)),
            OnGetFreezeRecord = If<MstAbilityFreezeRecord>(row => Grow(row.GrowId, row.EffTime, FreezeTime)),
            OnGetSlowRecord = If<MstAbilitySlowRecord>(TellSlow),
            OnGetShieldRecord = If<MstAbilityShieldRecord>(row => Grow(row.GrowId, row.ShieldHp, Shield)),
            OnGetHealRecord = If<MstAbilityHealRecord>(TellHeal),
            OnGetMphealRecord = If<MstAbilityMphealRecord>(row => Grow(row.GrowId, row.Interval, MPHealTime)),
            OnGetRevivalRecord = If<MstAbilityRevivalRecord>(TellRevival),
            OnGetInvinciblyRecord = If<MstAbilityInvinciblyRecord>(row => Grow(row.GrowId, row.Area, MstStatusTypeEnum.Range)),
            OnGetMinionrushRecord = If<MstAbilityMinionrushRecord>(TellRush),
            OnGetMinionbuffRecord = If<MstAbilityMinionbuffRecord>(TellMinionBuff),
            OnGetDashRecord = If<MstAbilityDashRecord>(TellDash),
            OnGetDeadeffectRecord = TellFall,
            OnGetDeployeffectRecord = TellArrival,
        };
    }

    /// <summary>
    /// Changes what handlers tell: damage is written as damage on falling, buffs and heals lose
    /// their time, and a group gets a line with its count. Where both flags matter, this one wins
    /// over IsDeployEffect.
    /// </summary>
    public bool IsDeadEffect { get; init; }

    /// <summary>
    /// If neither this nor IsDeadEffect is set, damage and bomb records add no damage line.
    /// </summary>
    public bool IsDeployEffect { get; init; }

    /// <summary>The units whose friends are being told. Where a friend calls one of them, the telling ends.</summary>
    public long[] Callers { get; init; } = [];

    public List<UnitStatusInfo> Collect(IEnumerable<MstAbilityRecord> abilities)
    {
        var all = new List<UnitStatusInfo>();
        foreach (var ability in abilities)
        {
            // A seal changes the line of its own area, not that of an earlier one.
            _list = [];
            _tell.Call(ability);
            all.AddRange(_list);
        }

        return all;
    }

    /// <summary>
    /// Wraps a handler so that a missing record adds nothing. TellSeal needs no wrapping because it
    /// ignores the record, and TellFall and TellArrival take null themselves.
    /// </summary>
    private static Action<T?> If<T>(Action<T> tell) where T : class => row =>
    {
        if (row is not null)
            tell(row);
    };

    /// <summary>
    /// Ids without a record are dropped; the others keep their order.
    /// </summary>
    private static MstAbilityRecord[] AbilitiesOf(params long[] ids) =>
        [.. ids.Select(id => MasterdataManager.Get<MstAbilityRecord>(id)).OfType<MstAbilityRecord>()];

    /// <summary>
    /// For values that may rise with the level. With a growth record whose Rate isn't positive and
    /// whose Addition is 2, a value of 10 at level 5 becomes 2 * 4 + 10 = 18.
    /// </summary>
    private void Grow(int growId, float value, MstStatusTypeEnum type) =>
        _list.Add(AbilityStatusCollector.CheckAbilityGrow(AbilityStatusCollector.GrowOf(growId), value, _level, type));

    /// <summary>
    /// For values that are the same at every level.
    /// </summary>
    private void Add(object value, MstStatusTypeEnum type) => _list.Add(UnitStatusCollectorLogic.Of(type, value).AddInfomation(type));

    // Friends

    private bool TellFriend(long unitId, int count, bool isCountedElsewhere = false)
    {
        if (MasterdataManager.Get<MstUnitRecord>(unitId) is not { } unit)
            return false;

        // A unit that is already being told still gets its name line, only without details, and
        // still counts as found. Without this check, two units that call each other would be told
        // endlessly.
        var info = Callers.Contains(unitId)
            ? null
            : UnitStatusCollector.GetCreateUnitStatusList(_cardId, unitId, _level, count, isCountedElsewhere, Callers);
        _list.Add(UnitStatusCollector.NameOf(unit, _level, SummonUnitName, info));
        return true;
    }

    private void TellCalls(long unitId, float interval)
    {
        if (!TellFriend(unitId, 1) || interval > 0)
            Add(interval, SummonSpeed);
    }

    private void TellGroup(MstAbilityForcecreateRecord row)
    {
        // The count is the number of unit ids in the deploy record. Without that record or the
        // friend's, nothing of the group is told. IsDeadEffect is passed on because the count then
        // gets its own line below.
        if (MasterdataManager.Get<MstDeployRecord>(row.DeployId)?.GetUnitIds().Length is not { } count
            || !TellFriend(row.UnitId, count, IsDeadEffect))
        {
            return;
        }

        if (row.Interval > 0)
            Add(row.Interval, SummonSpeed);
        if (IsDeadEffect)
            Add(count, DeadNum);
    }

    private void TellRisen(MstAbilityDeadcreateRecord row)
    {
        // The friend is told in any case; a maximum below 1 only leaves out the second line.
        if (TellFriend(row.UnitId, 1) && row.MaxNum >= 1)
            Add(row.MaxNum, MaxSummonCount);
    }

    // Damage

    private void TellDamage(MstAbilityDamageRecord row)
    {
        // This line doesn't depend on the flags, so it comes before they are asked.
        if (row is { Id: 1, AttackTarget: >= MstAttackTargetEnum.UNIT_BUILDING })
            Add(Message.Get(MstMessageEnum.Ground_Air), AttackAim);
        if (!IsDeadEffect && !IsDeployEffect)
            return;

        Grow(row.GrowId, row.AtkUnit, IsDeadEffect ? DamageDead : DeployDamage);
        Add(row.Range, MstStatusTypeEnum.Range);
    }

    private void TellBomb(MstAbilityBombcreateRecord row)
    {
        if (IsDeadEffect || IsDeployEffect)
            Grow(row.GrowId, row.AtkUnit, IsDeadEffect ? DamageDead : DeployDamage);
        // The size comes from the bullet, not from the bomb's own record, and is told on arrival
        // only.
        if (!IsDeadEffect && IsDeployEffect && MasterdataManager.Get<MstBulletRecord>(row.BulletId) is { } bullet)
            Add(bullet.Size, MstStatusTypeEnum.Range);
    }

    private void TellLoopDamage(MstAbilityLoopdamageRecord row)
    {
        // A record with id 0 gives no line.
        if (row.Id != 0)
            Grow(row.GrowId, row.AtkUnit, row.Id == (long)MstAbilityLoopdamageEnum.AB_LOOPDAMAGE_SIKIFIRE ? DamageArea : DamageBind);
    }

    private void TellRush(MstAbilityMinionrushRecord row)
    {
        // These lead their minions themselves. All others are as strong as the player.
        var isLeader = _cardId is (long)MstCardEnum.KIBITU or (long)MstCardEnum.SOLDIERTRUMPET;
        // The last argument keeps the line from being marked as growing unless the card is a
        // leader, since the value then follows the player's level and not the card's.
        _list.Add(AbilityStatusCollector.CheckAbilityGrow(
            AbilityStatusCollector.GrowOf(row.GrowId), row.AtkTower,
            isLeader ? _level : UnitStatusCollectorLogic.PlayerLevel,
            Rush, !isLeader));
    }

    private void TellDash(MstAbilityDashRecord row)
    {
        // The rush is a share of the unit's own attack, so without its unit or attack record there
        // is no line.
        if (MasterdataManager.Get<MstUnitRecord>(_unitId) is { } unit
            && MasterdataManager.Get<MstAttackRecord>(unit.AttackId) is { } attack)
        {
            // Both AtkRate and rate are percentages. With AtkRate 200, Param1 50 and rate 110 this
            // is 2 * 5500 / 100 = 110; fractions are cut off.
            _list.Add(new UnitStatusInfo(Rush).GrowAsUnit(_level, rate => (int)(row.AtkRate / 100f * (attack.Param1 * rate) / 100))
                .AddInfomation(Rush));
        }
    }

    // States

    private void TellArea(MstAbilityAreacreateRecord row)
    {
        // Must come before the abilities below, because TellSeal looks for this line. They go
        // through _tell and not through Collect, which would start a new list and lose it.
        Grow(row.GrowId, row.EffTime, AreaTime);
        foreach (var ability in AbilitiesOf(row.Ability1, row.Ability2))
            _tell.Call(ability);
    }

    /// <summary>An area in which nobody draws is told as such.</summary>
    private void TellSeal()
    {
        // A seal outside an area finds no line and adds none.
        if (_list.Find(line => line.Type == AreaTime) is not { } area)
            return;

        area.Label = "";
        area.AddInfomation(CantDrawTime);
    }

    private void TellBuff(MstAbilityBuffRecord row)
    {
        Add(row.SpdRate, Quick);
        if (!IsDeadEffect)
            Grow(row.GrowId, row.EffTime, QuickTime);
    }

    private void TellSlow(MstAbilitySlowRecord row)
    {
        // The sign is dropped, so a rate of -30 is told as 30.
        Add(Math.Abs(row.SpdRate), Slow);
        Grow(row.GrowId, row.EffTime, SlowTime);
    }

    private void TellHeal(MstAbilityHealRecord row)
    {
        Grow(row.GrowId, row.ContinuousValue, Recovery);
        if (!IsDeadEffect)
            Add(row.ContinuousNum, RecoveryTime);
        // An area of zero or less gets no line.
        if (row.Area > 0)
            Add(row.Area, RecoveryArea);
    }

    private void TellRevival(MstAbilityRevivalRecord row)
    {
        // An unknown unit or one without Hp loses only this line; number and time of revivals
        // follow all the same.
        if (MasterdataManager.Get<MstUnitRecord>(_unitId) is { Hp: not 0 } unit)
        {
            _list.Add(new UnitStatusInfo(ApparentDeathHP).GrowAsUnit(_level, rate => (int)(row.FakeHp / 100 * (unit.Hp * rate / 100)))
                .AddInfomation(ApparentDeathHP));
        }
        Grow(row.GrowId, row.RevivalMaxNum, RevivalNum);
        Grow(row.GrowId, row.RevivalTime, RevivalTime);
    }

    private void TellMinionBuff(MstAbilityMinionbuffRecord row)
    {
        Grow(row.GrowId, row.AddRushlenghth, AddMinionRushRange);
        Grow(row.GrowId, row.RushatkRate, AddMinionRushDamage);
    }

    // What happens when it falls or arrives

    private void TellFall(MstAbilityDeadeffectRecord? effect)
    {
        void Tell(MstAbilityDeadeffectRecord row)
        {
            // A collector of its own is needed: the flags are fixed once it is made, and Collect
            // replaces _list, which here still holds the outer lines.
            var lines = new AbilityStatusLines(_cardId, _unitId, _level) { IsDeadEffect = true, Callers = Callers };
            _list.AddRange(lines.Collect(AbilitiesOf(row.Ability1)));
        }

        new MstAbilityDeadeffectAllocator
        {
            // Only the kinds that are given Tell here can add lines, so a new kind of effect has
            // to be entered as well.
            ClownKing = Tell, GryphonmomEgg = Tell, HouseMouse = Tell, PandoraBox = Tell, WallStraw = Tell,
            ClownBalloon = Tell, TrojanHorse = Tell, SikiDisDraw = Tell, MouseCar = Tell, Runner = Tell,
        }.Call(effect);
    }

    private void TellArrival(MstAbilityDeployeffectRecord? effect)
    {
        void Tell(MstAbilityDeployeffectRecord row)
        {
            // Unlike a fall, an arrival can bring two abilities; they are told in this order.
            var lines = new AbilityStatusLines(_cardId, _unitId, _level) { IsDeployEffect = true, Callers = Callers };
            _list.AddRange(lines.Collect(AbilitiesOf(row.Ability1, row.Ability2)));
        }

        new MstAbilityDeployeffectAllocator
        {
            WallStraw = Tell, Demon = Tell, Odin = Tell, Sirenetta = Tell,
            MinionLeader = Tell, Trumpet = Tell, Piratecap = Tell, Jeanne = Tell,
        }.Call(effect);
    }
}
