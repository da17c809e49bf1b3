using System.Diagnostics;
using Qel.Engine;

namespace Qel.Bench;

/// <summary>What moving things may cost a frame, without drawing them.</summary>
internal static class MotionBars
{
    private const int Nodes = 20;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("60 figures of 20 nodes, poses baked beforehand", 0.5, "ms", () => MeasureFigures(MakeWalk().Bake())),
        new("60 figures of 20 nodes, poses worked out each frame", 1, "ms", () => MeasureFigures(MakeWalk())),
        new("60 figures of 20 nodes, blending two clips", 1, "ms", () => MeasureFigures(MakeWalk().Bake(), blends: true)),
        new("2,000 particles of 50 emitters", 0.5, "ms", MeasureParticles),
        new("Garbage a frame of figures and particles", 1, "B", MeasureGarbage),
    ];

    private static double MeasureFigures(Clip walk, bool blends = false)
    {
        PlaceFigures(walk, blends);
        return MedianFrame();
    }

    private static double MeasureParticles()
    {
        PlaceParticles();
        return MedianFrame();
    }

    private static double MeasureGarbage()
    {
        var before = Garbage();
        PlaceFigures(MakeWalk().Bake(), blends: true);
        PlaceParticles();
        var garbage = Garbage() - before;
        GameLoop.Reset();
        return garbage;

        static double Garbage()
        {
            Step(100);
            var start = GC.GetAllocatedBytesForCurrentThread();
            Step(100);
            return (GC.GetAllocatedBytesForCurrentThread() - start) / 100.0;
        }
    }

    private static double MedianFrame()
    {
        // Long enough for the compiler's last word.
        Step(1000);
        var times = new List<double>();
        for (var i = 0; i < 1000; i++)
        {
            var start = Stopwatch.GetTimestamp();
            GameLoop.Step();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        GameLoop.Reset();
        return times.Order().ElementAt(times.Count / 2);
    }

    private static void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Step();
    }

    private static Clip MakeWalk()
    {
        string[] names = [.. Enumerable.Range(0, Nodes).Select(node => $"Node{node}")];
        return new Clip(Walk, 0.9f) { Name = "Walk_lp", Wrap = WrapMode.Loop };

        void Walk(Pose pose, float t)
        {
            for (var i = 0; i < names.Length; i++)
            {
                var swing = MathF.Sin(t * MathF.Tau + i);
                pose[names[i]].Turn(x: 30 * swing);
                pose[names[i]].Move(y: 0.1f * swing);
            }
        }
    }

    private static void PlaceFigures(Clip walk, bool blends)
    {
        for (var i = 0; i < 60; i++)
        {
            var figure = new SceneObject("Figure");
            var parent = figure;
            for (var node = 0; node < Nodes; node++)
            {
                var next = new SceneObject($"Node{node}");
                next.SetParent(node % 4 == 0 ? figure : parent);
                parent = next;
            }

            var player = figure.Add(new ClipPlayer { Clips = [walk, walk with { Name = "Dash_lp" }] });
            Scenes.Place(figure);
            if (blends)
                player.CrossFade("Dash_lp", seconds: 10000);
        }
    }

    private static void PlaceParticles()
    {
        for (var i = 0; i < 50; i++)
        {
            Scenes.Place(new Emitter
            {
                Rate = 40, Lifetime = 1, Source = Sources.Cone(20), Speed = (1, 2), Gravity = 3, Spin = (-90, 90),
            }.SceneObject);
        }
    }
}
