/*
 * Shows over a tower how far the wait for its next minions has come. StartTimer resets the count
 * and plays the entrance, OnUpdate fills the ring each frame, and when it is full the charge and
 * exit clips play and the element hides itself. The state field carries this sequence from one
 * update to the next. MinionTimerBase has empty methods, so a caller can drive a timer that shows
 * nothing.
 */
namespace Qel.Client.App;

/// <summary>Fills up over a tower until its next minions come.</summary>
public class MinionTimerBase : QelElement
{
    public virtual void StartTimer(float sec) { }

    public virtual void SetSpeed(float spd) { }

    public virtual void EndTimer() { }
}

public sealed class MinionTimer : MinionTimerBase
{
    private readonly Image _gauge = new(Art.TimerRing)
    {
        Kind = ImageKind.Filled, Filling = Filling.Clock, Color = Inks.Gold, Width = 52, Height = 52,
    };

    private readonly ClipPlayer _anim;
    private State _state;
    private float _nowSec;
    private float _maxSec;
    private float _speed = 1;

    public MinionTimer()
    {
        (Width, Height) = (52, 52);
        Children =
        [
            new Image(Art.TimerFace) { Stretch = 0 },
            _gauge,
            new Image(BattleArt.MinionFlag) { Width = 32, Height = 32 },
        ];
        _anim = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Grow() with { Name = "Battle_GaugeMinion_In01" },
                Motions.Hop(10, 0.3f) with { Name = "Battle_GaugeMinion_Charge01" },
                Motions.Vanish() with { Name = "Battle_GaugeMinion_Out01" },
            ],
        });
        StarNameManager.Instance.GiveWayTo(this);
    }

    /// <summary>
    /// None leaves OnUpdate idle, Timer fills the ring, and End waits for the closing clips.
    /// </summary>
    public enum State
    {
        None,
        Timer,
        End,
    }

    public void Init() => IsShown = false;

    public void Disable() => IsShown = false;

    public override void StartTimer(float sec)
    {
        (_maxSec, _nowSec, _state) = (sec, 0, State.Timer);
        IsShown = true;
        _anim.Play("Battle_GaugeMinion_In01");
    }

    public override void SetSpeed(float spd)
    {
        // A speed given while the element is inactive is dropped. StartTimer doesn't reset _speed,
        // so the last accepted one also holds for the next run.
        if (!SceneObject.IsActive)
            return;

        _speed = spd;
        _anim.SetSpeed(spd);
    }

    protected override void OnUpdate()
    {
        if (_state == State.Timer)
        {
            // Once the ring is full Fill sets End itself, so this branch isn't taken again until
            // StartTimer.
            Fill();
        }
        else if (_state == State.End && !_anim.IsPlaying)
        {
            IsShown = false;
            _state = State.None;
        }
    }

    private void Fill()
    {
        // Capped at the maximum, so the ring never goes past full. At speed 2 a wait of 4 seconds
        // is filled in 2.
        _nowSec = MathF.Min(_nowSec + Time.Delta * _speed, _maxSec);
        _gauge.Filling = Filling.Clock with { Amount = _nowSec / _maxSec };
        if (_nowSec < _maxSec)
            return;

        _anim.Play("Battle_GaugeMinion_Charge01");
        // Queued behind the charge clip; OnUpdate hides the element only when the player has
        // stopped, which is after both.
        _anim.PlayQueued("Battle_GaugeMinion_Out01");
        _state = State.End;
    }
}
