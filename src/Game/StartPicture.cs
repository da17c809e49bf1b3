using System.Collections;
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The game's name over the field. Behind it the master data are read; then the first battle begins.</summary>
internal sealed class StartPicture : Canvas, IBattleTables
{
    private const float Shortest = 1.5f;

    private static readonly Color _ink = Color.Rgb(0x3A2154);

    private MasterTables? _tables;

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

    IMasterRecord[] IBattleTables.Get(Type recordType) => _tables!.Get(recordType); // read before the tables are installed

    protected override void OnStart() => StartRoutine(Start());

    private IEnumerator Start()
    {
        var reading = Task.Run(() => _tables = MasterTables.Load());
        yield return Wait.Seconds(Shortest);
        yield return Wait.Until(() => reading.IsCompleted);
        if (reading.Exception is { } failure)
            throw failure;

        BattleMaster.Tables = this;
        SequenceManager.Instance.LoadGame();
    }
}
