/*
 * Sets up a field with a figure at the star, three drawn lines and a walking figure. Build returns
 * a finished list, so everything is made during the call. From then on the engine drives the page:
 * Thrower creates its lines in OnStart and moves them in OnUpdate, while Round moves the walker
 * that leaves the trail.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>
/// The line of a throw from one star to three places, as bows that lean outwards and swing slowly, and the trail of somebody
/// who walks once around.
/// </summary>
internal static class ThrownLinesPage
{
    /// <summary>
    /// Serves both as the place of the owl and as the start of the lines, so they move together.
    /// </summary>
    private static readonly Vector3 _star = new(0, 0, -4.5f);

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        return [.. Field.Build(), Field.Place("Unit_CaptainOwl", 0, _star.X, _star.Z), new Thrower().SceneObject, BuildWalker()];
    }

    private static SceneObject BuildWalker()
    {
        var walker = Field.Place("Unit_CookieSoldier", 1, 0, 0);
        walker.Add(new LineRenderer { Ribbon = new() { Width = 0.25f, IsFlat = true } });
        walker.Add(new TestLineRenderer());
        // Without this the walker would stay where it was placed and draw no path.
        walker.Add(new Round());
        return walker;
    }

    private sealed class Thrower : Component
    {
        /// <summary>
        /// An odd number, so that one line goes straight ahead with side 0.
        /// </summary>
        private const int Lines = 3;

        private LineTest[] _lines = [];

        protected override void OnStart() => _lines =
            [.. Enumerable.Range(0, Lines).Select(_ => LineTest.CreateDrawLine()!.Get<LineTest>()!)]; // the effect comes with the program

        protected override void OnUpdate()
        {
            // One swing for all lines keeps their ends level; z runs between 2 and 4.
            var swing = MathF.Sin((float)Time.Now);
            for (var i = 0; i < _lines.Length; i++)
            {
                var side = i - Lines / 2;
                _lines[i].StPos = _star;
                _lines[i].EndPos = new(6 * side, 0, 3 + swing);
                _lines[i].Angle = -45 * side;
            }
        }
    }

    private sealed class Round : Component
    {
        private const float Seconds = 8;

        private float _way;

        protected override void OnUpdate()
        {
            // The share of the round walked so far. Capped at 1, so the walker stops after one
            // round, where it began.
            _way = MathF.Min(_way + Time.Delta / Seconds, 1);
            var (sine, cosine) = MathF.SinCos(_way * MathF.Tau);
            // An ellipse around z = 4: it starts at z = 6.5, passes x = 9 after a quarter and z =
            // 1.5 halfway.
            Transform.LocalPosition = new(9 * sine, 0.1f, 4 + 2.5f * cosine);
        }
    }
}
