using Qel.Content.Kit;

namespace Qel.Content.Interface;

/// <summary>What a comic tells beside its figures. All of it takes any colour by tint.</summary>
internal static class Comic
{
    private const int Lines = 72;

    /// <summary>Lines from the edges towards what matters.</summary>
    public static Picture FocusLines => new(640, 400, canvas =>
    {
        var dice = new Random(7);
        canvas.Translate(320, 200);
        for (var i = 0; i < Lines; i++)
        {
            var turn = (i + dice.NextSingle() * 0.7f) * MathF.Tau / Lines;
            var (sin, cos) = MathF.SinCos(turn);
            var (from, half) = (0.4f + 0.24f * dice.NextSingle(), 5 + 9 * dice.NextSingle());
            var (x, y) = (460 * cos, 320 * sin);
            using var line = Brush.Make(path =>
            {
                path.MoveTo(x * from, y * from);
                path.LineTo(x - half * sin, y + half * cos);
                path.LineTo(x + half * sin, y - half * cos);
                path.Close();
            });
            Brush.Fill(canvas, line, Tint.White);
        }
    })
    { Density = 1, IsFramed = true };
}
