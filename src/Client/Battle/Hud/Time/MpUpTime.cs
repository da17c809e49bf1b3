/*
 * Runs the banner for faster MP as one coroutine: first the new rate, then, once the battle's
 * internal stop is over, the time left. Play shows the banner and hands Run to GameManager with an
 * end action that hides it again. Alongside, TickClock runs on DataManager and holds a clock sound
 * until _isPlayAudio turns false. Run clears that flag when the stop ends, and OnDestroyed clears
 * it when the banner goes.
 */
using System.Globalization;
using static Qel.Client.App.Audio;

namespace Qel.Client.App;

/// <summary>Tells that MP come faster from now on, and then how much time is left.</summary>
public sealed partial class MpUpTime : QelElement
{
    private const int AnnouncedSecond = 60;

    private bool _isPlayAudio;

    /// <summary>Where it stands in replays and live battles.</summary>
    public Vector3 Position { get; init; } = new(0, -54, 0);

    public void Init()
    {
        if (GameManager.Instance.GameMode != GAME_MODE.Normal)
            Rect.AnchoredPosition = new Vector2(Position.X, Position.Y);
    }

    /// <summary>The callback runs between the two parts.</summary>
    public void Play(bool isReconnect, int displayTime, int mpAddSpeed, int mpBonus, Action? callback)
    {
        IsShown = true;
        GameManager.StartRoutine(this, Run(isReconnect, displayTime, mpAddSpeed, mpBonus, callback), () => IsShown = false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // TickClock runs on DataManager, so it would go on waiting after the banner is destroyed.
        // Clearing the flag lets it leave its loop and stop the sound.
        _isPlayAudio = false;
    }

    private IEnumerator Run(bool isReconnect, int displayTime, int mpAddSpeed, int mpBonus, Action? callback)
    {
        _topNumText.Text = displayTime.ToString(CultureInfo.InvariantCulture);
        _centerTextNumText.Text = string.Create(CultureInfo.InvariantCulture, $"<size=30>X</size> {mpAddSpeed}");
        _bottomTextNumText.Text = string.Create(CultureInfo.InvariantCulture, $"+{mpBonus}");
        if (DataManager.Exists)
            DataManager.Instance.StartRoutine(TickClock());

        yield return ShowMp(isReconnect);
        // After a reconnect ShowMp ends at once, so this wait alone keeps the rate in view until
        // the battle goes on.
        while (BattleLogicManager.Instance.InternalStop)
            yield return null;

        _isPlayAudio = false;
        callback?.Invoke();
        // Only a banner for exactly 60 seconds gets the sound and the voice; one for 30 shows its
        // number without them.
        if (displayTime == AnnouncedSecond)
        {
            Se.Play(SeConstants.se_btl_gametime_60sec);
            Voice.Play(VoiceConstants.voice_btl_gametime_60sec);
        }

        _animation.Stop();
        yield return GameManager.PlayAnimation(_animation, "Battle_MPUPTime_Time");
    }

    private IEnumerator ShowMp(bool isReconnect)
    {
        _animation.Stop();
        if (isReconnect)
        {
            _animation.PlayEnd("Battle_MPUPTime_MP");
            yield break;
        }

        Se.Play(SeConstants.se_btl_mp_minion_up);
        yield return GameManager.PlayAnimation(_animation, "Battle_MPUPTime_MP", internalStop: false);
    }

    /// <summary>Runs on an object that outlives the banner.</summary>
    private IEnumerator TickClock()
    {
        _isPlayAudio = true;
        var clock = Se.Play(SeConstants.se_btl_clock);
        while (_isPlayAudio)
            yield return null;

        // Stop is repeated once a frame until the sound reports Removed.
        while (clock.Status != PlayStatus.Removed)
        {
            clock.Stop();
            yield return null;
        }
    }
}
