namespace Qel.Engine;

/// <summary>While a voice is heard, turns everything else down, as somebody does who listens.</summary>
internal sealed class Attention
{
    /// <summary>Factor for the others.</summary>
    private const float Aside = 0.5f;

    /// <summary>Softer voices, such as their echoes, don't count.</summary>
    private const float Audible = 0.03f;

    /// <summary>Parts of the way within a block: there in a tenth of a second, back in half a second.</summary>
    private const float Down = 0.04f;
    private const float Up = 0.008f;

    private float _gain = 1;

    public void Apply(ReadOnlySpan<Bus> buses)
    {
        var isSpeaking = buses[(int)SoundKind.Voice].Peak > Audible;
        var gain = Math.Clamp(_gain + (1 - Aside) * (isSpeaking ? -Down : Up), Aside, 1);
        for (var kind = 0; kind < buses.Length; kind++)
        {
            if (kind != (int)SoundKind.Voice)
                buses[kind].Scale(_gain, gain);
        }

        _gain = gain;
    }
}
