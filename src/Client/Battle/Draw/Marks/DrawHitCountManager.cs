/*
 * Counts up to the number of hits of one draw at a steady pace, however closely they arrive.
 * CountUp only raises _tgtCount; OnUpdate moves _nowCount towards it, with a sound and a new
 * number for each step. CountOut starts Finish, which waits for the count to catch up, plays the
 * ending and frees the counter. A hit with another id restarts the count at once.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Counts the hits of the player's latest draw, one by one with a rising sound.</summary>
public sealed partial class DrawHitCountManager : SingletonBehaviour<DrawHitCountManager>
{
    private const float StepSeconds = 0.05f;
    private const float StaySeconds = 1.5f;
    private const int ManyHits = 10;

    private RoutineHandle? _routine;
    /// <summary>
    /// Governs the display only: without it OnUpdate still counts and plays the sound.
    /// </summary>
    private bool _enable;
    private float _waitTime;
    private int _registId;
    private int _nowCount;
    private int _tgtCount;

    /// <summary>A draw has hit. That of another draw takes the counter over.</summary>
    public void CountUp(int id)
    {
        if (id == _registId)
        {
            _tgtCount++;
            return;
        }

        if (_enable)
        {
            StopRoutine(_routine);
            _routine = null;
            // Id 0 means the counter is free and off the screen. On a takeover it is still there,
            // so it doesn't slide in again.
            if (_registId == 0)
                Appear();
        }

        _registId = id;
        _nowCount = 0;
        _tgtCount = 1;
        _waitTime = 0;
    }

    /// <summary>A draw has ended.</summary>
    public void CountOut(int id)
    {
        if (_enable && id == _registId && SceneObject.IsActive)
            _routine = StartRoutine(Finish(id));
    }

    protected override void OnStart()
    {
        _enable = GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal) && GameSetting.EnableBattleGuide && BattleUiManager.Exists;
        if (_enable)
            CreateCounter();
    }

    protected override void OnUpdate()
    {
        _waitTime -= Time.Delta;
        // The wait keeps falling while there is nothing to count, so a hit after a pause shows at
        // once.
        if (_waitTime >= 0 || _nowCount >= _tgtCount)
            return;

        _waitTime = StepSeconds;
        _nowCount++;
        if (UnitAudio.Exists)
            UnitAudio.Instance.PlayHitComboSe(_nowCount);
        if (_enable)
            Show(_nowCount.ToString(CultureInfo.InvariantCulture));
    }

    private IEnumerator Finish(int id)
    {
        while (_registId == id && _nowCount != _tgtCount)
            yield return null;

        Play("Finish" + Rank);
        if (_nowCount >= ManyHits)
            Audio.Se.Play(Audio.SeConstants.se_btl_niceplay);
        yield return new TimedWait(StaySeconds);
        _routine = null;
        // Another draw may own the counter by now; its counts must not be cleared.
        if (_registId != id)
            yield break;

        (_registId, _nowCount, _tgtCount) = (0, 0, 0);
        Play("Out01");
    }
}
