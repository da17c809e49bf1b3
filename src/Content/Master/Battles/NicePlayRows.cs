/*
 * Builds five rows for each card, one for each entry of _steps. The card's first unit decides the
 * goal, which stays the same on all levels; only the number of times it must be reached grows.
 * Texts gives one text for each goal, the same that the rows show.
 */
using Qel.Content.Master.Pieces;
using Qel.Shared.Master;

namespace Qel.Content.Master.Battles;

/// <summary>Each card's ladder of nice plays. Stars collect draw hits, tower breakers towers, all others damage.</summary>
internal static class NicePlayRows
{
    private enum Goal
    {
        /// <summary>
        /// These numbers are written to the rows as ConditionId, so they cannot be reordered
        /// freely.
        /// </summary>
        Damage = 1,
        DrawHits,
        Towers,
    }

    private static readonly int[] _steps = [1, 5, 20, 50, 100];

    public static IEnumerable<IMasterRecord> All() => Cards.Rows.SelectMany(Of);

    private static IEnumerable<IMasterRecord> Of(CardSheet card)
    {
        var goal = GoalOf(Units.Of(card.Units[0]));
        for (var level = 1; level <= _steps.Length; level++)
        {
            // The client knows these rows by the numbers of card, nice play and level.
            var code = $"{card.Id}1{level}";
            // The number handed to RowIds has the level as its last digit: card 12 at level 3
            // gives 123. More than nine steps would run into the next card's numbers.
            yield return new MstNiceplayRecord
            {
                Id = RowIds.Of<MstNiceplayEnum>(code, (int)card.Id * 10 + level), Name = code,
                CardId = (long)card.Id, Level = level, SettingNum = MstNiceplaySettingnumEnum.FIRST_NICE,
                ConditionId = (long)goal, PeriodConditionId = 1, RewardId = level, MissionAchievementNum = _steps[level - 1],
                _displayText = TextOf(goal).Japanese,
            };
        }
    }

    public static IEnumerable<Text> Texts => Enum.GetValues<Goal>().Select(TextOf);

    /// <summary>
    /// Drawing is looked at first, so a unit that draws collects hits even if it attacks only
    /// buildings.
    /// </summary>
    private static Goal GoalOf(UnitSheet unit) => unit switch
    {
        { Draw: > 0 } => Goal.DrawHits,
        { Attack.Target: MstAttackTargetEnum.BUILDING } => Goal.Towers,
        _ => Goal.Damage,
    };

    private static Text TextOf(Goal goal) => goal switch
    {
        Goal.Damage => ("1回の バトルで 1000ダメージを あたえる", "Deal 1000 damage in one battle"),
        Goal.DrawHits => ("1回の ドローを 3人に 当てる", "Hit 3 foes with one line"),
        _ => ("タワーをたおす", "Break a tower"),
    };
}
