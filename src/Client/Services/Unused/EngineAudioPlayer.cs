namespace Qel.Client;

/// <summary>Plays single sounds that come with the program, one at a time. It knows neither sheets nor fades.</summary>
public sealed class EngineAudioPlayer : IAudioPlayer
{
    private AudioSource? _source;

    public bool IsInitialized { get; private set; }

    public string AssetPath { get; set; } = "";

    public float Volume
    {
        get;
        set
        {
            field = value;
            SetLevel();
        }
    } = 1;

    public float SystemVolume
    {
        get;
        set
        {
            field = value;
            SetLevel();
        }
    } = 1;

    public void Initialize(string name, string path, SceneObject? parent)
    {
        (AssetPath, _source, IsInitialized) = (path, new AudioSource(), true);
        if (parent.IsAlive())
            _source.SceneObject.SetParent(parent);
        else
            Scenes.Place(_source.SceneObject);
    }

    public void Load(string cueSheetName) { }

    /// <summary>Silent for what isn't there.</summary>
    public IAudioStatus Play(string name)
    {
        if (!_source.IsAlive() || Assets.Find<Wave>($"{AssetPath}/{name}") is not { } clip)
        {
            Log.Warn($"sound file {name} is not found");
            return new EngineAudioStatus();
        }

        (_source.Clip, _source.Loop) = (clip, false);
        SetLevel();
        _source.Play();
        return new EngineAudioStatus(_source);
    }

    public IAudioStatus Play(string cueSheetName, string name) => Play(name);

    public void Stop(bool fade, float duration) => _source.IfAlive()?.Stop();

    public IAudioStatus CrossFade(string cueSheetName, string name, float duration) => Play(name);

    public void Fade(float from, float to, float duration) { }

    public void Pause() => _source.IfAlive()?.Pause();

    public void Resume() => _source.IfAlive()?.UnPause();

    public void Clear() { }

    public void SetPan2d(float pan2d) { }

    public void SetSelectorLabel(string selector, string label) { }

    private void SetLevel()
    {
        if (_source.IsAlive())
            _source.Volume = Volume * SystemVolume;
    }
}
