using Qel.Client.App.Sequence.Game.UI.Score;

namespace Qel.Client.App;

/// <summary>Praises the side that has broken the first tower of the battle.</summary>
public sealed class TowerFirstBreak : QelElement
{
    private readonly ClipPlayer _playerAnimation = Banner(Art.NamePlateBlue, 10);
    private readonly ClipPlayer _enemyAnimation = Banner(Art.NamePlateRed, 60);

    public TowerFirstBreak()
    {
        Children = [PlateOf(_playerAnimation), PlateOf(_enemyAnimation)];
        StarNameManager.Instance.GiveWayTo(PlateOf(_playerAnimation), PlateOf(_enemyAnimation));
    }

    /// <summary>Only the first break of a battle is praised.</summary>
    public bool IsEnd { get; set; }

    public void Init()
    {
        IsEnd = false;
        _playerAnimation.SceneObject.SetActive(false);
        _enemyAnimation.SceneObject.SetActive(false);
    }

    public void PlayPlayerAnimation() => Play(_playerAnimation);

    public void PlayEnemyAnimation() => Play(_enemyAnimation);

    private static Image PlateOf(ClipPlayer banner) => banner.SceneObject.Get<Image>()!; // a banner is one

    /// <param name="plate">In the colour of the side.</param>
    /// <param name="y">Above the tower. Higher over the rival's, the balloon of the score would cover it.</param>
    private static ClipPlayer Banner(Sprite plate, float y)
    {
        var player = new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                (Motions.Hidden with { Length = ScoreBg.Seconds })
                    .Then(Motions.Grow(0.3f))
                    .Then(Motions.Hop(10, 0.4f))
                    .Then(Motions.Still with { Length = 1.6f })
                    .Then(Motions.Vanish()),
            ],
        };
        _ = new Image(plate)
        {
            Kind = ImageKind.Sliced, Y = y, Width = 312, Height = 58,
            Children =
            [
                new Image(Art.IconStar) { X = -120, Y = 4, Width = 60, Height = 60 },
                new Label("FIRST BREAK") { Font = Fonts.Label, Alignment = Anchor.MiddleCenter, X = 24, Y = 3, Width = 224, Height = 50 },
            ],
            With = [player],
        };
        return player;
    }

    private void Play(ClipPlayer banner)
    {
        IsEnd = true;
        GameManager.ShowWhilePlaying(banner);
    }
}
