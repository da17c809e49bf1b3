/*
 * Starts an effect and a voice when its object is enabled, each after its own delay. During a
 * battle with a camera the sound goes through UnitAudio, panned by the object's place; otherwise
 * it plays without a place.
 */
namespace Qel.Client.App;

/// <summary>Lets an effect of the battle be heard whenever it appears, from where it is on the screen.</summary>
public sealed class SoundAutoPlay : Component
{
    private PlayerType _playerType;
    /// <summary>
    /// Stays null until the delay has passed, and also when UnitAudio plays nothing, hence the null
    /// check on stopping.
    /// </summary>
    private IAudioStatus? _seAudioStatus;

    public string Se { get; init; } = "";

    public string Voice { get; init; } = "";

    /// <summary>Only the player whose effect it is hears it.</summary>
    public bool SePlayerOnly { get; init; }

    public bool VoicePlayerOnly { get; init; }

    public float SeWaitSec { get; init; }

    public float VoiceWaitSec { get; init; }

    /// <summary>The sound ends with the object.</summary>
    public bool IsDisableSeStop { get; init; }

    /// <summary>
    /// Call it before the object is enabled if a sound is for one player only, since OnEnabled
    /// compares the owner right then.
    /// </summary>
    public void SetPlayerType(PlayerType pt) => _playerType = pt;

    protected override void OnEnabled()
    {
        if (GameSequence.Exists && GameSequence.Instance.IsnotBattle)
            return;

        if (Se.Length > 0)
        {
            if (Audio.Se.SystemVolume <= 0)
                return;
            if (!SePlayerOnly || IsMine)
                StartRoutine(PlaySeRoutine());
        }

        if (Voice.Length > 0 && Audio.Voice.SystemVolume > 0 && (!VoicePlayerOnly || IsMine))
            StartRoutine(PlayVoiceRoutine());
    }

    protected override void OnDisabled()
    {
        if (IsDisableSeStop)
            _seAudioStatus?.Stop();
    }

    /// <summary>
    /// Without a game manager nobody counts as the owner, so sounds for one player stay silent.
    /// </summary>
    private bool IsMine => GameManager.Exists && GameManager.Instance.MyPlayerType == _playerType;

    private Vector2 Pan => GameCamera.Instance.GetPan(Transform.Position);

    private static bool IsPlaced => GameCamera.Exists && UnitAudio.Exists;

    private IEnumerator PlaySeRoutine()
    {
        yield return new TimedWait(SeWaitSec);
        // The place is read after the delay, so the sound comes from where the object is by then.
        _seAudioStatus = IsPlaced ? UnitAudio.PlaySe(Se, Pan) : Audio.Se.Play(Se);
    }

    private IEnumerator PlayVoiceRoutine()
    {
        yield return new TimedWait(VoiceWaitSec);
        if (IsPlaced)
            UnitAudio.PlayVoice(Voice, Pan);
        else
            Audio.Voice.Play(Voice);
    }
}
