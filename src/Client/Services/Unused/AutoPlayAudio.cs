namespace Qel.Client.App;

/// <summary>Plays an effect whenever it is switched on.</summary>
public sealed class AutoPlayAudioSe : QelBehaviour
{
    public string SeName { get; init; } = "";

    protected override void OnEnabled()
    {
        if (SeName.Length > 0)
            Audio.Se.Play(SeName);
    }
}

/// <summary>Plays a voice whenever it is switched on.</summary>
public sealed class AutoPlayAudioVoice : QelBehaviour
{
    public string VoiceName { get; init; } = "";

    protected override void OnEnabled()
    {
        if (VoiceName.Length > 0)
            Audio.Voice.Play(VoiceName);
    }
}
