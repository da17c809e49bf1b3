namespace Qel.Client;

/// <summary>Gives a scene of its own, such as a test of sounds, players for music, effects and voices.</summary>
public sealed class CueInitializer : Component
{
    public string SePath { get; init; } = "";

    public string BgmPath { get; init; } = "";

    public string VoicePath { get; init; } = "";

    /// <summary>The sheet of effects that is loaded at once, if any.</summary>
    public string SeCueSheet { get; init; } = "";

    public BgmPlayer Bgm { get; } = new(new CuePlayer { Kind = SoundKind.Music });

    public AudioPlayer Se { get; } = new(new CuePlayer());

    public AudioPlayer Voice { get; } = new(new CuePlayer { Kind = SoundKind.Voice });

    protected override void OnStart()
    {
        Se.Initialize("Se", SePath);
        if (SeCueSheet.Length > 0)
            Se.Load(SeCueSheet);
        Bgm.Initialize("Bgm", BgmPath);
        Voice.Initialize("Voice", VoicePath);
    }
}
