using System.Runtime.Intrinsics;

namespace Qel.Content.Sound;

/// <summary>A room: eight echo loops that feed each other, behind a few first reflections.</summary>
/// <param name="seconds">Until the echo has faded by 60 dB.</param>
/// <param name="size">Stretches the loops.</param>
/// <param name="dull">The echo loses what is above this frequency first.</param>
public sealed class Room(float seconds, float size = 1, float dull = 5200)
{
    private const int Loops = 8;

    private static readonly float[] _loopSeconds = [0.0393f, 0.0457f, 0.0531f, 0.0609f, 0.0689f, 0.0774f, 0.0861f, 0.0962f];
    private static readonly float[] _smearSeconds = [0.0032f, 0.0063f, 0.0139f, 0.0201f];
    private static readonly (float Seconds, float Gain)[] _reflections =
        [(0.0100f, 0.25f), (0.0184f, -0.19f), (0.0285f, 0.15f), (0.0403f, -0.11f), (0.0529f, 0.08f)];

    // The loops belong to the left and the right in turn.
    private static readonly Vector256<float> _fromLeft = Vector256.Create(1f, 0, 1, 0, 1, 0, 1, 0);
    private static readonly Vector256<float> _fromRight = Vector256.Create(0f, 1, 0, 1, 0, 1, 0, 1);
    private static readonly Vector256<float> _toLeft = Vector256.Create(1f, 0, -1, 0, 1, 0, -1, 0);
    private static readonly Vector256<float> _toRight = Vector256.Create(0f, 1, 0, -1, 0, 1, 0, -1);
    private static readonly Vector256<int> _next = Vector256.Create(3, 4, 5, 6, 7, 0, 1, 2);

    /// <summary>Adds what the room answers to a mix. The sound that is sent into it is used up.</summary>
    public void Answer(Tape sent, Tape mix, float wait)
    {
        foreach (var (after, gain) in _reflections)
        {
            Tape.Add(mix.Left, sent.Left, Tape.Samples(wait + after), gain);
            Tape.Add(mix.Right, sent.Right, Tape.Samples(wait + after * 1.02f + 0.0014f), gain);
        }

        Smear(sent.Left, 0);
        Smear(sent.Right, 0.0005f);
        Echo(sent, mix, Tape.Samples(wait));
    }

    /// <summary>Takes the bass out and spreads the attacks over time.</summary>
    private static void Smear(float[] sound, float shift)
    {
        var high = Filter.High(180);
        foreach (ref var sample in sound.AsSpan())
            sample = 0.5f * high.Next(sample);

        foreach (var length in _smearSeconds)
        {
            var line = new float[Tape.Samples(length + shift)];
            var at = 0;
            foreach (ref var sample in sound.AsSpan())
            {
                var old = line[at];
                line[at] = sample + 0.6f * old;
                sample = old - 0.6f * line[at];
                if (++at == line.Length)
                    at = 0;
            }
        }
    }

    private void Echo(Tape sent, Tape mix, int wait)
    {
        // All loops lie side by side in one ring: they are written together and read at their own distances.
        const int mask = 4095;
        var ring = new float[(mask + 1) * Loops];
        int[] lengths = [.. _loopSeconds.Select(length => Tape.Samples(length * size))];
        var keep = Vector256.Create([.. lengths.Select(length => Tape.Gain(-60 * length / (seconds * Tape.Rate)))]);
        var damping = Vector256.Create(1 - MathF.Exp(-MathF.Tau * dull / Tape.Rate));
        var soft = Vector256<float>.Zero;
        Span<float> echoes = stackalloc float[Loops];
        for (var i = 0; i < sent.Length - wait; i++)
        {
            for (var loop = 0; loop < Loops; loop++)
                echoes[loop] = ring[(i - lengths[loop] & mask) * Loops + loop];
            soft += damping * (Vector256.Create<float>(echoes) - soft);
            var kept = soft * keep;
            var (left, right) = (sent.Left[i], sent.Right[i]);
            mix.Left[i + wait] += 0.5f * (Vector256.Dot(kept, _toLeft) + left);
            mix.Right[i + wait] += 0.5f * (Vector256.Dot(kept, _toRight) + right);

            // Each loop feeds all others, most of all the one three places before.
            var fed = Vector256.Shuffle(kept, _next) - Vector256.Create(0.25f * Vector256.Sum(kept));
            (fed + left * _fromLeft + right * _fromRight).CopyTo(ring.AsSpan((i & mask) * Loops));
        }
    }
}
