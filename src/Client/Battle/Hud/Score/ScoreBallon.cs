/*
 * Shows a balloon with a message in the colour of the side that needs one more tower.
 * `ScoreManager` calls `Play` when that count is reached and hides the balloon once the side has
 * enough towers or the interface is reset.
 */
namespace Qel.Client.App.Sequence.Game.UI.Score;

/// <summary>Warns that one more tower decides the battle.</summary>
public sealed class ScoreBallon : QelElement
{
    private readonly Label _message = new() { Font = Fonts.Head, Alignment = Anchor.MiddleCenter };
    private readonly ClipPlayer _animation;

    public ScoreBallon()
    {
        (Anchor, Y, Height) = (Anchor.UpperCenter, -76, 60);
        Layout = new Row
        {
            Back = Art.Balloon, Padding = new Border(18, 8, 18, 12),
            Pack = Align.Center, Align = Align.Center, Children = [_message],
        };
        // The clip starts with a hidden wait as long as the large score's 2.8 s, so the balloon
        // pops up only when the score has gone.
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                (Motions.Hidden with { Length = ScoreBg.Seconds })
                    .Then(Motions.Pop())
                    .Then(Motions.Hop(8, 0.4f))
                    .Then(Motions.Still with { Length = 2.4f })
                    .Then(Motions.Vanish()),
            ],
        });
        IsShown = false;
    }

    public Color PlayerColor { get; init; } = Inks.Blue;

    public Color EnemyColor { get; init; } = Inks.Red;

    public void Play(bool isPlayer)
    {
        IsShown = true;
        _message.Color = isPlayer ? PlayerColor : EnemyColor;
        _message.Text = Message.Get(isPlayer ? MstMessageEnum.BattleScoreBallonPlayer : MstMessageEnum.BattleScoreBallonEnemy);
        // The earlier run and its clip end first, so a second call begins again with the hidden
        // wait.
        StopAllRoutines();
        _animation.Stop();
        GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation));
    }
}
