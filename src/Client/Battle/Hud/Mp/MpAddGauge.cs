/*
 * Shows a strip with the amount of a coming MP bonus and the seconds left until it. Init writes
 * the amount, PlayIn shows the strip and starts both its motion and the countdown, and PlayOut
 * hides it again. The end of the countdown doesn't hide anything by itself, so PlayOut has to be
 * called for that.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>Counts down to MP that all players will get.</summary>
public sealed class MpAddGauge : Element
{
    private const string In = "Battle_GaugeMPAdd_In01";
    private const string Loop = "Battle_GaugeMPAdd_Loop01";
    private const string Out = "Battle_GaugeMPAdd_Out01";

    private readonly ClipPlayer _animation;
    private readonly Label _addMpText = new() { Font = Fonts.Title };
    private readonly Label _addTimeText = new() { Font = Fonts.Title };

    public MpAddGauge()
    {
        (Width, Height) = (190, 52);
        Back = Art.HintStrip;
        Layout = new Row
        {
            Gap = 8, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                new Image(Art.IconDrop) { Width = 38, Height = 38 },
                _addMpText,
                new Image(Art.IconClock) { Width = 34, Height = 34 },
                _addTimeText,
            ],
        };
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips = [Motions.Grow() with { Name = In }, Motions.Pulse(0.04f, 1) with { Name = Loop }, Motions.Vanish() with { Name = Out }],
        });
    }

    public void Init(int addMp) => _addMpText.Text = string.Create(CultureInfo.InvariantCulture, $"+{addMp}");

    public void PlayIn(int second, Action? callback = null)
    {
        IsShown = true;
        // The loop starts once the entry motion is over, while the countdown below runs beside
        // both from the start.
        GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation, In), () =>
            GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation, Loop)));
        GameManager.StartRoutine(this, CountDown(second), callback);
    }

    public void PlayOut() => GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation, Out), () => IsShown = false);

    private IEnumerator CountDown(int second)
    {
        // The end is fixed once in battle time, so uneven frames add up to no error. With zero
        // seconds the loop is skipped and "0" stands at once.
        var end = BattleLogicManager.Instance.LateTime + second;
        while (BattleLogicManager.Instance.LateTime < end)
        {
            // Rounded up, so that 2.4 seconds left read "3" and "0" appears only when the time is
            // over.
            _addTimeText.Text = string.Create(CultureInfo.InvariantCulture, $"{MathF.Ceiling(end - BattleLogicManager.Instance.LateTime)}");
            yield return null;
        }

        _addTimeText.Text = "0";
    }
}
