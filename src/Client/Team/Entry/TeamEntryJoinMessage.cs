/*
 * Takes a short message and sends it with a request to join a team. Ok starts Process, which sends
 * and then goes one of two ways: where anybody may join, it leads the player into the team, and
 * otherwise it confirms that the request is sent. A refusal returns to the input, while success
 * runs the callback's path and closes the dialog.
 */
using Qel.Client.App.Sequence.Home.Team;

namespace Qel.Client.App;

/// <summary>Asks a team to let the player in, with a few words. Some let everybody in at once.</summary>
public sealed partial class TeamEntryJoinMessage : DialogContents<TeamEntryJoinMessage.State>
{
    private const int Anybody = 1;

    private readonly long _teamId;
    private readonly int _joinConditionId;
    private readonly Action<bool> _successCallback;
    private readonly OvInputField _input;

    /// <param name="teamId">The team.</param>
    /// <param name="joinConditionId">How it takes members.</param>
    /// <param name="successCallback">It has got the request; false if the player is in and nothing is known of it.</param>
    public TeamEntryJoinMessage(long teamId, int joinConditionId, Action<bool> successCallback)
    {
        _teamId = teamId;
        _joinConditionId = joinConditionId;
        _successCallback = successCallback;
        // For a team that decides, the hint is also what gets sent if the player writes nothing,
        // so it must read as a message to the leader.
        _input = new OvInputField
        {
            Hint = Words.Of(joinConditionId == Anybody ? "メッセージを 書く" : "なかまに入れてください！"),
            Width = 640, OnConfirm = ExceptionalOk,
        };
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center,
            Children =
            [
                new Words(joinConditionId == Anybody ? "ひとこと そえて、さあ 入ろう！" : "リーダーに ひとこと 送ろう。\nへんじを 待ってね。")
                {
                    Font = Fonts.Lead, Wraps = true, Width = 640, Alignment = Anchor.MiddleCenter,
                },
                _input,
            ],
        };
        UIUtil.InitInputFieldValidate(_input, TeamConstants.TeamJoinMessageLenghtMax);
    }

    public enum State
    {
        Input,
        Process,
    }

    /// <summary>
    /// False keeps the dialog open while the request runs. Process closes it when it has succeeded.
    /// </summary>
    public override bool OnPushOk()
    {
        Next(State.Process);
        return false;
    }

    private IEnumerator Process()
    {
        // Cut before the test for emptiness, so the hint that may replace it is sent at its full
        // length.
        var message = UIUtil.CutText(_input.Text, TeamConstants.TeamJoinMessageLenghtMax);
        if (message.Length == 0 && _joinConditionId != Anybody)
            message = _input.Hint; // a team that decides wants to read something
        var joining = DataManager.Instance.SendTeamJoinRequest(_teamId, message);
        yield return joining;
        if (joining.IsRefused)
        {
            yield return TeamUtility.ShowErrorDialog(joining.Reply);
            // Back to the input with the text still there, so that Ok can start another try.
            Next(State.Input);
            yield break;
        }

        if (_joinConditionId == Anybody)
        {
            // The warning has to be confirmed before the entry goes on. A missing reply counts as
            // no warning.
            if (joining.Reply?.DuringSeasonWarningFlag == true)
            {
                var warning = new Dialog.Element(MstMessageEnum.Message_00201, MstMessageEnum.Message_00202)
                {
                    ShowCloseButton = false,
                };
                yield return this.ShowTeamWindow(warning.Ok());
            }
            yield return TeamUtility.EnterNewTeam(_successCallback);
        }
        else
        {
            ModelessManager.ShowMessage(Words.Of("もうしこみを 送りました！"));
            // The player isn't in the team yet, so there is no entry to run and the callback is
            // called directly.
            _successCallback(true);
        }

        // Both ways of success meet here; a refusal has left above and keeps the dialog.
        Close();
    }
}
