/*
 * Picks the battle music for each stage of a fight and keeps the status of the latest track in
 * _bgmAudioStatus, through which its loudness is set. The constructors take the three names from
 * different kinds of stadium record, with an empty name for a missing one. The tutorial index can
 * override the stadium's choice.
 */
namespace Qel.Client.App;

/// <summary>The music of a stadium, which changes as the battle heats up.</summary>
public sealed class FieldSound(string? battleBgm, string? battleBgmFirstBreak, string? battleBgmMpUp)
{
    /// <summary>The control that turns the music down.</summary>
    private const uint LoudnessControl = 0;
    private const float Quiet = 0.5f;

    private IAudioStatus? _bgmAudioStatus;

    public FieldSound(MstStadiumRecord stadium)
        : this(stadium.BattleBgm, stadium.BattleBgmFirstBreak, stadium.BattleBgmMpUp) { }

    public FieldSound(MstRivalStadiumRecord stadium)
        : this(stadium.BattleBgm, stadium.BattleBgmFirstBreak, stadium.BattleBgmMpUp) { }

    public FieldSound(MstSubjugationStadiumRecord stadium)
        : this(stadium.BattleBgm, stadium.BattleBgmFirstBreak, stadium.BattleBgmMpUp) { }

    public string BattleBgm { get; } = battleBgm ?? "";

    public string BattleBgmFirstBreak { get; } = battleBgmFirstBreak ?? "";

    public string BattleBgmMpUp { get; } = battleBgmMpUp ?? "";

    private static MstBtltutInitparamEnum Tutorial => ServerMediator.Current.TutorialIndex;

    public void PlayBattleBgm() => Play(BattleBgm);

    public void PlayBattleBgmFirstBreak() => Play(BattleBgmFirstBreak);

    public void PlayBattleBgmMpUp() => Play(
        Tutorial == MstBtltutInitparamEnum.STEP1_BATTLE ? nameof(Audio.BgmConstants.bgm_btl_league_d_03_tutorial) : BattleBgmMpUp);

    public void PlayBattleBgmOverTime()
    {
        // Overtime doesn't go through Play, so its track is used in the tutorial battles too.
        SetLoudness(1);
        _bgmAudioStatus = Audio.Bgm.Play(Audio.BgmConstants.bgm_btl_overtime);
    }

    /// <summary>The music goes on, only softer.</summary>
    public void PlaySilentBgm() => SetLoudness(Quiet);

    /// <summary>
    /// Undoes PlaySilentBgm on the current track but doesn't stop it.
    /// </summary>
    public void Destroy() => SetLoudness(1);

    private void Play(string name)
    {
        // Resets the old track's status before it is replaced below; afterwards it could no longer
        // be reached from here.
        SetLoudness(1);
        // In the STEP0 battle the given name is ignored, whichever stage asks.
        _bgmAudioStatus = Tutorial == MstBtltutInitparamEnum.STEP0_BATTLE
            ? Audio.Bgm.Play(Audio.BgmConstants.bgm_btl_tutorial)
            : Audio.Bgm.Play(name);
    }

    /// <summary>
    /// Does nothing until a first track has been started, and such a call isn't remembered for
    /// later.
    /// </summary>
    private void SetLoudness(float value) => _bgmAudioStatus?.SetControl(LoudnessControl, value);
}
