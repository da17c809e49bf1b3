/*
 * Compares drawing figures together with drawing them one by one, in two ways. Own starts the game
 * as another process without drawing and reads its own work. Draw opens an offscreen platform in
 * this process, visits the page of troops and hands its root objects to CompareFrames,
 * ComparePictures or CompareStarts, then closes page and platform. MeasurePoses needs no picture
 * and works out memory from texture sizes. The visits share the global scenes and device, so they
 * must follow one another and leave the device as it was.
 */
using System.Diagnostics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Master;
using Qel.Engine;

namespace Qel.Bench;

/// <summary>
/// What it saves to draw all figures of a kind in one go,
/// beside drawing them one by one, and whether one sees a difference.
/// </summary>
internal static class CrowdBars
{
    public static IReadOnlyList<Bar> All { get; } =
    [
        new("160 figures together, our own work: share of one by one", 0.5, "", () => Own("Troops") / Own("TroopsApart")),
        new("The whole frame in software: share of one by one", 1, "", () => Draw(CompareFrames)),
        new("Pixels of 200 that differ between the two ways", 1, "", () => Draw(ComparePictures)),
        new("Poses of all figures that are drawn together", 16, "MB", MeasurePoses),
        new("A crowd of 600 in the stands, our own work", 0.3, "ms", () => Own("Crowd")),
        new("A battle begins later than without all this, by less than a frame", GameLoop.FrameSeconds * 1000, "ms", () => Draw(CompareStarts)),
    ];

    private static double Own(string page) => GameRun.Measure("own", $"--gallery --page {page} --frames 10000", noDrawing: true);

    /// <summary>Does something with the page of soldiers in this process.</summary>
    private static double Draw(Func<SceneObject[], double> measure)
    {
        if (Platform.Open("Bench", offscreen: true) is { } reason)
            throw new InvalidOperationException(reason);

        GalleryVisit.Open("Troops", () => true);
        // The roots are collected after the page is open, since it is the page that fills the
        // scenes.
        var result = GalleryVisit.Close(measure([.. Scenes.All.SelectMany(scene => scene.Roots)]));
        Platform.Close();
        return result;
    }

    /// <summary>Both ways take turns, so that a busy machine hits them alike. One run is right to two parts of a hundred.</summary>
    private static double CompareFrames(SceneObject[] page)
    {
        const int Rounds = 60;
        var (together, apart) = (page.First(root => root.Name == "Together"), page.First(root => root.Name == "Apart"));
        // Each round gives a ratio, such as 6 ms together to 12 ms apart, 0.5. Element 30 of the
        // 60 sorted ones is the median, so a few disturbed rounds don't matter.
        return Enumerable.Range(0, Rounds).Select(_ => Measure(together, apart) / Measure(apart, together)).Order().ElementAt(Rounds / 2);
    }

    private static double Measure(SceneObject shown, SceneObject other)
    {
        const int Frames = 4;
        other.SetActive(false);
        shown.SetActive(true);
        // One frame goes by untimed after the switch, so that the cost of showing and hiding stays
        // out of the four that are timed.
        Draw();
        var start = Stopwatch.GetTimestamp();
        for (var frame = 0; frame < Frames; frame++)
            Draw();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;

        static void Draw()
        {
            GameLoop.Step();
            Platform.Present();
        }
    }

    /// <summary>
    /// From the order to the first playable frame, in turns.
    /// Frames come at the game's pace, and the longer ones count in full.
    /// </summary>
    private static double CompareStarts(SceneObject[] page)
    {
        const int Rounds = 12;
        Start(); // the first one loads what stays
        // The difference in milliseconds is taken within a round, positive where the start with
        // instances takes longer. Element 6 of 12 is the upper of the two middle ones.
        var later = Enumerable.Range(0, Rounds).Select(_ => Start(together: true) - Start(together: false)).Order().ElementAt(Rounds / 2);
        // Each round ends with instancing off, and the switch belongs to the whole device, so it
        // has to be turned on again for whatever is measured next.
        Device.DrawsInstances = true;
        return later;

        static double Start(bool together = true)
        {
            Device.DrawsInstances = together;
            SequenceManager.Instance.LoadGame();
            var taken = 0.0;
            do
            {
                var start = Stopwatch.GetTimestamp();
                GameLoop.Step();
                Platform.Present();
                taken += Math.Max(Stopwatch.GetElapsedTime(start).TotalSeconds, GameLoop.FrameSeconds) * 1000;
            }
            while (NowLoading.IsLoading || !GameSequence.Exists || !GameSequence.Instance.IsDuringaBattle);
            return taken;
        }
    }

    /// <summary>Each kind in ten moments of each clip, in all colours and from both sides. The worst clip counts.</summary>
    private static double ComparePictures(SceneObject[] page)
    {
        const int Moments = 10;
        // Hides what else would get into the picture. Roots with an InstancingManager stay active
        // unless they are the crowd itself.
        foreach (var root in page.Where(root => root.Name == "Together" || IsBesideCrowd(root)))
            root.SetActive(false);
        var picture = new RenderTexture(160, 160);
        var eye = new Camera
        {
            Target = picture, IsOrthographic = true, HalfHeight = 1.6f, Background = Color.Rgb(0x77C55C),
            Transform = { LocalPosition = new(0, 8.4f, -6), LocalEulerAngles = new(50, 0, 0) },
        };
        Scenes.Place(eye.SceneObject);
        var worst = 0.0;
        foreach (var model in Troops())
        {
            // The same model twice, once from the instancing path and once from the usual one, in
            // the same place. Only one is active in a picture.
            var (baked, alone) = (Place(UnitTemplates.InstancingPath + model), Place(UnitTemplates.Path + model));
            foreach (var clip in alone.Get<ClipPlayer>()!.Clips) // all troops have one
            {
                var difference = 0.0;
                // The moments are tenths of the clip from 0 to 0.9, so a clip of 1 s is looked at
                // up to 0.9 s and its very end is left out. The ten differences are averaged.
                for (var moment = 0; moment < Moments; moment++)
                    difference += Compare(Take(baked, alone, moment), Take(alone, baked, moment)) / Moments;
                worst = Math.Max(worst, difference);

                byte[] Take(SceneObject shown, SceneObject other, int moment)
                {
                    other.SetActive(false);
                    shown.SetActive(true);
                    // Sides alternate by two and materials by three, so the first six moments
                    // already go through all six combinations.
                    shown.Transform.LocalEulerAngles = new(0, moment % 2 * 180, 0);
                    shown.Get<UnitMaterial>()!.ChangeMaterial(moment % 3);
                    var player = shown.Get<ClipPlayer>()!;
                    player.Stop();
                    // Play comes first because the speed and time are then set on the clip that
                    // runs. With speed 0 the step below draws exactly this moment, and both
                    // figures are caught in the same pose.
                    player.Play(clip.Name);
                    (player[clip.Name]!.Speed, player[clip.Name]!.Time) = (0, clip.Length * moment / Moments);
                    GameLoop.Step();
                    return Device.Read(picture).Pixels!; // just read
                }
            }

            // Both must go before the next model is placed, or they would stand in its pictures.
            baked.DestroyNow();
            alone.DestroyNow();
        }

        return worst;
    }

    /// <summary>A pixel differs when one sees it.</summary>
    private static double Compare(byte[] one, byte[] other)
    {
        const int Visible = 12;
        // Four bytes make a pixel, and one of them is enough to tell it apart: 100 against 112
        // passes as equal, 100 against 113 doesn't.
        var different = one.Chunk(4)
            .Zip(other.Chunk(4))
            .Count(pixel => pixel.First.Zip(pixel.Second).Any(part => Math.Abs(part.First - part.Second) > Visible));
        // Scaled to 200 pixels: of the 25,600 in a picture of 160 by 160, 128 different ones give
        // 1.
        return 200.0 * different / (one.Length / 4);
    }

    /// <summary>
    /// True for roots that carry a camera or something drawn, themselves not managers of instances.
    /// </summary>
    private static bool IsBesideCrowd(SceneObject root) =>
        root.Get<InstancingManager>() is null
        && (root.GetBelow<Camera>() is not null || root.GetBelow<Renderer>() is not null);

    private static SceneObject Place(string path) =>
        AssetManager.Instance.Instantiate(path) ?? throw new InvalidOperationException($"There is no {path}.");

    private static double MeasurePoses()
    {
        GalleryVisit.Open("Troops", () => true);
        var paths = MasterdataManager.All<Shared.Master.MstTowerRecord>()
            .Select(tower => tower.UpperModelName!)
            .Concat(Troops()).Distinct();
        // This is a query that runs inside Sum, and so before Close ends the visit. At 16 bytes a
        // texel, a texture of 256 by 256 takes 1 MB. Distinct above counts a model once, even if
        // towers and troops share it.
        var poses = paths.Select(model => Assets.Get<BakedModel>(UnitTemplates.InstancingPath + model).Poses);
        return GalleryVisit.Close(poses.Sum(each => each.Width * each.Height * 16.0) / 1048576);
    }

    /// <summary>
    /// Several units may share a model, so the names are made distinct; otherwise ComparePictures
    /// would repeat its work.
    /// </summary>
    private static string[] Troops() =>
        [.. MasterdataManager.All<Shared.Master.MstUnitRecord>()
            .Where(unit => unit.InstancingModel == 1)
            .Select(unit => unit.ModelName!).Distinct()];
}
