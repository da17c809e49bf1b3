using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.DramaCommand;

namespace Qel.Game;

/// <summary>Pemble tells stories over any screen. A tap completes the sentence, the next one goes on.</summary>
internal static class StoriesPage
{
    private static readonly DramaCommand[] _allKinds =
    [
        .. from size in new[] { CommandType.SmallTalk, CommandType.Talk }
           from balloon in Enum.GetValues<BalloonType>()
           select new DramaCommand { Command = size, Balloon = balloon, Face = (FaceType)balloon, Position = (PositionType)balloon, Message = "森のげきじょうへ ようこそ！\nいっしょに 色を とりもどそう。" },
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return Toolkit.MakePage("Stories", new Panel
        {
            Stretch = 0, With = [new Ending()],
            Children =
            [
                Toolkit.MakeOpeners(2,
                [
                    ("All balloons", () => DramaManager.Instance.Play(_allKinds)),
                    ("First key", () => DramaManager.Instance.Play("CardPackKey")),
                    ("Faster chests", () => DramaManager.Instance.Play("CardpackTimeSaving")),
                ]),
            ],
        });
    }

    /// <summary>How new players begin.</summary>
    public static IEnumerable<SceneObject> BuildPrologue()
    {
        Toolkit.Start();
        return TutorialStorySequence.Build();
    }

    private sealed class Ending : Component
    {
        protected override void OnStart() => DramaManager.Instance.Play("CardPackKey");

        protected override void OnDestroyed()
        {
            if (DramaManager.Exists)
                DramaManager.Instance.Controller?.Stop();
        }
    }
}
