namespace Qel.Client.App;

/// <summary>The game's music, effects and voices.</summary>
public static partial class Audio
{
    public static OvBgmPlayer Bgm { get; } = new(new CuePlayer(maxCueCount: 2, isStreaming: true) { Kind = SoundKind.Music });

    public static OvSePlayer Se { get; } = new(new CuePlayer(maxCueCount: 20, isStreaming: false));

    public static OvVoicePlayer Voice { get; } = new(new CuePlayer(maxCueCount: 10, isStreaming: false) { Kind = SoundKind.Voice });

    /// <summary>Once at the start, before the user's volumes are set.</summary>
    public static void Initialize() => InitLocalSound();

    /// <summary>Plays the sounds that come with the program.</summary>
    public static void InitLocalSound() => Initialize(CueLoadSelector.StreamingAssetsKey);

    /// <summary>Plays the downloaded sounds from now on.</summary>
    public static void InitAssetBundleSound() => Initialize("");

    private static void Initialize(string root)
    {
        Se.Initialize("Se", root + "Audio/Se");
        Bgm.Initialize("Bgm", root + "Audio/Bgm");
        Voice.Initialize("Voice", root + "Audio/Voice");
    }
}
