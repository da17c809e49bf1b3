using Qel.Content.Kit;

namespace Qel.Content.Interface;

/// <summary>The paper that comics are printed on. It is alone on its sheet: nothing beside it shows where tiles meet.</summary>
internal static class Print
{
    /// <summary>With dots, to be tiled. Takes any colour by tint.</summary>
    public static Picture PrintedPaper => new(112, 112, canvas =>
    {
        canvas.DrawColor(Tint.White);
        for (var row = 0; row < 8; row++)
        {
            for (var column = row % 2; column < 8; column += 2)
            {
                using var dot = Brush.Circle(7 + column * 14, 7 + row * 14, 4.4f);
                Brush.Fill(canvas, dot, Tint.White.Mix(Tint.Night, 0.14f));
            }
        }
    })
    { Density = 1, IsFramed = true };
}
