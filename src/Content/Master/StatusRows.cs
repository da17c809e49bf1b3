/*
 * Describes the lines of the unit information in one table and turns it into master rows and
 * translatable texts. Each Line ties a status type to its icon, its label in both languages, the
 * words around its value and the number format. All makes one row of each line, in Japanese and
 * numbered by its place, and Texts hands out the same labels and units with their English. Both
 * read _lines, which in turn takes the shared units above it, so those must be set first.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstStatusTypeEnum;

namespace Qel.Content.Master;

/// <summary>What the unit information calls each figure, which sign it has and how it writes it, in the order of its lines.</summary>
internal static class StatusRows
{
    /// <summary>
    /// Shows one decimal at most and none when it is zero: 0.8 stays 0.8 and 14 stays 14. The
    /// pattern that lines have without it, "0", rounds to whole numbers and would turn a reach of
    /// 3.2 into 3.
    /// </summary>
    private const string Tenths = "0.#";

    /// <summary>
    /// This and the units below must stay above _lines. Static fields are set in the order of the
    /// text, and lines built earlier would take units not yet set; All would then fall back to a
    /// bare "{0}" and the seconds or percent signs would vanish without an error.
    /// </summary>
    private static readonly Text _seconds = ("{0}秒", "{0} s");
    /// <summary>
    /// Only adds the sign and doesn't multiply, so the value must come as 30 for 30%; a fraction
    /// such as 0.3 would be shown as 0%.
    /// </summary>
    private static readonly Text _percent = ("{0}%", "{0}%");
    /// <summary>
    /// For lines about somebody or something with an information of its own, where the value is a
    /// level and not an amount.
    /// </summary>
    private static readonly Text _level = ("レベル{0}", "Level {0}");
    /// <summary>
    /// The one unit with two places, so whoever fills it must pass two values, such as damage and
    /// hits: 20 and 3 give 20×3. With a single value string.Format would throw.
    /// </summary>
    private static readonly Text _pair = ("{0}×{1}", "{0}×{1}");

    /// <summary>
    /// The order here is the order on screen, as All numbers the lines by their place; moving a
    /// line changes its Order but not its Id, which comes from the enum. A type without a line gets
    /// no row. Lines that need a pattern but no unit name the argument Pattern, since Unit stands
    /// before it. Range is written in full because System has a type of that name. Several labels
    /// occur twice, such as "Damage on arrival" for DamageSpawn and DeployDamage; their Japanese
    /// and English match in both places and should be changed together.
    /// </summary>
    private static readonly ImmutableArray<Line> _lines =
    [
        // How long it lives.
        new(Hp, "Heart", ("体力", "Health")),
        new(Shield, "Shield", ("たての体力", "Shield")),
        new(ApparentDeathHP, "Ghost", ("たおれている間の体力", "Health while down")),
        new(RevivalTime, "Ghost", ("起き上がるまで", "Gets up after"), _seconds, Tenths),
        new(RevivalNum, "Ghost", ("起き上がる回数", "Times it gets up")),
        new(BuildingTime, "House", ("立っている時間", "Stands for"), _seconds, Tenths),

        // How it attacks.
        new(Damage, "Sword", ("こうげき力", "Damage")),
        new(DamageRange, "Sword", ("まとめてこうげき", "Area damage")),
        new(DamageMultiple, "Sword", ("つづけてこうげき", "Damage × hits"), _pair),
        new(DamageBind, "Beam", ("強まるこうげき", "Growing damage")),
        new(DamageArea, "Fire", ("残り火のこうげき", "Embers' damage")),
        new(DamageSpawn, "Burst", ("登場のときのこうげき", "Damage on arrival")),
        new(AttackSpeed, "Clock", ("こうげきの間かく", "Attacks every"), _seconds, Tenths),
        new(AttackAim, "Aim", ("ねらう相手", "Targets")),
        new(AttackRange, "Reach", ("とどくきょり", "Reach"), Pattern: Tenths),
        new(BulletRange, "Area", ("弾の広さ", "Blast width"), Pattern: Tenths),
        new(Rush, "Rush", ("つっこむ力", "Charge damage")),

        // How it moves and comes.
        new(MoveSpeed, "Boot", ("足のはやさ", "Speed")),
        new(MoveSpeedAir, "Wing", ("飛ぶはやさ", "Flying speed")),
        new(PlaceNum, "Friends", ("出てくる数", "How many come")),
        new(PlaceTime, "Sand", ("動きだすまで", "Ready after"), _seconds, Tenths),
        new(Mp, "Drop", ("ひつようなMP", "MP cost")),

        // What it does when it arrives or falls.
        new(DeployDamage, "Burst", ("登場のときのこうげき", "Damage on arrival")),
        new(DamageDead, "Burst", ("たおれたときのこうげき", "Damage when it falls")),
        new(MstStatusTypeEnum.Range, "Area", ("ききめの広さ", "Effect radius"), Pattern: Tenths),

        // What a draw does.
        new(DrawDamage1, "Pen", ("ドローのこうげき", "Line damage")),
        new(DrawTowerDamage1, "Tower", ("タワーへのこうげき", "Damage to towers")),
        new(DrawDamage2, "Pen", ("2つ目のこうげき", "Second hit")),
        new(DrawTowerDamage2, "Tower", ("2つ目のタワーへのこうげき", "Second hit on towers")),
        new(DrawDamage3, "Pen", ("3つ目のこうげき", "Third hit")),
        new(DrawTowerDamage3, "Tower", ("3つ目のタワーへのこうげき", "Third hit on towers")),
        new(DrawDamage4, "Pen", ("4つ目のこうげき", "Fourth hit")),
        new(DrawTowerDamage4, "Tower", ("4つ目のタワーへのこうげき", "Fourth hit on towers")),
        new(DrawDamage5, "Burst", ("とどいた所のこうげき", "Damage where it ends")),
        new(DrawTowerDamage5, "Tower", ("とどいた所のタワーへのこうげき", "On towers where it ends")),
        new(DrawDamage6, "Pen", ("5つ目のこうげき", "Fifth hit")),
        new(DrawTowerDamage6, "Tower", ("5つ目のタワーへのこうげき", "Fifth hit on towers")),
        new(DrawDamageBind, "Beam", ("強まるこうげき", "Growing damage")),
        new(DrawDamageBindTower, "Tower", ("タワーへの強まるこうげき", "Growing, on towers")),
        new(DrawDamagePerTime, "Pen", ("1秒ごとのこうげき", "Damage each second")),
        new(DrawTowerDamagePerTime, "Tower", ("1秒ごとのタワーへのこうげき", "On towers each second")),
        new(DrawDamageInterval, "Clock", ("ドローのこうげきの間かく", "Line hits every"), _seconds, Tenths),
        new(AttackNum, "Count", ("はたらく回数", "Times it works")),

        // States that it brings.
        new(StunTime, "Bolt", ("しびれさせる時間", "Stuns for"), _seconds, Tenths),
        new(FreezeTime, "Snow", ("こおらせる時間", "Freezes for"), _seconds, Tenths),
        new(CantDrawTime, "NoPen", ("ドローをとめる時間", "Stops lines for"), _seconds, Tenths),
        new(Quick, "Quick", ("はやくする", "Speeds up by"), _percent),
        new(QuickTime, "Quick", ("はやくする時間", "Speeds up for"), _seconds, Tenths),
        new(Slow, "Slow", ("おそくする", "Slows by"), _percent),
        new(SlowTime, "Slow", ("おそくする時間", "Slows for"), _seconds, Tenths),
        new(BuffTime, "Quick", ("強くする時間", "Strengthens for"), _seconds, Tenths),
        new(DebuffTime, "Slow", ("弱くする時間", "Weakens for"), _seconds, Tenths),
        new(Recovery, "Heal", ("なおす体力", "Heals")),
        new(RecoveryPerTime, "Heal", ("1秒ごとになおす体力", "Heals each second")),
        new(RecoveryTime, "Heal", ("なおす回数", "Times it heals")),
        new(RecoveryArea, "Heal", ("なおす広さ", "Healing radius"), Pattern: Tenths),
        new(MPHealTime, "Drop", ("MPがふえるまで", "Gives MP every"), _seconds, Tenths),
        new(AddMinionRushDamage, "Rush", ("ミニオンのつっこむ力", "Minions' charge"), ("+{0}%", "+{0}%")),
        new(AddMinionRushRange, "Rush", ("ミニオンのつっこむきょり", "Minions charge from"), ("+{0}", "+{0}"), Tenths),

        // Where and how often one can draw.
        new(AreaTime, "Area", ("のこる時間", "Lasts for"), _seconds, Tenths),
        new(AreaTime2, "Area", ("2つ目がのこる時間", "The second lasts for"), _seconds, Tenths),
        new(AreaSize, "Area", ("場所の広さ", "Area radius"), Pattern: Tenths),
        new(DrawSize, "Area", ("ききめの広さ", "Effect radius"), Pattern: Tenths),
        new(DrawRect, "Field", ("ききめのたてよこ", "Effect size"), _pair),
        new(DrawRange, "Reach", ("ドローのきょり", "Line reach"), Pattern: Tenths),
        new(DrawRange2, "Reach", ("2つ目のドローのきょり", "Second line's reach"), Pattern: Tenths),
        new(DrawRectRange, "Field", ("ねらえる広さ", "Reach by sides"), _pair),
        new(DrawCount, "Count", ("ドローできる回数", "Lines")),
        new(DrawCharge, "Sand", ("はじめのじゅんび", "First line after"), _seconds, Tenths),
        new(DrawCharge2, "Sand", ("つぎのじゅんび", "Next lines after"), _seconds, Tenths),
        new(DrawStop, "Clock", ("つづけてかける時間", "Time to draw on"), _seconds, Tenths),
        new(ReDrawCount, "Count", ("ふえるドローの回数", "Further lines"), ("+{0}", "+{0}")),
        new(CastTimeReduce, "Sand", ("じゅんびを短くする", "Shortens charging by"), _percent),

        // Friends, with an information of their own. Their names stand before these words.
        new(SummonUnitName, "Friends", ("の力", ": strength"), _level),
        new(DeployNum, "Friends", ("の数", ": number")),
        new(DeadNum, "Friends", ("あとから出てくる数", "How many follow")),
        new(SummonSpeed, "Clock", ("なかまをよぶ間かく", "Calls a friend every"), _seconds, Tenths),
        new(MaxSummonCount, "Friends", ("よべるなかまの数", "Most friends called")),
        new(MakeSpeed, "Clock", ("つくる間かく", "Makes one every"), _seconds, Tenths),
        new(DrawDeployName, "Pen", ("のドロー", ": line"), _level),
        new(TowerMinionInfo, "Minion", ("ミニオンの力", "Minions' strength"), _level),
        new(TowerMinionNum, "Minion", ("ミニオンの数", "Minions at a time")),
        new(TowerMinionSummonSpeed, "Clock", ("ミニオンの間かく", "Minions come every"), _seconds, Tenths),
    ];

    /// <summary>
    /// Places count from 0 and Order from 1, so Hp gets 1 and Shield 2. A line without a unit gets
    /// "{0}", the bare value, so that the unit can be filled in the same way for each row. Only the
    /// Japanese goes into the rows; the English is reached through Texts. The rows are made anew
    /// each time the result is walked through.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() => _lines.Select((line, place) => new MstStatusTypeRecord
    {
        Id = (long)line.Type, Value = line.Type.ToString(), Name = line.Label.Japanese, Order = place + 1,
        Format = line.Pattern, IconName = line.Sign, _dispName = line.Label.Japanese, _unit = line.Unit?.Japanese ?? "{0}",
    });

    /// <summary>
    /// Labels and units in both languages, for lines with and without a unit: OfType drops the
    /// missing ones. The bare "{0}" that All puts in their place isn't among them, as it has no
    /// words to translate. Shared units come once for each line that uses them, and repeated labels
    /// come twice, so whoever collects the texts must expect duplicates.
    /// </summary>
    public static IEnumerable<Text> Texts => _lines.SelectMany(line => new[] { line.Label, line.Unit }).OfType<Text>();

    /// <summary>
    /// Unit may be null, which means the value stands alone, and Pattern defaults to whole numbers.
    /// Type serves as both the Id and the Value of the row, so a type may have one line only.
    /// </summary>
    private sealed record Line(MstStatusTypeEnum Type, string Sign, Text Label, Text? Unit = null, string Pattern = "0");
}
