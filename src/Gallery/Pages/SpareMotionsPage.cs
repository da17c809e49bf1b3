/*
 * Builds a sheet of twelve cells, each a small working example of components for sound, following,
 * syncing or switching. One method makes each cell, apart from the first two, which share
 * Appearing. Some cells wait for a press and others run by themselves. Icon and Button make the
 * parts, and the press handlers keep what they need in captured locals, so cells share no state.
 * Sheet, Cell, Play and Wave come from GraphicsPage through the static using.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Vexo;
using static Qel.Game.GraphicsPage;

namespace Qel.Game;

/// <summary>More parts that no screen has taken yet: those that are heard, and those that lead others.</summary>
internal static class SpareMotionsPage
{
    /// <summary>
    /// The constant's name as text, for components that look a sound up by name; renaming the
    /// constant breaks the build here instead of silencing the cell.
    /// </summary>
    private const string Chime = nameof(Audio.SeConstants.se_btl_emblem);

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return Toolkit.MakePage("SpareMotions", Sheet("Spare motions",
            Cell("Heard when shown", Appearing(new AutoPlayAudioSe { SeName = Chime })),
            Cell("Speaks when shown", Appearing(new AutoPlayAudioVoice { VoiceName = "voice_alice_draw_attack" })),
            Cell("Clip with a sound", HeardClip()),
            Cell("State with a sound", HeardState()),
            Cell("Music of its own", Music()),
            Cell("Clip after clip", ClipAfterClip()),
            Cell("Led by another", Followers()),
            Cell("Same words", SameWords()),
            Cell("Stays square", Square()),
            Cell("Goes while it's on", Held()),
            Cell("Empty list", EmptyList()),
            Cell("Gives off or not", Sparks())));
    }

    /// <summary>A press shows something or hides it.</summary>
    private static OvButton Appearing(Component sound)
    {
        var star = Icon(Art.IconStar, sound);
        // Hidden at first, so the first press brings up the star together with the sound component
        // it carries. The empty star behind stays visible as something to press.
        star.IsShown = false;
        return Button(() => star.IsShown = !star.IsShown, Icon(Art.IconStarEmpty), star);
    }

    private static OvButton HeardClip()
    {
        // The event carries a method's name and the sound as a number. The component with that
        // method must therefore sit on the same icon as the player, as it does below.
        var call = new ClipEvent(0, nameof(PlayAudioInAnimation.PlaySe)) { Int = (int)Audio.SeConstants.se_btl_emblem };
        var hop = Motions.Hop() with { Events = [call] };
        // Does not play on activation, so the sound is heard only on a press.
        var player = new ClipPlayer { Clips = [hop], PlaysWhenActivated = false };
        return Button(() => player.Play(), Icon(Art.IconGift, player, new PlayAudioInAnimation()));
    }

    private static OvButton HeardState()
    {
        var sound = new AudioSyncAnimationState.InputData(AudioSyncAnimationState.Type.Se, Chime, 0.5f);
        // A press plays "Hop", and the transition leads back to "Wait" after it, so the next press
        // enters the state anew. The sound hangs on the state through Scripts, not on the clip.
        // The name "Hop" must be the same in the state, transition, script and press.
        var animator = new Animator
        {
            States = new()
            {
                Start = "Wait",
                ["Wait"] = Motions.Still,
                ["Hop"] = Motions.Hop(),
                Transitions = [Transition.After("Hop", "Wait")],
                Scripts = [new("Hop", () => new AudioSyncAnimationState(sound))],
            },
        };
        return Button(() => animator.Play("Hop"), Icon(Art.IconGift, animator));
    }

    private static OvButton Music()
    {
        var players = new CueInitializer { BgmPath = CueLoadSelector.StreamingAssetsKey + "Audio/Bgm" };
        // Remembers the presses and does not ask the player: the first press starts the music, the
        // second stops it.
        var isOn = false;
        return Button(Switch, Icon(Art.IconPlay, players));

        void Switch()
        {
            isOn = !isOn;
            if (isOn)
                players.Bgm.Play(nameof(Audio.BgmConstants.bgm_result_win));
            else
                players.Bgm.Stop();
        }
    }

    /// <summary>The end of each calls the other.</summary>
    private static Image ClipAfterClip()
    {
        // Each clip's event names the other, Swing calling Float and Float calling Swing, so they
        // alternate without end. The text of an event must match the Name given to the other clip.
        Clip[] clips =
        [
            Motions.Swing(20, 1) with { Name = "Swing", Events = [Call("Float")] },
            Motions.Float(12, 1) with { Name = "Float", Events = [Call("Swing")] },
        ];
        // Only the first clip needs a start, which PlayAutomatically gives. PlayableEvent has the
        // method that the events name, so it shares the icon with the player.
        var player = new PlayableWrapperObject { PlayAutomatically = true, Clips = clips };
        return Icon(Art.IconGift, player, new PlayableEvent());

        static ClipEvent Call(string clip) => new(0.95f, nameof(PlayableEvent.PlayAnimation)) { Text = clip };
    }

    /// <summary>The drop goes along and grows with the star; the heart stands behind it.</summary>
    private static Panel Followers()
    {
        // Where Wave is 0 the star stands at -25 with a scale of 0.7; where it is 1, at 25 with a
        // scale of about 1.03.
        var star = Icon(Art.IconStar, Play<Image>(3, (image, t) =>
        {
            image.X = 50 * Wave(t) - 25;
            image.Transform.LocalScale = new(0.7f + Wave(t) / 3);
        }));
        var heart = Icon(Art.IconHeart, new FollowPosition { Trans = star.Transform });
        // Larger than the usual 52, so the heart shows around the star in front of it.
        heart.Width = heart.Height = 84;
        // Follows the star sideways only, so the drop keeps the height of -44 set below.
        var place = new SyncPosition { Target = star.SceneObject, EnableVertical = false };
        var drop = Icon(Art.IconDrop, place, new SyncScale { SyncObject = star.SceneObject });
        drop.Y = -44;
        return new Panel { Width = 150, Height = 120, Children = [heart, star, drop] };
    }

    private static Column SameWords()
    {
        // Counts upwards from 1: t of 0 gives 1, 0.5 gives 3 and 0.9 gives 5.
        var counting = Play<Label>(5, (label, t) => label.Text = $"{(int)(t * 5) + 1}");
        // Only the first label is given text; the second gets its words through SyncText on the
        // column, and the different fonts tell the two apart.
        var (original, copy) = (new Label { Font = Fonts.Head, With = [counting] }, new Label { Font = Fonts.Strong });
        return new Column
        {
            Width = 100, Height = 100, Align = Align.Center, Pack = Align.Center, Children = [original, copy],
            With = [new SyncText { Original = original, Copy = copy }],
        };
    }

    /// <summary>The clip changes one number.</summary>
    private static Image Square()
    {
        // The curve finds its target by type and field name, joined by a dot. Built from nameof,
        // the text follows a rename of either.
        const string size = $"{nameof(VexoUIIsotropicScaler)}.{nameof(VexoUIIsotropicScaler.localSize_)}";
        // Goes from 50 at 0 to 110 at 1 and back to 50 at 2. First and last value are equal, so
        // the loop set below has no jump.
        var growth = Clip.Of("Grow", new CurveOf("", Aspect.Field, Curve.Through((0, 50), (1, 110), (2, 50)), size));
        return new Image(Art.Paper)
        {
            Width = 50, Height = 50,
            With = [new VexoUIIsotropicScaler(), new ClipPlayer { Clips = [growth with { Wrap = WrapMode.Loop }] }],
        };
    }

    private static OvButton Held()
    {
        var turn = new TweenAnimation { Clip = Motions.Spin(3) };
        // The press only flips the controller; the animation it leads sits on the same icon.
        var control = new TweenController { ResetStart = true };
        return Button(() => control.On = !control.On, Icon(Art.IconClock, turn, control));
    }

    /// <summary>Each press adds something; the fourth takes all away.</summary>
    private static OvButton EmptyList()
    {
        var (sign, stars) = (new Label("0") { Font = Fonts.Head }, SparesPage.Icons(3));
        var row = new Row { Width = 130, Height = 50, Pack = Align.Center, Children = stars };
        // Added to the row, whose children it counts. The sign stands outside the row, so it is
        // not counted itself.
        var warning = new NoContentsWarning { Warning = sign.SceneObject };
        row.SceneObject.Add(warning);
        // Brings stars and sign into agreement before the first press.
        Show(0);
        // The next number comes from the stars now active, with no counter kept: 0, 1, 2, 3, then
        // (3 + 1) % 4 = 0. The 4 is one more than the number of stars and must change with it.
        return Button(() => Show((warning.ActiveChildCount() + 1) % 4), row, sign);

        void Show(int count)
        {
            for (var i = 0; i < stars.Length; i++)
                stars[i].IsShown = i < count;
            // Comes after the loop, so that the check sees the new number of visible stars.
            warning.Check();
        }
    }

    private static OvButton Sparks()
    {
        var control = new ParticleEmitController();
        // Twelve a second with a life of one second keep about a dozen sparks alive at a time.
        var sparks = new Emitter
        {
            Pictures = [Art.IconStar], Rate = 12, IsLocal = true,
            Source = Sources.Fan(180), Speed = (30, 70), Lifetime = 1, Size = 16,
        };
        // Emitter, graphic and controller share one panel; a press changes only the controller.
        return Button(() => control.On = !control.On, new Panel { With = [sparks, new ParticleGraphic(), control] });
    }

    private static OvButton Button(Action press, params Element[] parts) =>
        new("", ButtonLook.Sky, press) { Width = 150, Height = 84, Children = parts };

    /// <summary>
    /// Parts that have to work together, such as a player and the receiver of its events, are
    /// passed in one call so that they land on the same icon.
    /// </summary>
    private static Image Icon(Sprite picture, params Component[] parts) =>
        new(picture) { Width = 52, Height = 52, With = parts };
}
