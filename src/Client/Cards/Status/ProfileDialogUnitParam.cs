/*
 * Shows a block of up to six figures for a tower, its cannon or its minions. MakeAll builds the
 * three blocks, and GetParamContainerList works out their figures from the master records and the
 * player's level in the same order: tower, cannon, minion. The caller pairs them up by passing
 * each ParamContainer to Init, which writes it into the labels made by the constructor. Until Init
 * has run, the value labels have no text from here.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What a player's tower, its cannon or its minions can do at his level.</summary>
public sealed class ProfileDialogUnitParam : QelElement
{
    /// <summary>
    /// Key of the tower record; the minion is found through that record's UnitId.
    /// </summary>
    private const long Tower = 50001;
    private const long Cannon = 1;

    /// <summary>Whoever reaches less fights hand to hand.</summary>
    private const float NearRange = 1.5f;

    /// <summary>
    /// Kept so that IsNarrow can still change the padding once the constructor has built the
    /// column.
    /// </summary>
    private readonly Column _lines;
    private readonly Label _hp = MakeValue();
    private readonly Label _damage = MakeValue();
    private readonly Label _towerDamage = MakeValue();
    private readonly Label _attackSpeed = MakeValue();
    private readonly Label _range = MakeValue();
    private readonly Label _generatingSpeed = MakeValue();

    /// <param name="title">Whose figures these are.</param>
    /// <param name="hidden">Figures that it doesn't have.</param>
    public ProfileDialogUnitParam(string title, params MstStatusTypeEnum[] hidden)
    {
        Width = 330;
        Layout = _lines = new Column
        {
            Back = Art.Paper, Padding = new Border(18, 14), Gap = 4, Align = Align.Stretch,
            Children = [new Label(title) { Font = Fonts.Head, Height = 40 }],
        };
        // The order here is the order of the rows. The damage to towers borrows the type Rush, so
        // that type both names its row and hides it.
        foreach (var (type, value) in new[]
        {
            (MstStatusTypeEnum.Hp, _hp), (MstStatusTypeEnum.Damage, _damage), (MstStatusTypeEnum.Rush, _towerDamage),
            (MstStatusTypeEnum.AttackSpeed, _attackSpeed), (MstStatusTypeEnum.AttackRange, _range),
            (MstStatusTypeEnum.TowerMinionSummonSpeed, _generatingSpeed),
        })
        {
            // Hidden rows are built as well, so Init can write all six values without asking which
            // are shown.
            AddLine(type, value).IsShown = !hidden.Contains(type);
        }
    }

    /// <summary>Three of them stand side by side on a page.</summary>
    public bool IsNarrow
    {
        // An init accessor runs after the constructor, so _lines is already set here.
        init
        {
            if (value)
                _lines.Padding = new Border(5, 14);
        }
    }

    /// <summary>Blocks for a tower, its cannon and its minions, each with what it has.</summary>
    public static ProfileDialogUnitParam[] MakeAll(bool areNarrow = false) =>
    [
        new(Words.Of("タワー"), MstStatusTypeEnum.Rush) { IsNarrow = areNarrow },
        new(Words.Of("キャノン"), MstStatusTypeEnum.Hp, MstStatusTypeEnum.Rush, MstStatusTypeEnum.TowerMinionSummonSpeed)
        {
            IsNarrow = areNarrow,
        },
        new(Words.Of("ミニオン"), MstStatusTypeEnum.TowerMinionSummonSpeed) { IsNarrow = areNarrow },
    ];

    /// <summary>Tower, cannon and minion of a player at that level.</summary>
    public static ParamContainer[] GetParamContainerList(int userLv)
    {
        // Each step of these lookups uses an id from the record before it. Find never gives null,
        // so a missing row doesn't stop the chain.
        var tower = Find<MstTowerRecord>(Tower);
        var minion = Find<MstUnitRecord>(tower.UnitId);
        var ofTower = Find<MstAttackRecord>(tower.AttackId);
        var ofCannon = Find<MstAttackRecord>(Find<MstCannonRecord>(Cannon).AttackId);
        var ofMinion = Find<MstAttackRecord>(minion.AttackId);
        // Percentages: the cannon grows with the tower's rate, the minion with the units' rate.
        var (towerRate, minionRate) = (GrowRates.OfTower(userLv), GrowRates.OfUnit(userLv));
        var spawn = Find<MstAbilityUnitcreateRecord>(Find<MstAbilityRecord>(tower.Ability1Id).RefId);
        var rush = Find<MstAbilityMinionrushRecord>(Find<MstAbilityRecord>(minion.Ability1Id).RefId);
        // MakeAll has the same order, so a change to one needs the other. A 0 stands for a figure
        // that the block doesn't have. The cannon's range is its SearchRange, while the others use
        // ReachRange.
        return
        [
            new(tower.Hp * towerRate / 100, ofTower.Param1 * towerRate / 100, 0, ofTower.Interval, ofTower.ReachRange, spawn.Interval),
            new(0, ofCannon.Param1 * towerRate / 100, 0, ofCannon.Interval, ofCannon.SearchRange, 0),
            new(
                minion.Hp * minionRate / 100f, ofMinion.Param1 * minionRate / 100,
                rush.AtkTower * minionRate / 100, ofMinion.Interval, ofMinion.ReachRange, 0),
        ];
    }

    /// <summary>
    /// Can be called again for another level, as it overwrites each value.
    /// </summary>
    public void Init(ParamContainer data)
    {
        _hp.Text = WriteIfAny(data.Hp);
        _damage.Text = data.Damage.ToString(CultureInfo.InvariantCulture);
        _towerDamage.Text = WriteIfAny(data.TowerDamage);
        _attackSpeed.Text = WriteTenths(data.AttackSpeed) + Message.Get(MstMessageEnum.Seconds);
        // A range of 1.4 is written as the word for near, one of exactly 1.5 as a number.
        _range.Text = data.Range < NearRange ? Message.Get(MstMessageEnum.Near) : WriteTenths(data.Range);
        _generatingSpeed.Text = WriteTenths(data.GeneratingSpeed) + Message.Get(MstMessageEnum.Seconds);
    }

    /// <summary>
    /// Gives an empty record where the id is unknown, so the page still opens, with figures taken
    /// from that record's defaults.
    /// </summary>
    private static T Find<T>(long id) where T : class, IMasterRecord, new() => MasterdataManager.Get<T>(id) ?? new();

    /// <summary>
    /// Anything below 1 is written as a dash, so a 0 from GetParamContainerList doesn't look like a
    /// real figure.
    /// </summary>
    private static string WriteIfAny(int number) => number < 1 ? "-" : number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Cuts off after one decimal instead of rounding: 1.79 becomes 1.7. The invariant culture
    /// keeps the decimal point the same in every language.
    /// </summary>
    private static string WriteTenths(float number) => (MathF.Floor(number * 10) / 10).ToString(CultureInfo.InvariantCulture);

    private static Label MakeValue() => new() { Font = Fonts.Strong, Alignment = Anchor.MiddleRight };

    /// <summary>
    /// A type without a record gets an empty caption, but its value is still shown.
    /// </summary>
    private Row AddLine(MstStatusTypeEnum type, Label value) => _lines.Add(new Row
    {
        Height = 38, Gap = 4, Align = Align.Center,
        Children =
        [
            new Label(MasterdataManager.Get<MstStatusTypeRecord>((long)type)?.DispName ?? "")
            {
                // It takes what the value leaves, and writes smaller there.
                Font = Fonts.Caption, Width = 120, Grow = 1, Height = 30, Fit = (15, 20),
            },
            value,
        ],
    });

    /// <summary>One block of figures. Those of strength are whole, rounded down; speeds are seconds between two times.</summary>
    public readonly record struct ParamContainer(int Hp, int Damage, int TowerDamage, float AttackSpeed, float Range, float GeneratingSpeed)
    {
        /// <summary>
        /// Taken when a figure of strength is a float, since that doesn't fit the int parameters.
        /// It rounds down once, after the percentage has been applied: 255 at 110 percent is 280.5
        /// and becomes 280.
        /// </summary>
        public ParamContainer(float hp, float damage, float towerDamage, float attackSpeed, float range, float generatingSpeed)
            : this((int)MathF.Floor(hp), (int)MathF.Floor(damage), (int)MathF.Floor(towerDamage), attackSpeed, range, generatingSpeed)
        {
        }
    }
}
