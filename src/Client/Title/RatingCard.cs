/*
 * Builds a card once, in its constructor: a sheet that holds a swinging badge above two texts.
 * Nothing here starts a motion of the whole card; whoever holds it does that through the animator
 * it hands out.
 */
namespace Qel.Client.App;

/// <summary>Tells for whom the game is. The card comes on "Begin" and goes on "End".</summary>
public sealed class RatingCard : Element
{
    public RatingCard()
    {
        (Width, Height) = (560, 400);
        Children =
        [
            new Image(Art.BookSheet)
            {
                Stretch = 0, IsTarget = true,
                Children =
                [
                    new Image(Art.BadgeForAll)
                    {
                        Y = 70, Width = 180, Height = 180,
                        With = [new ClipPlayer { Clips = [Motions.Swing(4, 3)] }],
                    },
                    MakeText("どなたでも あそべます", Fonts.Head, -62),
                    MakeText("おもちゃたちの にぎやかなバトルです。\nだれも けがを しません。", Fonts.Body, -122),
                ],
            },
        ];
        Animator = SceneObject.Add(new Animator { States = PopupStates.Usual });
    }

    public Animator Animator { get; }

    /// <summary>
    /// Both texts share width and centring, so y alone keeps them apart: the headline stands at
    /// -62, the body with its two lines at -122.
    /// </summary>
    private static Label MakeText(string text, Font font, float y) =>
        new(text) { Font = font, Width = 500, Y = y, Alignment = Anchor.MiddleCenter, Wraps = true, With = [new LocalizeText()] };
}
