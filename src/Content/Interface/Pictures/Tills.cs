using Qel.Content.Kit;

namespace Qel.Content.Interface;

/// <summary>What belongs to the store in which nobody pays.</summary>
internal static class Tills
{
    /// <summary>A till for playing shop. It shows nothing to pay, and in its drawer are stars.</summary>
    public static Picture ToyTill => new(220, 200, canvas =>
    {
        canvas.Translate(110, 106);
        canvas.Box(-16, -62, 32, 24, 4, Tint.Stone);
        canvas.Box(-52, -94, 104, 40, 12, Tint.Night, 4.5f);
        Pen.Write(canvas, "0", 0, -74, 30, Tint.Gold, 0);

        canvas.Part("M-72,36 L-54,-44 Q-52,-50 -46,-50 L46,-50 Q52,-50 54,-44 L72,36 Z", Tint.Sky, 4.5f);
        for (var i = 0; i < 9; i++)
            canvas.Ball(-27 + i % 3 * 27, -32 + i / 3 * 21, 8, (i % 3) switch { 0 => Tint.Berry, 1 => Tint.Gold, _ => Tint.Leaf }, 2.6f);

        canvas.Box(-84, 30, 168, 52, 12, Tint.Wood, 4.5f);
        canvas.Box(-66, 40, 132, 32, 8, Tint.Night, 2.6f);
        for (var i = 0; i < 4; i++)
            canvas.Star(-45 + i * 30, 57, 13, i % 2 == 0 ? Tint.Gold : Tint.Rose, 2.4f);
    });
}
