/*
 * Shows the title screen: the game's name and a start button over a field with six figures, with
 * the home music playing. Build puts the field first, then the figures, then the canvas itself.
 * Pressing the button hands over to SequenceManager, which loads the game.
 */
using System.Numerics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The game's name over the field, and a toadstool that begins a battle.</summary>
public sealed class StartPicture : Canvas
{
    private static readonly Color _ink = Color.Rgb(0x3A2154);

    /// <summary>
    /// Three pairs mirrored about x = 0. The outer pair stands furthest back, at z = -2, which
    /// leaves the middle free for title and button.
    /// </summary>
    private static readonly (string Model, int Team, float X, float Z)[] _friends =
    [
        ("Unit_MoonRabbit", 0, -8.2f, -4.4f), ("Unit_StargazerCat", 0, -5.2f, -5), ("Unit_MushroomKnight", 0, 5.2f, -5),
        ("Unit_BabyDragon", 0, 8.2f, -4.4f), ("Unit_PumpkinBomber", 1, -10.2f, -2), ("Unit_FrogPrince", 1, 10.2f, -2),
    ];

    private readonly OvButton _start;

    public StartPicture()
    {
        _start = new OvButton(() => SequenceManager.Instance.LoadGame()) { Width = 346, Height = 230, Y = -206, With = [new ClipPlayer { Clips = [Motions.Invite(12, 3)] }] };
        _start.SceneObject.Add(new Image(Art.Toadstool));
        var word = new Label("バトル") { Font = Fonts.Display, Y = 6, Wraps = false, With = [new LocalizeText()] };
        // Made a child of the button rather than of the canvas, so that the word belongs to it as
        // the toadstool does and shares its place.
        word.SceneObject.SetParent(_start.SceneObject);
        Children =
        [
            new Label("Zuv")
            {
                Font = new(Typefaces.Heading, 230) { Color = Color.Rgb(0xFFD34D), Outline = 30, OutlineColor = _ink, Shadow = new Vector2(0, -14), ShadowColor = _ink },
                Anchor = Anchor.MiddleCenter, Y = 150,
                With = [new ClipPlayer { Clips = [Motions.Pop(0.4f)] }],
            },
            _start,
        ];
        SceneObject.Add(new OvCanvasScaler());
    }

    public static IEnumerable<SceneObject> Build()
    {
        // Set before anything of the scene is created.
        NowLoading.WaitOpen = false;
        return
        [
            .. Field.Build(),
            .. _friends.Select(friend => Face(Field.Place(friend.Model, friend.Team, friend.X, friend.Z))),
            new StartPicture().SceneObject,
        ];
    }

    protected override void OnStart() => Audio.Bgm.Play(Audio.BgmConstants.bgm_home);

    /// <summary>They look at the player.</summary>
    private static SceneObject Face(SceneObject figure)
    {
        // Sets the same direction for both teams, whatever Field.Place chose, and changes the
        // figure in place before returning it.
        figure.Transform.LocalEulerAngles = new(0, 180, 0);
        figure.Transform.LocalScale = new(1.7f);
        return figure;
    }
}
