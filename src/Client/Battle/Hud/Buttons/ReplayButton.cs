using System.Globalization;

namespace Qel.Client.App;

/// <summary>Stops a replay, and changes its speed.</summary>
public sealed class ReplayButton : QelElement
{
    private static readonly float[] _speeds = [1, 2, 4, 0.5f];

    private readonly OvButton _stopButton;
    private readonly OvButton _speedButton;
    private int _nowSpeedIndex;

    public ReplayButton()
    {
        (Anchor, X, Y) = (Anchor.UpperLeft, 14, -86);
        Layout = new Column
        {
            Gap = 8,
            Children =
            [
                _stopButton = new OvButton(Art.IconPause, ButtonLook.RoundSky, () => Toggle(GameManager.Instance.Pause)),
                _speedButton = new OvButton("1.0", ButtonLook.RoundSky, () => SetSpeed(_nowSpeedIndex + 1)),
            ],
        };
    }

    public bool IsSpeedChange => _nowSpeedIndex != 0;

    public void Init() => Reset();

    /// <summary>Plays on at the usual speed.</summary>
    public void Reset()
    {
        Toggle(current: true);
        SetSpeed(0);
    }

    /// <summary>Goes on if the battle stands still now, or else stops it.</summary>
    private void Toggle(bool current)
    {
        // The clock starts anew, or the battle would hurry to make up for the pause.
        if (current)
            BattleLogicManager.Instance.SetStartTime(0);
        GameManager.Instance.Pause = !current;
        _stopButton.Icon = current ? Art.IconPause : Art.IconPlay;
    }

    private void SetSpeed(int index)
    {
        _nowSpeedIndex = index % _speeds.Length;
        _speedButton.Text = _speeds[_nowSpeedIndex].ToString("0.0", CultureInfo.InvariantCulture);
        BattleLogicManager.Instance.SetUpdateSpeed((BattleLogicManager.SpeedType)_nowSpeedIndex);
    }
}
