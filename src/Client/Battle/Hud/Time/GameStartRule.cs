/*
 * Picks and shows the icons for the rules that already apply when a battle opens. Show asks
 * IconsFor which icons a rule record calls for, shows those, hides the rest of the row and returns
 * the chosen ones to its caller. Each GameStartRuleIcon carries its own Animator, so a sequence
 * can play the icons one by one.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>The special rules that hold from the first second, shown while the battle opens.</summary>
public sealed class GameStartRule : QelElement
{
    public GameStartRule()
    {
        (Width, Height, Y) = (1000, 190, 40);
        Layout = new Row
        {
            Gap = 24, Pack = Align.Center, Align = Align.Center,
            Children = [Mp, Minion, SuddenDeath, Defense, Tower, Boss],
        };
        Animator = SceneObject.Add(new Animator { States = PartStates.Usual });
    }

    public Animator Animator { get; }

    public GameStartRuleIcon Mp { get; } = new(Art.IconDrop);

    public GameStartRuleIcon Minion { get; } =
        new(BattleArt.MinionFlag);

    public GameStartRuleIcon SuddenDeath { get; } = new(Art.IconPower);

    public GameStartRuleIcon Defense { get; } = new(Art.IconRival);

    public GameStartRuleIcon Tower { get; } = new(Art.IconTower);

    public GameStartRuleIcon Boss { get; } = new(Art.IconCrown);

    public void SetMpRate(int value) => Mp.SetText(string.Create(CultureInfo.InvariantCulture, $"MP×{value}"));

    /// <summary>Shows what is special about a battle's rules, and answers with the icons for it.</summary>
    public GameStartRuleIcon[] Show(MstModeRuleRecord? rule)
    {
        // Spreading the iterator into an array runs IconsFor to its end, so the MP text is already
        // set when the icons appear. Without a rule the array is empty and the whole row is
        // hidden.
        GameStartRuleIcon[] icons = rule is null ? [] : [.. IconsFor(rule)];
        foreach (var icon in new[] { Mp, Minion, SuddenDeath, Defense, Tower, Boss })
            icon.IsShown = icons.Contains(icon);
        return icons;
    }

    /// <summary>
    /// Yields in a fixed order: MP, then minions, then at most one icon for the victory type.
    /// </summary>
    private IEnumerable<GameStartRuleIcon> IconsFor(MstModeRuleRecord rule)
    {
        // The first MP step has to apply from the start, with its view time at zero or below. Both
        // seconds must be positive, because the rate compares them; a step at second 60 gets no
        // icon here.
        if (rule is { MpAddTimeView1: <= 0, MpAddSeconds0: > 0, MpAddSeconds1: > 0 })
        {
            SetMpRate(Rule.MpRateOf(rule.MpAddSeconds1, rule.MpAddSeconds0));
            yield return Mp;
        }

        // A change time below 1 means that the faster minions are there from the beginning;
        // without a positive buff there is nothing to show.
        if (rule is { MinionIntervalChangeTime: < 1, MinionIntervalBuff: > 0 })
            yield return Minion;
        switch (rule.VictoryType)
        {
            case MstVictoryTypeEnum.SUDDEB_DEATH:
                yield return SuddenDeath;
                break;
            case MstVictoryTypeEnum.DEFENSE:
                yield return Defense;
                break;
            case MstVictoryTypeEnum.BOSS:
                yield return Boss;
                break;
        }
    }
}

/// <summary>
/// A picture on cloth with a label under it. GameStartRule writes to the label for MP alone,
/// through SetMpRate.
/// </summary>
public sealed class GameStartRuleIcon : QelElement
{
    private readonly Label _mpRate = new() { Font = Fonts.Label, Alignment = Anchor.MiddleCenter };

    public GameStartRuleIcon(Sprite sign)
    {
        Layout = new Column
        {
            Back = Art.Cloth, Padding = 16, Align = Align.Center,
            Children = [new Image(sign) { Width = 110, Height = 110 }, _mpRate],
        };
        Animator = SceneObject.Add(new Animator { States = PartStates.Usual });
    }

    /// <summary>The opening's sequence plays it.</summary>
    public Animator Animator { get; }

    public void SetText(string text) => _mpRate.Text = text;
}
