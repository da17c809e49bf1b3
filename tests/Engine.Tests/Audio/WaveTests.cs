/*
 * Packs tones and noise, unpacks them again and checks both how close the result stays and how
 * small it is when saved.
 */
namespace Qel.Engine.Tests;

public class WaveTests
{
    [Theory]
    [InlineData(0.5f, 0, 45)] // a clear tone
    [InlineData(0.002f, 0, 38)] // a very soft one
    [InlineData(0.4f, 0.02f, 30)] // a tone in a rustle
    [InlineData(0, 0.3f, 15)] // only rustle, which hides its own errors
    public void Packed_sounds_stay_close(float tone, float rustle, double decibels)
    {
        var random = new Random(1);
        var left = Make(440);
        var right = Make(660);
        var wave = Wave.Pack(left, right);

        var (signal, error) = (0.0, 0.0);
        var heard = wave.Unpack();
        for (var i = 0; i < left.Length; i++)
        {
            signal += left[i] * left[i] + right[i] * right[i];
            error += Square(heard.Left[i] - left[i]) + Square(heard.Right[i] - right[i]);
        }

        // The ratio compares energies, so 30 decibels allow an error of a thousandth. An error of
        // exactly zero gives infinity and fails too.
        Assert.InRange(10 * Math.Log10(signal / error), decibels, 90);
        // Bits for each sample over both sides: 40960 samples at 4.4 bits allow just under 22528
        // bytes.
        Assert.True(new CueSheet("", new Cue("", new Take(wave))).SaveWaves().Length * 8.0 / (2 * left.Length) < 4.4);

        float[] Make(float hertz) => [.. Enumerable.Range(0, 20480).Select(i =>
            tone * MathF.Sin(MathF.Tau * hertz * i / Wave.Rate) + rustle * (random.NextSingle() * 2 - 1))];
    }

    private static double Square(double x) => x * x;
}
