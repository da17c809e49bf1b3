/*
 * Runs the betting of a spectator. Init sets the earlier state and hides the parts; SetCount, fed
 * with the battle's time, opens them after the announcer's call, counts down and closes them. A
 * press goes through SendBet to the server, and only the answer in Accept records the team and
 * raises SendBetEvent. Once _isBet is set, neither time nor presses have any effect.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Lets spectators bet on a side during the first minute.</summary>
public sealed partial class BetButton : QelElement
{
    private const float BetTime = 60;

    private bool _isOpen;
    /// <summary>
    /// Also set when the time has run out, so it means that betting is over, not that a bet exists;
    /// BetTeamType tells that.
    /// </summary>
    private bool _isBet;

    /// <summary>A bet was taken; true for the side that the spectator sees as his own.</summary>
    public event Action<bool>? SendBetEvent;

    public TeamType BetTeamType { get; private set; } = TeamType.TType_Max;

    public void Init(bool isBet, TeamType betTeamType)
    {
        (_isBet, BetTeamType) = (isBet, betTeamType);
        SetActiveParts(false);
        SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.GameLayer1));
    }

    public void SetActiveUi(bool value) => IsShown = value;

    /// <summary>Takes the battle's time: opens, counts down and closes.</summary>
    public void SetCount(float fLateTime)
    {
        if (_isBet)
            return;

        // Rounded up: at 0.5 seconds it shows 60, at 60.5 it is still 0, and only from 61 on is it
        // negative, which closes the betting.
        var left = (int)MathF.Ceiling(BetTime - fLateTime);
        if (left < 0)
        {
            // Whoever joins late has never seen the parts open. They are shown silently, so that
            // the closing clips have something to play on; _isBet then keeps this from repeating.
            Open(withSound: false);
            CloseAnimation();
        }
        else if (BattleUiManager.Instance.IsCompleteBattleStartVoice)
        {
            // The first call only opens; the number is written from the next call on.
            if (_isOpen)
                _countText.Text = left.ToString(CultureInfo.InvariantCulture);
            else
                Open(withSound: true);
        }
    }

    public void SendBetPlayer() => SendBet(true);

    public void SendBetEnemy() => SendBet(false);

    private void Open(bool withSound)
    {
        _isOpen = true;
        SetActiveParts(true);
        if (!withSound)
            return;

        Audio.Voice.Play(Audio.VoiceConstants.voice_youhaveale);
        _animation.Play();
        _countAnimation.Play("Battle_BtnBet_Time_Loop01");
        _player.Animation.Play("Battle_BtnBet_Btn_OnLoop01");
        _enemy.Animation.Play("Battle_BtnBet_Btn_OnLoop01");
    }

    private void CloseAnimation()
    {
        _isBet = true;
        _countAnimation.Play("Battle_BtnBet_Time_Out01");
        _player.Animation.Play("Battle_BtnBet_Btn_Off01");
        _enemy.Animation.Play("Battle_BtnBet_Btn_Off01");
    }

    private void SendBet(bool isPlayer)
    {
        // Presses during the slide-in are ignored as well.
        if (_isBet || _animation.IsPlaying)
            return;

        Audio.Se.Play("se_wtv_ale");
        var myTeam = GameManager.Instance.MyTeam;
        var team = isPlayer ? myTeam : GameManager.GetOpponent(myTeam);
        if (SceneObject.IsActive)
            GameManager.StartRoutine(DataManager.Instance, ServerMediator.Current.BattleBet(team, () => Accept(isPlayer, team)));
    }

    /// <summary>An answer after the end of the battle changes nothing.</summary>
    private void Accept(bool isPlayer, TeamType team)
    {
        if (!GameSequence.Instance.IsDuringaBattle)
            return;

        (_isBet, BetTeamType) = (true, team);
        _countAnimation.Play("Battle_BtnBet_Time_Out01");
        var (chosen, other) = isPlayer ? (_player, _enemy) : (_enemy, _player);
        chosen.Animation.Play("Battle_BtnBet_Btn_Select01");
        other.Animation.Play("Battle_BtnBet_Btn_Off01");
        // Raised last, when BetTeamType already holds the team for listeners.
        SendBetEvent?.Invoke(isPlayer);
    }
}
