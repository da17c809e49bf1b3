namespace Qel.Engine.Tests;

/// <summary>A mixer to listen to, with sheets of simple tones.</summary>
public abstract class Hall : World
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    protected CueSource Source { get; } = new();

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>A sine on both sides that begins at zero.</summary>
    protected static float[] Tone(float hertz, float seconds, float level = 0.5f) =>
        [.. Enumerable.Range(0, (int)(seconds * Wave.Rate)).Select(i => level * MathF.Sin(MathF.Tau * hertz * i / Wave.Rate))];

    protected static Take Take(float hertz, float seconds, float level = 0.5f, int loopStart = -1, string label = "")
    {
        var tone = Tone(hertz, seconds, level);
        return new Take(Wave.Pack(tone, tone, loopStart), label);
    }

    /// <summary>Writes a sheet as a file and registers it from there.</summary>
    protected string Register(params Cue[] cues)
    {
        var path = Path.Combine(_folder, $"{cues[0].Name}.acb");
        File.WriteAllBytes(path, new CueSheet(cues[0].Name, cues).Save());
        Assert.NotNull(CueSheets.Add(cues[0].Name, path));
        return path;
    }

    /// <summary>What is heard in the next seconds on the left and on the right.</summary>
    protected static (float[] Left, float[] Right) Listen(double seconds)
    {
        var mix = new float[(int)(seconds * Mixer.Rate) * 2];
        Mixer.Mix(mix);
        return ([.. mix.Where((_, i) => i % 2 == 0)], [.. mix.Where((_, i) => i % 2 == 1)]);
    }

    /// <summary>How strongly a frequency sounds: the level of its sine.</summary>
    protected static double Level(float[] sound, double hertz)
    {
        var (sine, cosine) = (0.0, 0.0);
        for (var i = 0; i < sound.Length; i++)
        {
            var (s, c) = Math.SinCos(Math.Tau * hertz * i / Mixer.Rate);
            (sine, cosine) = (sine + s * sound[i], cosine + c * sound[i]);
        }

        return 2 * Math.Sqrt(sine * sine + cosine * cosine) / sound.Length;
    }

    /// <summary>The sharpest bend of a curve. A jump bends far more than any tone.</summary>
    protected static float Bend(float[] sound) =>
        Enumerable.Range(1, sound.Length - 2).Max(i => MathF.Abs(sound[i - 1] - 2 * sound[i] + sound[i + 1]));
}
