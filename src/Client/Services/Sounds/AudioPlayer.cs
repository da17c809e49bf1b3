/*
 * Passes its calls on to the player it was given and keeps no state of its own. Subclasses
 * override the virtual methods to add rules, as BgmPlayer does to remember its piece.
 */
namespace Qel.Client;

/// <summary>Plays sounds of one kind, such as music or effects.</summary>
public class AudioPlayer(IAudioPlayer player)
{
    public const float DefaultDuration = 1;

    public bool IsInitialized => player.IsInitialized;

    /// <inheritdoc cref="IAudioPlayer.Volume"/>
    public float Volume { get => player.Volume; set => player.Volume = value; }

    /// <inheritdoc cref="IAudioPlayer.SystemVolume"/>
    public float SystemVolume { get => player.SystemVolume; set => player.SystemVolume = value; }

    /// <summary>
    /// With a CuePlayer this comes before any volume is set, because its volume setters need the
    /// source that is created here.
    /// </summary>
    public void Initialize(string name, string path, SceneObject? parent = null) => player.Initialize(name, path, parent);

    public void Load(string cueSheetName) => player.Load(cueSheetName);

    /// <summary>
    /// Names no sheet, and a CuePlayer loads none for it; the overload with a sheet name does.
    /// </summary>
    public virtual IAudioStatus Play(string name) => player.Play(name);

    /// <summary>Plays from a sheet, which is loaded first if need be.</summary>
    public IAudioStatus Play(string cueSheetName, string name) => player.Play(cueSheetName, name);

    public virtual void Stop(bool fade = false, float duration = DefaultDuration) => player.Stop(fade, duration);

    public IAudioStatus CrossFade(string cueSheetName, string name, float duration = DefaultDuration) =>
        player.CrossFade(cueSheetName, name, duration);

    /// <summary>
    /// Unlike a fading Stop, a CuePlayer lets the sound run on at the level reached, even at 0.
    /// </summary>
    public void Fade(float from, float to, float duration = DefaultDuration) => player.Fade(from, to, duration);

    public void Pause() => player.Pause();

    public void Resume() => player.Resume();

    public virtual void Clear() => player.Clear();

    public void SetPan2d(float pan2d) => player.SetPan2d(pan2d);

    public void SetSelectorLabel(string selector, string label) => player.SetSelectorLabel(selector, label);
}
