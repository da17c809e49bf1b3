/*
 * Builds a ring image with three clips, for growing in, spinning and fading out, and steps through
 * them by a small state. PlayInAnimation and PlayOutAnimation check the state and hand a routine
 * to Play, which stops what is running before it starts the new one. AttackRangeManager creates
 * the rings hidden on a terrain layer, and Play shows them.
 */
namespace Qel.Client.App;

/// <summary>A ring on the field: how far a card will reach.</summary>
public sealed class AttackRange : Element
{
    private const string Clip = "Battle_BG_cmn_AreaCircle_AttackRange_a_";

    private readonly ClipPlayer _animation;
    private State _state;

    public AttackRange(Sprite ring)
    {
        (Width, Height) = (Ground.GridSizeX, Ground.GridSizeY);
        var image = new Image(ring) { Stretch = default };
        Children = [image];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(Motions.Grow(0.2f), Motions.FadeIn()).On(image) with { Name = Clip + "In01" },
                Motions.Spin(24).On(image) with { Name = Clip + "Loop01" },
                Motions.FadeOut(0.15f).On(image) with { Name = Clip + "Out01" },
            ],
        });
    }

    public enum State
    {
        None,
        In,
        Out,
    }

    /// <summary>
    /// The unscaled ring is as large as one grid cell, so a value of 3 makes it three cells across.
    /// </summary>
    public void SetScale(float value) => Transform.LocalScale = new(value, value, 1);

    /// <summary>
    /// Ignored while the state is In, and the callback is then not called either. During Out it
    /// breaks off the fade and starts anew.
    /// </summary>
    public void PlayInAnimation(Action? callback = null)
    {
        if (_state != State.In)
            Play(State.In, Appear(), callback);
    }

    /// <summary>
    /// Works from In alone; a ring that is fading or not yet played in ignores the call and its
    /// callback.
    /// </summary>
    public void PlayOutAnimation(Action? callback = null)
    {
        if (_state == State.In)
            Play(State.Out, Disappear(), callback);
    }

    /// <summary>
    /// Leaves _state and IsShown as they are, so a ring stopped in In can still be played out.
    /// </summary>
    public void StopAnimation()
    {
        StopAllRoutines();
        _animation.Stop();
    }

    private void Play(State state, IEnumerator routine, Action? callback)
    {
        // Must come first: an older Disappear would otherwise run on and set _state to None under
        // the new animation.
        StopAnimation();
        _state = state;
        IsShown = true;
        GameManager.StartRoutine(this, routine, callback);
    }

    private IEnumerator Appear()
    {
        yield return GameManager.PlayAnimation(_animation, Clip + "In01", internalStop: false);
        yield return GameManager.PlayAnimation(_animation, Clip + "Loop01", internalStop: false);
    }

    private IEnumerator Disappear()
    {
        yield return GameManager.PlayAnimation(_animation, Clip + "Out01", internalStop: false);
        _state = State.None;
    }
}

/// <summary>Makes the rings.</summary>
public sealed class AttackRangeManager : SingletonBehaviour<AttackRangeManager>
{
    public AttackRange CreateAttackRange() => Create(Art.MarkReach);

    /// <summary>A ring for the middle, where nothing is reached.</summary>
    public AttackRange CreateIgnoreAttackRange() => Create(Art.MarkReachFaint);

    private static AttackRange Create(Sprite ring)
    {
        var range = new AttackRange(ring);
        range.IsShown = false;
        range.SceneObject.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer5));
        return range;
    }
}
