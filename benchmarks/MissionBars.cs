using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for who looks at his missions, without the drawing.</summary>
internal static class MissionBars
{
    private const int Frames = 600;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("Missions, from tap to pictures", 300, "ms", () => Fill("Missions", () => new MissionDialogMain())),
        new("Events and sheets, from tap to pictures", 300, "ms", () => Fill("Events", () => new SpecialMissionDialogMain())),
        new("Longest frame while all nice plays scroll", 50, "ms", MeasureScrolling),
    ];

    private static double Fill<T>(string page, Func<T> make) where T : MissionDialogMainBase
    {
        Open(page, () => MissionDataSingleton.Exists && MissionDataSingleton.Instance.IsInit && !AssetManager.Instance.IsLoading);
        return Close(Measure(() =>
        {
            DialogManager.OpenModeless(new Dialog.Element<T>(MstMessageEnum.Mission, make) { ContentsInit = missions => missions.Init() });
            StepUntil(() => Components.Find<MissionItemNormal>() is { MissionId: > 0 }
                || Components.Find<TearoffMissionContent>() is { MissionId: > 0 });
        }));
    }

    private static double MeasureScrolling()
    {
        Open("NicePlays", () => Components.Find<NicePlayMissionMain>() is not null && !AssetManager.Instance.IsLoading);
        var list = Components.Find<NicePlayMissionMain>()!.SceneObject.GetBelow<EndlessGrid>()!; // the page shows it
        return Close(MeasureFrames(Frames, frame => list.Velocity = new(0, frame / 100 % 2 == 0 ? 3000 : -3000)).Max());
    }
}
