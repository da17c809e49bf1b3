/*
 * Runs the two states that change the level shown: LevelUp really raises the card, by the server
 * or by StagedLevelUp, while LevelChange only looks at another level. Begin enters both from Wait
 * and locks the tabs, so each path has to move on to a state that unlocks them. Both end up in
 * Renew, which shows the card anew, unless the player turns back or can't go on.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Raises the card, and shows it as it will be.</summary>
public sealed partial class UnitInfoDialog
{
    private IEnumerator LevelUp()
    {
        // Only a card at the cap needs a yes: with a cap of 10, going from 9 to 10 asks nothing,
        // going from 10 to 11 does. Cancel leaves this false, and nothing is sent.
        var isAgreed = !IsLvCap;
        if (_noGold)
        {
            yield return OpenDialogNest(new Dialog.Element(MstMessageEnum.NoGold, MstMessageEnum.GoldShortage).Ok());
        }
        else if (!isAgreed)
        {
            var question = new Dialog.Element(MstMessageEnum.ConfirmLevelUpTitle, MstMessageEnum.ConfirmLevelUpMessage);
            yield return OpenDialogNest(question.Cancel().Ok(_ => isAgreed = true));
        }

        if (_canLvUp && !_noGold && isAgreed)
            yield return ChallengeLevelUp();
        Next(State.Wait);
    }

    /// <summary>Strength beyond this level doesn't count in the player's league.</summary>
    private bool IsLvCap =>
        DeckCalcurator.RuleOf(UserDataSingleton.Instance.userData.LeagueId) is { } rule && _cardLevel >= rule.CardLevelCap;

    private IEnumerator ChallengeLevelUp()
    {
        Hold(true);
        var isPlayerRaised = false;
        if (StagedLevelUp is { } stage)
        {
            stage(_card);
        }
        else
        {
            var raised = HomeDataManager.Instance.ChallengeLevelUp(_card);
            yield return raised;
            isPlayerRaised = raised.Reply?.IsLevelUp == true;
        }

        // Success is read from the player's own level, not from the reply, so it also holds for a
        // staged level-up. _cardLevel is still the old one here, say 4 against 5; Celebrate moves
        // it, hence the result is kept.
        var hasGrown = OwnLevel > _cardLevel;
        if (hasGrown)
            yield return Celebrate(isPlayerRaised);
        Hold(false);
        if (!hasGrown)
        {
            yield return OpenDialogNest(new Dialog.Element(
                MstMessageEnum.TeamUnitReinforceErrorTitle, MstMessageEnum.TeamUnitReinforceErrorMessage).Ok());
            // Fetches the player's data again, so that Renew shows the level the server knows.
            yield return DataManager.Instance.SendGetUserData();
        }

        Renew(OwnLevel, Opener.Collection);
    }

    /// <summary>The old numbers give way to the new ones at once.</summary>
    private void Renew(int level, Opener opener)
    {
        Init(_card.Id, level, opener);
        // Wait fills the list only when it is empty, so without this the rows of the old level
        // would stay.
        ClearStatus();
        ShowStatus();
    }

    /// <summary>The player learns from it too, and may reach a level himself.</summary>
    private IEnumerator Celebrate(bool isPlayerRaised)
    {
        LevelUpManager.Instance.CardId = _card.Id;
        yield return LevelUpManager.Instance.PlayScene(LevelUpManager.Type.Unit);
        // Goes before ShowData and ShowStatus, which read the level and _canLvUp that it sets.
        ShowLevel(OwnLevel);
        ShowData();
        ClearStatus();
        ShowStatus();
        if (isPlayerRaised && HeaderManager.Exists)
        {
            yield return HeaderManager.Instance.ThrowUserExpEffectAsync(_lvUpButton.Transform, 0);
            yield return SpecialPerformanceManager.Instance.PlayerLvUpPerformanceAsync(0);
        }
        else if (HeaderManager.Exists)
        {
            // Not waited for, since no performance for the player has to follow it.
            HeaderManager.Instance.ThrowUserExpEffect(_lvUpButton.Transform, 0);
        }

        DataManager.Instance.AnnounceUser();
        LevelUpAction?.Invoke();
    }

    /// <summary>Nothing else can be done until the server has answered.</summary>
    private void Hold(bool isHeld)
    {
        // OnPushClose refuses while this is set, so every Hold(true) needs its Hold(false), or the
        // window could not be closed.
        IsBlockClose = isHeld;
        _tabListManager.LockTab = isHeld;
        if (Parent.IsAlive())
            Parent.ForceStandby = isHeld;
    }

    private IEnumerator LevelChange()
    {
        // Stays 0 if the player picks nothing; levels begin at 1, so 0 can't be a choice.
        var chosen = 0;
        var levels = new ChangeNumDialog.NumRangeData(_cardLevel, 1, _card.GetMaxLevel() + 1);
        yield return OpenDialogNest(new Dialog.Element<ChangeNumDialog>(
            Message.Get(MstMessageEnum.LevelOrder), () => new ChangeNumDialog(levels, (_, to) => chosen = to, MarkOwn))
        {
            ContentsInit = ShowCap,
        });
        if (chosen == 0)
        {
            Next(State.Wait);
            yield break;
        }

        // At a level other than his own the level-up buttons vanish: with a card at 5, choosing 8
        // hides them and choosing 5 brings them back.
        Renew(chosen, _opener);
    }

    private void MarkOwn(DialogButtonIcon button, int level) => button.SetActiveIcon(level == OwnLevel);

    private static void ShowCap(ChangeNumDialog levels)
    {
        var league = UserDataSingleton.Instance.userData.LeagueId;
        // Without a rule for the league there is no cap to tell, and the texts aren't set.
        if (DeckCalcurator.RuleOf(league) is { } rule)
        {
            levels.InitTexts(
                MasterdataManager.Get<MstLeagueIdRecord>(league)?.GetName() ?? "",
                rule.CardLevelCap.ToString(CultureInfo.InvariantCulture));
        }
    }
}
