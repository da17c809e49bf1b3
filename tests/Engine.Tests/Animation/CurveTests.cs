/*
 * Checks the plain functions of time behind the animations: eases, curves through points with
 * slopes, and gradients. They need no scene, so values are computed and compared directly, without
 * frames.
 */
namespace Qel.Engine.Tests;

public class CurveTests
{
    public static TheoryData<Func<float, float>, float> Eases => new()
    {
        { Ease.Linear, 1 }, { Ease.In, 1 }, { Ease.Out, 1 }, { Ease.InOut, 1 }, { Ease.Spring, 1 }, { Ease.Bounce, 1 }, { Ease.Hop, 0 },
    };

    [Theory]
    [MemberData(nameof(Eases))]
    public void Eases_join_their_ends_without_a_jump(Func<float, float> ease, float end)
    {
        Assert.Equal((0, end), (ease(0), MathF.Round(ease(1), 5)));
        // Goes along in hundredths; a change of 0.07 allows a slope of up to 7, enough for the
        // bounce but not for a break.
        for (var part = 0f; part < 1; part += 0.01f)
            Assert.True(MathF.Abs(ease(part + 0.01f) - ease(part)) < 0.07f, $"jump at {part}");
    }

    [Theory]
    [InlineData(-1, 2)] // still before the first point
    [InlineData(0.5f, 2.5f)] // flat at both ends: half the way
    [InlineData(0.25f, 2.15625f)]
    [InlineData(1, 3)]
    [InlineData(1.25f, 3.25f)] // a straight line
    [InlineData(2.5f, 4)] // a step
    [InlineData(3, 9)]
    [InlineData(99, 9)]
    public void Curves_follow_their_slopes(float time, float value)
    {
        // The slopes left out are flat, so the first stretch eases at both ends: at 0.25 it has
        // covered 3/16 - 2/64 = 0.15625. With slope 1 at both ends the second is straight, and the
        // infinite slope holds 4 until the next point.
        var curve = new Curve(
            new(0, 2), new(1, 3, SlopeOut: 1), new(2, 4, SlopeIn: 1, SlopeOut: float.PositiveInfinity), new(3, 9));
        Assert.Equal(value, curve.At(time), 5);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(0.25f, 0.5f, 0.5f)]
    [InlineData(0.75f, 1, 0.5f)]
    [InlineData(1, 1, 1)]
    public void Gradients_mix_colours_and_alphas_apart(float time, float green, float alpha)
    {
        // Colours and alphas have points at different times. At 0.75 the colour is past its last
        // point and stays, while the alpha is halfway from 0 back to 1.
        var gradient = new Gradient
        {
            Colors = [new(new Color(1, 0, 0), 0), new(new Color(1, 1, 0), 0.5f)],
            Alphas = [new(1, 0), new(0, 0.5f), new(1, 1)],
        };
        Assert.Equal(new Color(1, green, 0, alpha), gradient.At(time));
    }
}
