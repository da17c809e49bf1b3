/*
 * Keeps a star for each side and shows at most one, for the side that broke the first tower. Init
 * hides both; the two public play methods go through Play, which hides the other star and drops in
 * its own. The side now shown is remembered, so that a repeated call doesn't start the animation
 * again.
 */
namespace Qel.Client.App.Sequence.Game.UI.Score;

/// <summary>Which side broke the first tower, told by a star of its own. <see cref="ScoreTower"/> tells it too.</summary>
public sealed class ScoreFirstTower : QelElement
{
    private const string WaitAnimationName = "Battle_Score03_Wait01";
    private const string InAnimationName = "Battle_Score03_In01";
    private const string LoopAnimationName = "Battle_Score03_Loop01";
    private const float Aside = 60;

    private readonly ClipPlayer _playerAnimation = MakePlayer();
    private readonly ClipPlayer _enemyAnimation = MakePlayer();
    private State _firstBreakTeam;

    public ScoreFirstTower()
    {
        (Width, Height) = (180, 60);
        Children = [Star(-Aside, Inks.Sky, _playerAnimation), Star(Aside, Inks.Berry, _enemyAnimation)];
        // Both stars start hidden without a call from outside.
        Init();
    }

    public enum State
    {
        None,
        Player,
        Enemy,
    }

    public void Init()
    {
        StopAllRoutines();
        _firstBreakTeam = State.None;
        Wait(_playerAnimation);
        Wait(_enemyAnimation);
    }

    public void PlayPlayerFirstTower() => Play(State.Player, _playerAnimation, _enemyAnimation);

    public void PlayEnemyFirstTower() => Play(State.Enemy, _enemyAnimation, _playerAnimation);

    private static Image Star(float x, Color color, ClipPlayer animation) =>
        new(Art.IconStar) { X = x, Width = 52, Height = 52, Color = color, With = [animation] };

    /// <summary>
    /// Each star needs a player of its own, as one may wait while the other plays. Nothing runs on
    /// activation, so the clips start only through Wait and Play.
    /// </summary>
    private static ClipPlayer MakePlayer() => new()
    {
        PlaysWhenActivated = false,
        Clips =
        [
            Motions.Hidden with { Name = WaitAnimationName },
            Motions.Drop(60, 0.4f) with { Name = InAnimationName },
            Motions.Pulse() with { Name = LoopAnimationName, Wrap = WrapMode.Loop },
        ],
    };

    private static void Wait(ClipPlayer animation)
    {
        animation.Stop();
        animation.Play(WaitAnimationName);
    }

    private void Play(State team, ClipPlayer own, ClipPlayer other)
    {
        // Only the same side is turned away; a call for the other side still replaces the star
        // that is shown.
        if (_firstBreakTeam == team)
            return;

        _firstBreakTeam = team;
        StopAllRoutines();
        Wait(other);
        own.Stop();
        own.Play(InAnimationName);
        // Queued, so that the pulse follows the drop instead of cutting it off.
        own.PlayQueued(LoopAnimationName);
    }
}
