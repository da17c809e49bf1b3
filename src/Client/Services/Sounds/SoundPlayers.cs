/*
 * Turns enum members into cue names by their spelling, so renaming a member asks for another
 * sound; effects and voices also choose the cue's sheet here.
 */
namespace Qel.Client.App;

public sealed class OvBgmPlayer(IAudioPlayer player) : BgmPlayer(player)
{
    public IAudioStatus Play(Audio.BgmConstants bgm) => Play(bgm.ToString());

    public IAudioStatus CrossFade(Audio.BgmConstants bgm, float duration = DefaultDuration) =>
        CrossFade(bgm.ToString(), duration);
}

public sealed class OvSePlayer(IAudioPlayer player) : AudioPlayer(player)
{
    public IAudioStatus Play(Audio.SeConstants se) => Play(se.ToString());

    /// <summary>
    /// The one name serves as both sheet and cue.
    /// </summary>
    public override IAudioStatus Play(string name) => Play(name, name);
}

public sealed class OvVoicePlayer(IAudioPlayer player) : AudioPlayer(player)
{
    /// <summary>
    /// Names the sheet outright, as the override below would take it from the name's second part.
    /// </summary>
    public IAudioStatus Play(Audio.VoiceConstants voice) => Play("voice_announce", voice.ToString());

    /// <summary>A unit's voices share a sheet: "voice_alice_summon" is in "voice_alice".</summary>
    public override IAudioStatus Play(string name) => Play("voice_" + name.Split('_')[1], name);
}
