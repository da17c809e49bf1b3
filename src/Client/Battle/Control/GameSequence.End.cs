/*
 * Takes a battle from its last cycle out of the scene, by the normal way or through an error. The
 * normal way plays the end presentation, waits for the server's result and any bet, shows them and
 * loads home. The error way first shows a modal message, then picks its exit by the kind of error:
 * a finished game can rejoin the normal way, a lost connection goes to the title, and the rest go
 * home.
 */
using static Qel.Client.App.GameErrorManager;

namespace Qel.Client.App;

/// <summary>The end of the battle: as it should be, or by an error.</summary>
public sealed partial class GameSequence
{
    private IEnumerator UpdateBattleEnd()
    {
        ServerMediator.Current.DisableReconnectCalc();
        yield return BattleUiManager.Instance.BattleEnd();
        _stateMachine.Next(State.Result);
    }

    private IEnumerator UpdateResult()
    {
        DrawLayerManager.Fit(isBattle: false);
        // Both answers are waited for before the result screen opens. The kept data was filled
        // when the battle state was left.
        yield return ServerMediator.Current.BattleResult(GameManager.Instance.BattleBookKeepData);
        yield return ServerMediator.Current.BattleBetResult();
        yield return BattleUiManager.Instance.UpdateResult();
        SequenceManager.Instance.LoadHome();
    }

    private IEnumerator UpdateError()
    {
        var error = GameErrorManager.Instance.Error;
        yield return DialogManager.OpenModal(
            new Dialog.Element(Message.GetBattleErrorText(MstBattleErrorEnum.Title), TextOf(error)).Ok(),
            DialogManager.DialogType.System);
        // The result of a battle that is over already is still there for those who played it or have bet on it.
        if (error == ErrorType.GameFinished && (GameManager.Instance.GameMode != GAME_MODE.Watching || DataManager.Instance.IsBetted))
            yield return UpdateBattleEnd();
        else if (error == ErrorType.OffLine)
            DataManager.ReturnToTitle(autoLogin: true);
        else
            SequenceManager.Instance.LoadHome();
    }

    /// <summary>
    /// The arms are tried from the top, so a spectator who is offline still reads the offline text,
    /// while GameFinished in Watching gives the text of UnknownRoomAudience.
    /// </summary>
    private static string TextOf(ErrorType error) => error switch
    {
        ErrorType.OffLine => Message.GetBattleErrorText(MstBattleErrorEnum.OffLine),
        _ when error == ErrorType.UnknownRoomAudience || GameManager.Instance.GameMode == GAME_MODE.Watching =>
            Message.GetBattleErrorText(MstBattleErrorEnum.UnknownRoomAudience),
        ErrorType.UnknownRoomPlayer => Message.GetBattleErrorText(MstBattleErrorEnum.UnknownRoomPlayer),
        ErrorType.GameFinished => Message.GetBattleErrorText(MstBattleErrorEnum.GameFinished),
        _ => Message.GetBattleErrorText(MstBattleErrorEnum.Fatal, $"{(int)error}"),
    };
}
