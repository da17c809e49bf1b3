namespace Qel.Client.App;

/// <summary>Plays the effects that an animation's events name.</summary>
public sealed class PlayAudioInAnimation : Component
{
    public bool Enable { get; set; } = true;

    [CalledByName]
    public void PlaySe(Audio.SeConstants name)
    {
        if (Enable)
            Audio.Se.Play(name);
    }
}
