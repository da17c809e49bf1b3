/*
 * Checks sound effects, music and voices, and the components, animations and timelines that play
 * them. The class is the asset source itself: Load builds silent cue sheets on request and notes
 * each audio path in _read. Many tests therefore take a path in _read as the sign that a sound was
 * asked for, and its absence as the sign that it was not. Sheets load over some steps, so a test
 * plays first, steps on, and then looks at the status.
 */
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests;

public class AudioTests : World, IAssetSource
{
    private readonly List<string> _read = [];

    public AudioTests()
    {
        Assets.Clear();
        Assets.Add(this);
        Place(new AssetManager()).LoadSelectors.Add(new CueLoadSelector());
        Audio.Initialize();
        // The players are static and outlive a test, so sheets and sounds of a former one have to
        // go first.
        foreach (var player in new AudioPlayer[] { Audio.Se, Audio.Bgm, Audio.Voice })
            player.Clear();
    }

    /// <summary>Every sheet holds a second of silence under its own name and under those of some voices.</summary>
    public object? Load(string path)
    {
        // Pictures that a former test still waited for come here, too.
        if (!path.StartsWith("Audio/", StringComparison.Ordinal))
            return null;

        _read.Add(path);
        var name = Path.GetFileNameWithoutExtension(path);
        // As many samples as the rate, for two channels, make one second.
        var silence = new Take(Wave.Pack(new float[Wave.Rate], new float[Wave.Rate]));
        var sheet = new CueSheet(name, new(name, silence), new(name + "_summon", silence), new(name + "_win", silence));
        // Music is split in two: the index in the .acb and the sound in the .awb. Other sheets
        // hold everything in one file.
        return path.EndsWith(".awb", StringComparison.Ordinal) ? sheet.SaveWaves()
            : path.Contains("Bgm", StringComparison.Ordinal) ? sheet.SaveIndex()
            : sheet.Save();
    }

    [Fact]
    public void A_sheet_is_loaded_when_first_played_and_music_does_not_start_twice()
    {
        var tap = Audio.Se.Play(Audio.SeConstants.se_tap);
        Assert.Equal((false, PlayStatus.Prep), (tap.IsValid, tap.Status));
        Step(3);
        Assert.Equal((true, PlayStatus.Playing), (tap.IsValid, tap.Status));
        Audio.Se.Play(Audio.SeConstants.se_tap);
        // Played twice, but read once.
        Assert.Single(_read, "Audio/Se/se_tap.acb");

        var home = Audio.Bgm.Play(Audio.BgmConstants.bgm_home);
        Step(3);
        // Asking for the music that is playing already gives back the same playback.
        Assert.Same(home, Audio.Bgm.Play(Audio.BgmConstants.bgm_home));
        var title = Audio.Bgm.CrossFade(Audio.BgmConstants.bgm_title, 0.2f);
        Step(4);
        // Four steps are within the fade of 0.2 s, so both pieces sound; after six more the old
        // one is gone.
        Assert.Equal((PlayStatus.Playing, PlayStatus.Playing), (home.Status, title.Status));
        Step(6);
        Assert.Equal((PlayStatus.Removed, PlayStatus.Playing), (home.Status, title.Status));
    }

    [Fact]
    public void Before_the_start_nothing_is_heard_and_music_can_be_asked_for_again_after_it()
    {
        var music = new BgmPlayer(new CuePlayer());
        Assert.False(music.Play("bgm_home").IsValid);
        music.Stop();
        music.CrossFade("bgm_home");
        music.Initialize("Music", "Audio/Bgm");
        // The calls before Initialize must leave no trace. If the player still took "bgm_home" for
        // its current music, this would start nothing.
        var home = music.Play("bgm_home");
        Step(3);
        Assert.Equal(PlayStatus.Playing, home.Status);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Music_that_was_fading_out_is_not_left_behind(bool isFadedAgain)
    {
        var home = Audio.Bgm.Play(Audio.BgmConstants.bgm_home);
        Step(3);
        Audio.Bgm.CrossFade(Audio.BgmConstants.bgm_title, 10);
        Step(5);
        if (isFadedAgain)
            Audio.Bgm.CrossFade(Audio.BgmConstants.bgm_matching, 10);
        else
            Audio.Bgm.Play(Audio.BgmConstants.bgm_matching);
        Step(3);
        // The fade of 10 s is far from over, so it is the third piece that has to remove the
        // first, whether it fades in or simply starts.
        Assert.Equal(PlayStatus.Removed, home.Status);
    }

    [Theory]
    [InlineData(true, new[] { "Audio/Se/se_tap.acb" })]
    [InlineData(false, new string[0])]
    public void An_animation_plays_its_sounds_unless_it_is_muted(bool isEnabled, string[] read)
    {
        // The event carries the number of the sound in Int and comes at 0.1 s, which the eight
        // steps below have to pass.
        var clip = Motions.Still with { Length = 1, Events = [new ClipEvent(0.1f, "PlaySe") { Int = (int)Audio.SeConstants.se_tap }] };
        Place(new Panel { With = [new ClipPlayer { Clips = [clip] }, new PlayAudioInAnimation { Enable = isEnabled }] });
        Step(8);
        Assert.Equal(read, _read);
    }

    [Fact]
    public void A_timeline_plays_a_cue_and_takes_an_object_away_when_it_comes_there()
    {
        var doomed = Place(new Panel()).SceneObject;
        Place(new TimelinePlayer
        {
            Timeline = new()
            {
                Tracks =
                [
                    new QelAudioTrack
                    {
                        Clips = [new QelAudioClip { FilePath = nameof(Audio.SeConstants.se_tap), Start = 0.5, Duration = 0.3 }],
                    },
                    new DestroyPlayableTrack
                    {
                        Clips = [new DestroyPlayableObjectAsset { SceneObject = doomed, Start = 0.5, Duration = 0.3 }],
                    },
                ],
            },
        });
        Step(10);
        // Ten steps must end before 0.5 s and twenty after it, so these counts hang on the length
        // of a step.
        Assert.Equal((0, true), (_read.Count, doomed.IsAlive()));
        Step(10);
        Assert.Equal((1, false), (_read.Count(path => path == "Audio/Se/se_tap.acb"), doomed.IsAlive()));
    }

    [Fact]
    public void Stopping_gives_up_what_waits_for_its_sheet()
    {
        var given = Audio.Voice.Play(Audio.VoiceConstants.voice_btl_start);
        Audio.Voice.Stop();
        Step(5);
        Assert.False(given.IsValid);
    }

    [Fact]
    public void A_sound_stopped_before_it_has_loaded_is_never_heard()
    {
        var (stopped, held) = (Audio.Se.Play(Audio.SeConstants.se_count_exp), Audio.Se.Play(Audio.SeConstants.se_tap));
        stopped.Stop();
        held.Pause();
        Step(5);
        // Stopping and pausing are remembered while the sheet loads: the one is removed, the other
        // is still held when it could start.
        Assert.Equal((PlayStatus.Removed, true), (stopped.Status, held.IsPaused));
        held.Resume();
        Assert.False(held.IsPaused);
    }

    [Fact]
    public void Animations_play_sounds_at_their_moments()
    {
        var states = new AnimatorStates
        {
            Start = "hop",
            ["hop"] = Motions.Still with { Length = 1 },
            Scripts = [new("hop", () => new AudioSyncAnimationState(
                new(AudioSyncAnimationState.Type.Se, "se_tap", 0.5f), new(AudioSyncAnimationState.Type.Voice, "voice_alice_summon", 0)))],
        };
        Place(new Panel { With = [new Animator { States = states }] });
        Step(8);
        Assert.Equal(["Audio/Voice/voice_alice.acb"], _read);
        Step(12);
        Assert.Equal("Audio/Se/se_tap.acb", _read[^1]);
    }

    [Fact]
    public void Effects_are_heard_after_their_wait_and_end_with_their_object()
    {
        var effect = new SoundAutoPlay
        {
            Se = "se_tap", SeWaitSec = 0.2f, IsDisableSeStop = true, Voice = "voice_alice_hit", VoicePlayerOnly = true,
        };
        Place(new Panel { With = [effect] });
        Place(new Panel
        {
            With = [new AutoPlayAudioSe { SeName = "se_cancel" }, new AutoPlayAudioVoice { VoiceName = "voice_robin_win" }],
        });
        Step(4);
        // The two components without a wait have played by now, while the effect still waits out
        // its 0.2 s.
        Assert.Equal(["Audio/Se/se_cancel.acb", "Audio/Voice/voice_robin.acb"], _read);
        Step(8);
        Assert.Equal("Audio/Se/se_tap.acb", _read[^1]); // and not the voice, as nobody plays here
        effect.SceneObject.SetActive(false);

        var stopped = Audio.Se.Play(Audio.SeConstants.se_fix_01);
        effect.SceneObject.SetActive(true);
        effect.StartRoutine(AudioStopper.StopRoutine(stopped));
        Step(6);
        // IsValid shows that the sheet did arrive, so the routine ended a sound that had been
        // loaded.
        Assert.Equal((true, PlayStatus.Removed), (stopped.IsValid, stopped.Status));
    }
}
