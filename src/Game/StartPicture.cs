/*
 * Builds the opening scene and leads from it into the first battle. Build sets the picture among
 * field and towers; OnStart then runs the routine that waits for the master data and loads the
 * game.
 */
using System.Collections;
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The game's name over the field. Meanwhile the master data are brought up to date; then the first battle begins.</summary>
internal sealed class StartPicture : Canvas
{
    private const float Shortest = 1.5f;

    private static readonly Color _ink = Color.Rgb(0x3A2154);

    public StartPicture()
    {
        Children =
        [
            new Label("Zuv")
            {
                Font = new(Typefaces.Heading, 260) { Color = Color.Rgb(0xFFD34D), Outline = 30, OutlineColor = _ink, Shadow = new Vector2(8, -10), ShadowColor = _ink },
                Anchor = Anchor.MiddleCenter, Y = 90,
                With = [new ClipPlayer { Clips = [Motions.Pop(0.4f)] }],
            },
        ];
    }

    public static IEnumerable<SceneObject> Build() => [.. Field.Build(), .. Field.Towers(), new StartPicture().SceneObject];

    protected override void OnStart() => StartRoutine(Start());

    private static IEnumerator Start()
    {
        // The update starts before the wait, so both run side by side: one of 4 s holds the
        // picture for 4 s, one of 0.5 s still for Shortest.
        var update = DataManager.Instance.StartRoutine(DataManager.Instance.UpdateMaster());
        yield return Wait.Seconds(Shortest);
        yield return update;
        SequenceManager.Instance.LoadGame();
    }
}
