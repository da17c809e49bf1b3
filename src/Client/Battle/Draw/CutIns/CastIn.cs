/*
 * Holds one panel for the player and one for the enemy, both built up front, and shows one while
 * its clip plays. Play unhides the whole and starts a routine that requests the picture, runs the
 * panel's clip to its end and hides the panel again. SetActiveUi hides both panels whichever value
 * it gets, so only Play brings one into view.
 */
namespace Qel.Client.App;

/// <summary>The unit that carries out a draw appears large on the ground: the player's from one side, the enemy's from the other.</summary>
public sealed class CastIn : Element
{
    /// <summary>
    /// Length of the whole clip: 0.25 to slide in, 1.3 - 0.6 = 0.7 of waiting and 0.35 to fade out.
    /// The 0.6 in CreatePanel is the sum of the two motions and has to change with them.
    /// </summary>
    private const float Seconds = 1.3f;

    private readonly Panel _player = CreatePanel(-1, 0x2F86E8);
    private readonly Panel _enemy = CreatePanel(1, 0xE8495A);

    public CastIn()
    {
        Stretch = 0;
        Children = [_player, _enemy];
        SceneObject.Add<AnimationSpeedCtrl>();
    }

    public void SetActiveUi(bool value)
    {
        IsShown = value;
        _player.IsShown = false;
        _enemy.IsShown = false;
    }

    public void Play(bool isPlayer, string imageName)
    {
        // A half turn swaps the sides for the visiting team: the player's panel at -480 comes to
        // lie at +480.
        if (GameManager.Instance.MyTeam == BtlLogicEnum.TeamType.TType_Visitor)
            Transform.LocalRotation = Angles.FromEuler(new(0, 0, 180));
        IsShown = true;
        GameManager.StartRoutine(this, Play(isPlayer ? _player : _enemy, imageName));
    }

    private static IEnumerator Play(Panel panel, string imageName)
    {
        var picture = panel.SceneObject.FindObjectInChildren("Character")!.Get<Image>()!; // as laid out below
        // The clip does not wait for the picture. Reveal can come late, and it checks that the
        // image still lives.
        SpriteManager.GetCardWhole(imageName, MstCardTypeEnum.UNIT, picture.Reveal);
        panel.IsShown = true;
        yield return GameManager.PlayAnimation(panel.SceneObject.Get<ClipPlayer>()!, internalStop: false);
        panel.IsShown = false;
    }

    /// <summary>
    /// The sign of side sets both place and slide: -1 gives X = -480 and a slide offset of -300.
    /// Play finds the picture by the name "Character" and the ClipPlayer by its type, so both have
    /// to stay on the panel.
    /// </summary>
    private static Panel CreatePanel(int side, uint color)
    {
        var glow = new Image(Art.MarkDisc) { Width = 560, Height = 560, Color = Color.Rgb(color, 0.3f) };
        var picture = new Image
        {
            Name = "Character", Width = 520, Height = 520,
            PreserveAspect = true, Enabled = false, Color = new(1, 1, 1, 0.6f),
        };
        return new Panel
        {
            X = side * 480,
            Width = 560,
            Height = 560,
            Children = [glow, picture],
            With =
            [
                new ClipPlayer
                {
                    // Showing the panel must not start the clip; the routine does that and waits
                    // for its end.
                    PlaysWhenActivated = false,
                    Clips =
                    [
                        Motions.Together(Motions.SlideIn(x: side * 300, seconds: 0.25f), Motions.FadeIn(0.15f))
                            .Then(Motions.FadeOut(0.35f).Delay(Seconds - 0.6f)),
                    ],
                },
            ],
        };
    }
}
