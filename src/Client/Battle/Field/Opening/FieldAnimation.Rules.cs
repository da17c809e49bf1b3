/*
 * Picks the rule icons for this battle and ties them to the opening's timeline. ShowRules hides
 * all icons, has IconsFor choose from the mode's rule record, and gives the chosen ones the
 * numbered tracks in order.
 */
namespace Qel.Client.App;

/// <summary>What is special about the rules of this battle, in pictures.</summary>
public sealed partial class FieldAnimation
{
    private void ShowRules()
    {
        var all = new[] { _gameStartRule.Mp, _gameStartRule.Minion, _gameStartRule.SuddenDeath, _gameStartRule.Defense, _gameStartRule.Tower, _gameStartRule.Boss };
        foreach (var icon in all)
            icon.IsShown = false;
        // ToArray runs the iterator once, so the MP rate is also set here; without a record no
        // icon is chosen and all these tracks are muted.
        var icons = GameManager.Instance.GetMstModeRuleRecord() is { } rule ? IconsFor(rule).ToArray() : [];
        _playableDirector01.SetMute("Battle_GameStartRule", icons.Length == 0);
        _playableDirector01.BindObject("Battle_GameStartRule", _gameStartRule.Animator);
        for (var i = 0; i < RuleIcons; i++)
        {
            // Track names count from 1: with two icons, tracks 01 and 02 are bound and 03 to 06
            // muted.
            var track = RuleTrack(i + 1);
            _playableDirector01.SetMute(track, i >= icons.Length);
            if (i >= icons.Length)
                continue;

            icons[i].IsShown = true;
            _playableDirector01.BindObject(track, icons[i].Animator);
        }
    }

    private IEnumerable<GameStartRuleIcon> IconsFor(MstModeRuleRecord rule)
    {
        if (rule is { MpAddTimeView1: <= 0, MpAddSeconds0: > 0, MpAddSeconds1: > 0 })
        {
            // The pattern keeps the divisor above zero; the cast drops fractions, so 5 over 2
            // shows 2.
            _gameStartRule.SetMpRate((int)(rule.MpAddSeconds1 / rule.MpAddSeconds0));
            yield return _gameStartRule.Mp;
        }

        if (rule is { MinionIntervalChangeTime: < 1, MinionIntervalBuff: > 0 })
            yield return _gameStartRule.Minion;
        // Adds one icon at most; other victory types add none.
        switch (rule.VictoryType)
        {
            case MstVictoryTypeEnum.SUDDEB_DEATH:
                yield return _gameStartRule.SuddenDeath;
                break;
            case MstVictoryTypeEnum.DEFENSE:
                yield return _gameStartRule.Defense;
                break;
            case MstVictoryTypeEnum.BOSS:
                yield return _gameStartRule.Boss;
                break;
        }
    }
}
