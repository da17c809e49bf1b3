using System.Numerics;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The line of a throw from one star to three places, as bows that lean outwards and swing slowly.</summary>
internal static class ThrownLinesPage
{
    private static readonly Vector3 _star = new(0, 0, -4.5f);

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        return [.. Field.Build(), Field.Place("Unit_CaptainOwl", 0, _star.X, _star.Z), new Thrower().SceneObject];
    }

    private sealed class Thrower : Component
    {
        private const int Lines = 3;

        private LineTest[] _lines = [];

        protected override void OnStart() => _lines =
            [.. Enumerable.Range(0, Lines).Select(_ => LineTest.CreateDrawLine()!.Get<LineTest>()!)]; // the effect comes with the program

        protected override void OnUpdate()
        {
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
}
