/*
 * Ends a battle on screen with the word FINISH! on a gold band over turning rays. The constructor
 * builds the three layers and one ClipPlayer with an entrance and an exit clip, then leaves the
 * element hidden. PlayIn and PlayOut pick a clip by name and pass it to Play, which shows the
 * element and runs the clip as a routine with the caller's callback.
 */
namespace Qel.Client.App;

/// <summary>The battle is over.</summary>
public sealed class GameFinish : QelElement
{
    private readonly ClipPlayer _animation;

    public GameFinish()
    {
        var rays = new Image(Art.Rays) { Width = 900, Height = 900, Color = Inks.Gold with { A = 0.55f } };
        var band = new Image(Art.BannerGold) { Kind = ImageKind.Sliced, Width = BannerMotions.BandWidth, Height = 170 };
        var word = new Label("FINISH!")
        {
            Font = Fonts.Display with { Size = 128, Outline = 12 }, Alignment = Anchor.MiddleCenter,
            Width = 900, Height = 170, Y = 6,
        };
        Children = [rays, band, word];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.Together(
                    Motions.Together(Motions.Grow(0.4f), new Clip((pose, t) => pose.Turn(z: 40 * t), 1.8f)).On(rays),
                    new Clip((pose, t) => pose.Scale(1, Ease.Spring(Ease.Within(t, 0, 0.15f))), 1.8f).On(band),
                    Motions.Scale(2.6f, 1, 0.22f).Then(Motions.Hop(14, 0.4f)).On(word)) with { Name = "Battle_Finish_In01" },
                Motions.Together(
                    Motions.Vanish().On(rays),
                    new Clip((pose, t) => pose.Scale(1, 1 - Ease.In(t)), 0.25f).On(band),
                    Motions.Vanish(0.25f).On(word))
                    with { Name = "Battle_Finish_Out01" },
            ],
        });
        IsShown = false;
    }

    public void PlayIn(Action? callback = null) => Play("Battle_Finish_In01", callback);

    public void PlayOut(Action? callback = null) => Play("Battle_Finish_Out01", () =>
    {
        // The caller is told first and the element hidden afterwards, so the callback still finds
        // it shown.
        callback?.Invoke();
        IsShown = false;
    });

    /// <summary>Plays during a pause too: a battle that has ended elsewhere meanwhile never goes on.</summary>
    private void Play(string clip, Action? callback)
    {
        // The constructor and PlayOut both leave the element hidden, so it has to be shown before
        // its clip can be seen.
        IsShown = true;
        GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation, clip, internalStop: false), callback);
    }
}
