namespace Qel.Client;

/// <summary>What an <see cref="AudioPlayer"/> needs of the machinery behind it.</summary>
public interface IAudioPlayer
{
    bool IsInitialized { get; }

    /// <summary>Folder of the sounds.</summary>
    string AssetPath { get; set; }

    /// <summary>The caller's level of the moment.</summary>
    float Volume { get; set; }

    /// <summary>The user's setting.</summary>
    float SystemVolume { get; set; }

    void Initialize(string name, string path, SceneObject? parent);

    void Load(string cueSheetName);

    IAudioStatus Play(string name);

    IAudioStatus Play(string cueSheetName, string name);

    void Stop(bool fade, float duration);

    IAudioStatus CrossFade(string cueSheetName, string name, float duration);

    void Fade(float from, float to, float duration);

    void Pause();

    void Resume();

    void Clear();

    /// <summary>From 0 on the left to 1 on the right, for the sounds that follow.</summary>
    void SetPan2d(float pan2d);

    void SetSelectorLabel(string selector, string label);
}
