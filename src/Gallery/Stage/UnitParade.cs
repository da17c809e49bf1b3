/*
 * Plays scripted lives of units at twelve places, either the specialists with parts of their own
 * or every unit of the master data with one common part. A part is a list of acts, each with a
 * state, a length and flags. On each logic step every Player finds the act for its time, writes it
 * into the unit's work data and hands that to the view. When the view is gone, Enter brings in the
 * next unit of the cast and starts its part from the beginning.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;
using static Qel.Client.App.BtlLogicEnum.UnitFlagType;
using static Qel.Client.App.BtlLogicEnum.UnitState;
using static Qel.Shared.Master.MstUnitEnum;

namespace Qel.Game;

/// <summary>
/// Units play their parts, and others follow them until it is their turn again. Specialists can do more than walk and
/// strike, and one of them suffers everything that can befall a unit.
/// </summary>
internal sealed class UnitParade(bool isForAll) : Component
{
    private const int Columns = 6;
    private const int Places = 12;
    private const float Hp = 300;

    private static readonly Act[] _giveMp =
    [
        new(UnitState_StartWait, 1), new(UnitState_Stay, 1), new(UnitState_Stay, 2, UnitFlag_OmenMpAdd),
        new(UnitState_Stay, 2) { Mp = 2 }, new(UnitState_Dead, 1),
    ];

    private static readonly Act[] _aim =
    [
        new(UnitState_StartWait, 1), new(UnitState_Attack, 2), new(UnitState_Stay, 1),
        new(UnitState_Attack, 2) { Turn = 3 }, new(UnitState_Dead, 1),
    ];

    private static readonly Act[] _leap =
    [
        new(UnitState_StartWait, 1), new(UnitState_Walk, 2),
        new(UnitState_Rush, 0.7f, UnitFlag_Suicide), new(UnitState_Dead, 0.3f, UnitFlag_Suicide),
    ];

    /// <summary>
    /// The part for every unit when isForAll is set, six seconds in all.
    /// </summary>
    private static readonly Act[] _live =
    [
        new(UnitState_StartWait, 1), new(UnitState_Walk, 1.5f), new(UnitState_Attack, 1.5f),
        new(UnitState_Abnormal, 1, UnitFlag_Stun), new(UnitState_Dead, 1),
    ];

    /// <summary>
    /// Must stay below the parts it names: static fields are initialised in the order of the text,
    /// and a part declared further down would still be null here. There are as many entries as
    /// places, so each specialist returns to its own place.
    /// </summary>
    private static readonly (MstUnitEnum Id, Act[] Part)[] _specialists =
    [
        (FRANKEN,
        [
            new(UnitState_StartWait, 1), new(UnitState_Walk, 2), new(UnitState_Suspend, 5, UnitFlag_Suspend),
            new(UnitState_Walk, 2), new(UnitState_Dead, 1),
        ]),
        (MOUSECAR,
        [
            new(UnitState_StartWait, 1), new(UnitState_Walk, 2),
            new(UnitState_Walk, 3, UnitFlag_Dash) { Speed = 3 }, new(UnitState_Dead, 1),
        ]),
        (SIKIFIRE, _leap), (SIKIICE, _leap), (YGGDOLL, _giveMp), (YGGDTREE, _giveMp),
        (PANDORABOX, [new(UnitState_StartWait, 1), new(UnitState_Stay, 8), new(UnitState_Dead, 1)]),
        (CLOWNSTAGE, _aim), (CANON, _aim), (LAMPGENIE, _aim),
        (SHIELDSOLDIER,
        [
            new(UnitState_StartWait, 1, UnitFlag_ShieldUnit),
            new(UnitState_Walk, 3, UnitFlag_ShieldUnit, UnitFlag_ShieldEquip),
            new(UnitState_Walk, 2, UnitFlag_ShieldEquip, UnitFlag_ShieldBreak),
            new(UnitState_Dead, 1),
        ]),
        (KNIGHTWHITE,
        [
            new(UnitState_StartWait, 1), new(UnitState_Walk, 1.5f, UnitFlag_Stealth),
            new(UnitState_Walk, 1.5f, UnitFlag_BuffSpd), new(UnitState_Walk, 1.5f, UnitFlag_DebuffSpd),
            new(UnitState_Walk, 1.5f, UnitFlag_Recovery), new(UnitState_Walk, 1.5f, UnitFlag_Barrier),
            new(UnitState_Abnormal, 1.5f, UnitFlag_Stun), new(UnitState_Abnormal, 1.5f, UnitFlag_Freeze),
            new(UnitState_Dead, 1),
        ]),
    ];

    private readonly List<Player> _players = [];
    private double _next;

    private static float Cycle => BattleLogicManager.Instance.UpdateSpeed;

    protected override void OnStart()
    {
        BattleViews.HidePanels();
        var cast = isForAll ? [.. MasterdataManager.All<MstUnitRecord>().Select(unit => ((MstUnitEnum)unit.Id, _live))] : _specialists;
        // Places 0 to 5 stand at 2.6 and 6 to 11 at -3. The division i / Columns is a whole-number
        // one and picks the row. The second coordinate is used as z in the world.
        for (var i = 0; i < Places; i++)
            _players.Add(new(cast, i, new((i % Columns - (Columns - 1) / 2f) * 3.9f, 2.6f - i / Columns * 5.6f)));
    }

    protected override void OnUpdate()
    {
        if (Time.Now >= _next)
        {
            _next = Time.Now + Cycle;
            _players.ForEach(player => player.Play(Cycle));
        }

        GameManager.Instance.UpdateObject();
    }

    /// <summary>What a unit does for some seconds.</summary>
    private sealed record Act(UnitState State, float Seconds, params UnitFlagType[] Flags)
    {
        /// <summary>Given at its beginning.</summary>
        public int Mp { get; init; }

        /// <summary>
        /// Radians per second on the circle that a walking unit follows, so the dash of 3 seconds
        /// at speed 3 covers 9 radians, nearly one and a half rounds.
        /// </summary>
        public float Speed { get; init; } = 1;

        /// <summary>Where its target stands, around the unit.</summary>
        public float Turn { get; init; } = 1;
    }

    /// <summary>Whoever stands at a place.</summary>
    private sealed class Player((MstUnitEnum Id, Act[] Part)[] cast, int number, Vector2 place)
    {
        private MstUnitEnum _id;
        private Act[] _part = [];
        private float _length;
        private int _turns;
        private UnitBaseWork _work;
        private UnitBase? _view;
        private float _time;
        private float _way;
        private int _mp;

        public void Play(float seconds)
        {
            // Has to come before the time is advanced: Enter resets the clock and fills _part, and
            // Find would fail on the empty part a Player begins with.
            if (!_view.IsAlive() || !GameManager.Instance.UnitList.Contains(_view))
                Enter();
            var (act, rest) = Find(_time += seconds);
            // Grows only while the unit walks or rushes, so it stands still in the other acts and
            // then goes on from the same point.
            _way += act.State is UnitState_Walk or UnitState_Rush ? act.Speed * seconds : 0;
            Write(act, rest);
            if (!_view!.IsStanding) // entered above
                return;

            _view.SetNextStatus(seconds, _work);
            // Asks for the end once the whole part is over. The view may take a while to go; until
            // then Find stays on the last act.
            _view.ReqDead = _time >= _length;
        }

        /// <summary>
        /// Moves Places entries through the cast on each turn, so that the places never show the
        /// same entry at once if the cast is long enough: with 100 units, place 3 shows 3, 15, 27
        /// and so on, and after 99 comes 11. The cast must not be empty, because its length is the
        /// divisor.
        /// </summary>
        private void Enter()
        {
            (_id, _part) = cast[(number + Places * _turns++) % cast.Length];
            (_time, _way, _length) = (0, 0, _part.Sum(act => act.Seconds));
            // The work must be written before the unit is set up, since both the player type and
            // Init take it from there. Write in turn needs _length, by which it divides.
            Write(_part[0], _part[0].Seconds);
            var unit = UnitCreateManager.UnitInstantiate(_id)!; // each has a model
            _view = UnitCreateManager.UnitSetUpBattle(unit, _work.playerType, _id, _id == SHIELDSOLDIER, 0);
            _view.Init(_work);
            GameManager.Instance.UnitList.Add(_view);
        }

        /// <summary>
        /// Takes the length of each act off the time until the rest fits: in _live, 3 seconds are 1
        /// in StartWait, 1.5 in Walk and 0.5 in Attack, with 1 second left. Time past the end gives
        /// the last act with nothing left.
        /// </summary>
        private (Act Act, float Left) Find(float time)
        {
            foreach (var act in _part)
            {
                if (time < act.Seconds)
                    return (act, act.Seconds - time);
                time -= act.Seconds;
            }

            return (_part[^1], 0);
        }

        private unsafe void Write(Act act, float rest)
        {
            var (sin, cos) = MathF.SinCos(_way);
            var flags = act.Flags.Aggregate(0UL, (all, flag) => all | 1UL << (int)flag);
            // True only in the first step of an act, so the points are given once: with 2 seconds
            // and a step of 0.1, only while more than 1.9 are left. _mp is not reset by Enter and
            // goes on adding up over the turns.
            if (act.Mp > 0 && rest > act.Seconds - Cycle)
                _mp += act.Mp;
            // Built anew on each step, so nothing lingers from the last act. Hit points fall
            // evenly from 300 to 30 over the part, and recvAtkFlag is set for about one step in
            // each second. The target is the unit of the next place, and the last place targets
            // unit 1.
            _work = new()
            {
                enable = true, unitNo = number + 1, unitID = (ushort)_id, unitLv = 1, state = act.State, tgtNo = (number + 1) % Places + 1,
                playerType = place.Y > 0 ? PlayerType.PType_Visitor01 : PlayerType.PType_Home01,
                hp = Hp * (1 - 0.9f * _time / _length), recvAtkFlag = (byte)(_time % 1 < Cycle ? 1 : 0),
                currentPos = new() { x = place.X + 0.9f * cos, z = place.Y + 0.9f * sin },
                tgtPos = new() { x = place.X + 2 * MathF.Sin(act.Turn), z = place.Y + 2 * MathF.Cos(act.Turn) },
                param = new() { mHpMax = (short)Hp }, revival = new() { revivalSec = rest }, mpheal = new() { mpAddCnt = (ushort)_mp },
            };
            // The 64 flag bits are split over two fields of 32: flag 40, for instance, ends up as
            // bit 8 of the second.
            _work.unitFlag[0] = (uint)flags;
            _work.unitFlag[1] = (uint)(flags >> 32);
        }
    }
}
