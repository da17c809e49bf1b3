/*
 * Offers a button for each story that Pemble can tell, and a page for the prologue. The buttons
 * hand DramaManager either the commands in _allKinds or the name of a story. An Ending on the page
 * plays one story at the start and stops whatever still runs when the page goes.
 */
using Qel.Client.App;
using Qel.Engine;
using static Qel.Client.App.DramaCommand;

namespace Qel.Game;

/// <summary>Pemble tells stories over any screen. A tap completes the sentence, the next one goes on.</summary>
internal static class StoriesPage
{
    /// <summary>
    /// Goes through the balloons once for each of the two sizes, so all small talk comes before all
    /// talk.
    /// </summary>
    private static readonly DramaCommand[] _allKinds =
    [
        .. from size in new[] { CommandType.SmallTalk, CommandType.Talk }
           from balloon in Enum.GetValues<BalloonType>()
           select new DramaCommand
           {
               // The number of the balloon also serves as face and position. With balloon 2 come
               // face 2 and position 2; a cast to an enum doesn't check whether such a value is
               // named.
               Command = size, Balloon = balloon, Face = (FaceType)balloon,
               Position = (PositionType)balloon, Message = "森のげきじょうへ ようこそ！\nいっしょに 色を とりもどそう。",
           },
    ];

    /// <summary>No screen tells these.</summary>
    private static readonly (string Title, string Story)[] _spare =
    [
        ("First battle", "Step1_battle"), ("Second battle", "Step2_menu"), ("In the second", "Step2_battle"), ("After the second", "Step2_result"),
        ("Long ago", "DemoBattle"), ("Long ago: cards", "DemoBattle01"), ("Long ago: lines", "DemoBattle02"), ("Long ago: towers", "DemoBattle03"),
        ("Long ago: end", "DemoBattleEnd"), ("Rehearsal", "Gym99battle"),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return Toolkit.MakePage("Stories", new Panel
        {
            Stretch = 0, With = [new Ending()],
            Children =
            [
                Toolkit.MakeOpeners(3,
                [
                    ("All balloons", () => DramaManager.Instance.Play(_allKinds)),
                    ("First key", () => DramaManager.Instance.Play("CardPackKey")),
                    ("Faster chests", () => DramaManager.Instance.Play("CardpackTimeSaving")),
                    .. _spare.Select(each => (each.Title, (Action)(() => DramaManager.Instance.Play(each.Story)))),
                ]),
            ],
        });
    }

    /// <summary>How new players begin.</summary>
    public static IEnumerable<SceneObject> BuildPrologue()
    {
        // No iterator, so the toolkit is started at the call, before the sequence builds anything.
        Toolkit.Start();
        return TutorialStorySequence.Build();
    }

    private sealed class Ending : Component
    {
        protected override void OnStart() => DramaManager.Instance.Play("CardPackKey");

        protected override void OnDestroyed()
        {
            // Asks first whether there is a manager, as it may be gone before this page, and
            // allows for one without a controller.
            if (DramaManager.Exists)
                DramaManager.Instance.Controller?.Stop();
        }
    }
}
