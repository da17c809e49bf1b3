/*
 * Runs the way from the page into matching and back as routines. `BattleStart` asks the server
 * first; a reply of `Success` alone plays the leaving timeline and starts matching. The routine
 * then waits until the matching manager's state is `None` and brings the page back. `Rehearse`
 * does the same around a debug run, with no request.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>Leads from the page into a battle. If none comes of it the page comes back.</summary>
public sealed class RivalBattleSequence(TimelinePlayer inDirector, TimelinePlayer outDirector) : QelBehaviour
{
    private RoutineHandle? _start;

    /// <param name="deck">The one that was picked for today; null for the player's own.</param>
    public void BattleStart(DeckData? deck)
    {
        // Passes when `_start` is null or over, so a second press during a running entry sends no
        // second request.
        if (SceneObject.IsActive && _start is not { IsOver: false })
            _start = StartRoutine(EnterBattle(deck));
    }

    /// <summary>Shows how players are matched, without a server.</summary>
    public void DebugBattleStart()
    {
        if (HomeMultiSceneManager.GetNowPage() == (int)HomeMultiSceneManager.Scene.Rival)
            StartRoutine(Rehearse());
        else
            HomeMatcihngManager.Instance.PlayDebug(BattleType.Rival);
    }

    /// <summary>
    /// Rewinds first because the same timeline plays on each visit; `completion` runs after it has
    /// finished.
    /// </summary>
    private static IEnumerator PlayTimeLine(TimelinePlayer timeline, Action? completion)
    {
        timeline.Time = 0;
        timeline.Play();
        yield return timeline.WaitForFinished();
        completion?.Invoke();
    }

    private IEnumerator EnterBattle(DeckData? deck)
    {
        ProtocolCmdAppResponse? reply = null;
        yield return ProtocolHome.Instance.SendBattleEntry(BattleType.Rival, answer => reply = answer);
        // Nothing on the page has changed yet, so there is nothing to bring back.
        if (reply is null)
            yield break;

        if (reply.ResCode != Success)
        {
            // Takes the text for the code, else the server's own message, else an empty string.
            ModelessManager.ShowMessage(Message.GetErrorMessage(reply.ResCode) is { Length: > 0 } text ? text : reply.Message ?? "");
            yield break;
        }

        RivalManager.Instance.HideBattleStartButton(true);
        Leave();
        HomeMatcihngManager.Instance.StartRivalLeague(deck);
        // Gives matching a frame to leave `None`; otherwise the wait below could end at once.
        yield return null;
        yield return Wait.Until(() => HomeMatcihngManager.Instance.NowState == HomeMatcihngManager.State.None);
        ComeBack();
    }

    private IEnumerator Rehearse()
    {
        Leave();
        yield return HomeMatcihngManager.Instance.PlayDebugEnumerator(BattleType.Rival);
        ComeBack();
    }

    /// <summary>
    /// Doesn't wait for the timeline, so matching starts while it still plays.
    /// </summary>
    private void Leave()
    {
        outDirector.SceneObject.SetActive(true);
        StartRoutine(PlayTimeLine(outDirector, completion: null));
    }

    private void ComeBack()
    {
        RivalManager.Instance.Init();
        outDirector.SceneObject.SetActive(false);
        inDirector.SceneObject.SetActive(true);
        // The arrival object is needed only while its timeline plays, so it switches itself off at
        // the end.
        StartRoutine(PlayTimeLine(inDirector, () => inDirector.SceneObject.SetActive(false)));
    }
}
