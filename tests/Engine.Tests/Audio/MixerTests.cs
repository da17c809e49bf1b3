/*
 * Plays sheets of sine tones through a cue source and judges the mixer by the samples that come
 * out. Register saves a sheet to a file and loads it from there, Source.Play starts a cue, and
 * Listen pulls samples out of Mixer.Mix. Pulling also moves the sounds on, so the order and
 * lengths of the Listen calls are the clock of a test, and some calls only let time pass. Level
 * then tells how strongly a frequency is heard, and Bend shows a click as a jump in the curve.
 */
namespace Qel.Engine.Tests;

public class MixerTests : Hall
{
    /// <summary>Tone and packing bend the curve this much; the softest click does so ten times as much.</summary>
    private const float SmoothBend = 0.006f;

    [Fact]
    public void Sounds_end_by_themselves()
    {
        Register(new Cue("tone", Take(440, 0.5f)));
        var playback = Source.Play("tone");
        // Nothing has been mixed yet, so the sound still prepares; the first Listen sets it
        // playing.
        Assert.Equal(CueStatus.Preparing, playback.Status);

        Assert.Equal(0.5, Level(Listen(0.4).Left, 440), 0.03);
        Assert.Equal(CueStatus.Playing, playback.Status);
        // Time counts milliseconds: 0.4 s heard is 400, give or take 10.
        Assert.InRange(playback.Time, 390, 410);

        Listen(0.2);
        Assert.Equal(CueStatus.Ended, playback.Status);
        Assert.Equal(0, Level(Listen(0.1).Left, 440), 0.001);
    }

    [Fact]
    public void Frames_make_sounds_end_where_no_device_is_open()
    {
        Register(new Cue("tone", Take(440, 0.5f)));
        var playback = Source.Play("tone");
        // No Listen pulls samples here, so frames alone must carry the sound on: ten are shorter
        // than its 0.5 s, twenty are not.
        Step(10);
        Assert.Equal(CueStatus.Playing, playback.Status);
        Step(10);
        Assert.Equal(CueStatus.Ended, playback.Status);
    }

    [Fact]
    public void Loops_have_no_seam()
    {
        // The loop starts in the middle of a frame and holds whole periods.
        Register(new Cue("loop", Take(400, 0.5f, loopStart: 4000)));
        var playback = Source.Play("loop");
        // Three seconds of a wave that lasts 0.5 s cross the seam at least five times.
        var (left, _) = Listen(3);

        Assert.Equal(CueStatus.Playing, playback.Status);
        Assert.Equal(0.5, Level(left, 400), 0.01);
        Assert.InRange(Bend(left[400..]), 0, SmoothBend);
    }

    [Fact]
    public void Pausing_and_stopping_dont_click()
    {
        Register(new Cue("loop", Take(400, 0.5f, loopStart: 0)));
        var playback = Source.Play("loop");
        var heard = Listen(0.1).Left.ToList();
        playback.Pause();
        heard.AddRange(Listen(0.1).Left);
        // This silent stretch and the second below stay out of the collected samples. The curve is
        // glued where the sound should rest at zero, so a pause or resume without a fade would
        // show as a bend.
        Assert.Equal(0, Level(Listen(0.1).Left, 400), 0.001);
        var time = playback.Time;
        Listen(1);
        Assert.Equal((time, true, CueStatus.Playing), (playback.Time, playback.IsPaused, playback.Status));

        playback.Resume();
        heard.AddRange(Listen(0.2).Left);
        Source.Stop();
        // The status ends at once, while the samples pulled next still hold the fading rest of the
        // sound.
        Assert.Equal(CueStatus.Ended, playback.Status);
        heard.AddRange(Listen(0.2).Left);
        Assert.InRange(Bend([.. heard.Skip(400)]), 0, SmoothBend);
    }

    /// <summary>
    /// The squares of both sides add up to 0.5 at each angle, so the loudness stays even. The right
    /// side's share of it grows evenly from -30 to 30: at 12 it is (12 + 30) / 60 = 0.7, which
    /// gives 0.707 * √0.7 = 0.592 on the right and 0.707 * √0.3 = 0.387 on the left.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5, 0.5)]
    [InlineData(30, 0, 0.707)]
    [InlineData(-30, 0.707, 0)]
    [InlineData(12, 0.387, 0.592)]
    public void Angles_move_a_sound_between_the_loudspeakers(float angle, double left, double right)
    {
        Register(new Cue("tone", Take(440, 0.5f)));
        Source.PanAngle = angle;
        Source.Play("tone");
        var heard = Listen(0.4);
        Assert.Equal((left, right), (Level(heard.Left, 440), Level(heard.Right, 440)), Near);
    }

    [Fact]
    public void Volume_changes_what_is_playing()
    {
        Register(new Cue("loop", Take(400, 0.5f, loopStart: 0)));
        Source.Play("loop");
        Listen(0.1);
        Source.Volume = 0.2f;
        // Lets the change settle, so that only the new level of 0.5 * 0.2 = 0.1 is measured.
        Listen(0.1);
        Assert.Equal(0.1, Level(Listen(0.5).Left, 400), 0.005);
    }

    [Fact]
    public void Far_sounds_are_soft_and_dull()
    {
        Register(
            new Cue("low", Take(200, 0.5f, 0.2f, loopStart: 0)),
            new Cue("high", Take(4000, 0.5f, 0.2f, loopStart: 0)));
        // Both cues sound together and are told apart by frequency alone. Control 0 at 0.5 about
        // halves the low tone but nearly removes the high one, and at 1 the full level returns.
        CuePlayback[] playbacks = [Source.Play("low"), Source.Play("high")];
        foreach (var playback in playbacks)
            playback.SetControl(0, 0.5f);
        Listen(1);
        var heard = Listen(0.5).Left;
        Assert.InRange(Level(heard, 200), 0.05, 0.15);
        Assert.InRange(Level(heard, 4000), 0, 0.01);

        foreach (var playback in playbacks)
            playback.SetControl(0, 1);
        Listen(1);
        Assert.Equal(0.2, Level(Listen(0.5).Left, 4000), 0.01);
    }

    [Fact]
    public void Labels_choose_takes_and_else_none_comes_twice_running()
    {
        Register(
            new Cue("combo", Take(300, 0.1f, label: "1"), Take(600, 0.1f, label: "2")) { Selector = "hits" },
            new Cue("step", Take(300, 0.1f), Take(600, 0.1f)));
        Assert.Equal(300, Pitch("combo"));
        Source.SetSelectorLabel("hits", "2");
        Assert.Equal(600, Pitch("combo"));
        // With two takes and no repeat allowed the pitches must alternate. The tuple is evaluated
        // from left to right, so the plays happen in this order.
        Assert.Equal((300, 600, 300), (Pitch("step"), Pitch("step"), Pitch("step")));

        int Pitch(string cue)
        {
            // The 0.2 s heard outlast the 0.1 s take, so the next call doesn't hear its rest.
            Source.Play(cue);
            var heard = Listen(0.2).Left;
            return Level(heard, 300) > Level(heard, 600) ? 300 : 600;
        }
    }

    [Fact]
    public void One_more_than_may_sound_at_once_ends_the_oldest()
    {
        Register(new Cue("loop", Take(400, 0.5f, loopStart: 0)) { Polyphony = 2 });
        var playbacks = Enumerable.Range(0, 3).Select(_ =>
        {
            var playback = Source.Play("loop");
            Listen(0.05);
            return playback;
        });
        // The query is lazy, so ToArray must run all three plays before a status is read. Without
        // it the first status would be read before the third play ends that sound.
        Assert.Equal([CueStatus.Ended, CueStatus.Playing, CueStatus.Playing], playbacks.ToArray().Select(each => each.Status));
    }

    [Fact]
    public void Within_its_gap_a_cue_doesnt_start_again()
    {
        Register(new Cue("shot", Take(400, 0.5f)) { Gap = 0.07f });
        // The cue is asked for at 0, 0.05 and 0.1 s. The second comes within 0.07 s of the first
        // and is refused. The third plays, which shows that the gap runs from the last sound that
        // started and not from the refused one.
        CueStatus[] statuses = [Ask(0.05), Ask(0.05), Ask(0.05)];
        Assert.Equal([CueStatus.Playing, CueStatus.Ended, CueStatus.Playing], statuses);

        CueStatus Ask(double seconds)
        {
            var playback = Source.Play("shot");
            Listen(seconds);
            return playback.Status;
        }
    }

    [Fact]
    public void Everything_else_steps_back_while_a_voice_speaks()
    {
        Register(new Cue("music", Take(200, 1, 0.2f, loopStart: 0)), new Cue("voice", Take(1000, 1, 0.2f)));
        Source.Play("music");
        Listen(0.2);
        new CueSource { Kind = SoundKind.Voice }.Play("voice");
        // Gives the music time to sink. The voice lasts 1 s, so it still speaks through the 0.5 s
        // measured next.
        Listen(0.15);
        var during = Listen(0.5).Left;
        Assert.Equal((0.1, 0.2), (Level(during, 200), Level(during, 1000)), Near);
        Listen(1);
        Assert.Equal(0.2, Level(Listen(0.5).Left, 200), 0.01);
    }

    [Fact]
    public void An_unknown_cue_is_a_short_silence()
    {
        ExpectLog("Warning: No cue 'nothing' in the registered sheets.");
        // Play hands back a playback even without a cue; it is silent, still playing after 0.05 s
        // and ended by 0.25 s.
        var playback = Source.Play("nothing");
        Assert.Equal(0, Listen(0.05).Left.Max());
        Assert.Equal(CueStatus.Playing, playback.Status);
        Listen(0.2);
        Assert.Equal(CueStatus.Ended, playback.Status);
    }

    [Fact]
    public void A_removed_sheet_leaves_its_sounds_to_their_end()
    {
        var path = Register(new Cue("tone", Take(440, 0.5f)));
        // The sheet is now added twice, so the first Remove leaves it usable and the second takes
        // it away, here while its sound is playing.
        CueSheets.Add("tone", path);
        CueSheets.Remove("tone");
        var playback = Source.Play("tone");
        CueSheets.Remove("tone");
        Assert.Equal(0.5, Level(Listen(0.4).Left, 440), 0.03);
        Listen(0.2);
        Assert.Equal(CueStatus.Ended, playback.Status);

        ExpectLog("No cue 'tone'");
        Source.Play("tone");
        Assert.Equal(0, Level(Listen(0.1).Left, 440), 0.001);
    }

    [Fact]
    public void Cues_of_one_piece_take_over_in_time()
    {
        Register(
            new Cue("calm", Take(200, 1, loopStart: 0)) { Piece = "battle", Fade = 0.3f },
            new Cue("wild", Take(200, 1, loopStart: 0)) { Piece = "battle", Fade = 0.3f });
        Source.Play("calm");
        // The odd length puts the change off a whole period: 0.1734 s at 200 Hz are 34.68 periods.
        // If the second cue began at its own start, the two tones would be out of step and partly
        // cancel.
        Listen(0.1234);
        Source.Stop();
        Listen(0.05);
        Source.Play("wild");
        // Only where both swing together do they add up to the level of one.
        Listen(0.02);
        Assert.InRange(Level(Listen(0.2).Left, 200), 0.4, 0.5);
        Assert.Equal(0.5, Level(Listen(0.5).Left, 200), 0.02);
    }

    [Fact]
    public void Many_loud_sounds_dont_overflow()
    {
        Register(new Cue("blast", Take(100, 1, 0.9f)) { Polyphony = 50 });
        for (var i = 0; i < 30; i++)
            Source.Play("blast");
        var heard = Listen(0.9).Left;
        // Thirty sounds of 0.9 would add up to 27. The peak must stay within 1 but still reach
        // 0.8, so turning everything far down would fail as well.
        Assert.InRange(heard.Max(), 0.8f, 1);
        Assert.InRange(heard.Min(), -1, -0.8f);
    }

    [Theory]
    [InlineData(0, 0)] // an empty file
    [InlineData(0.01, 0)] // cut off in the index
    [InlineData(0.9, 0)] // cut off in the sound
    [InlineData(1, 1)] // another kind of file
    public void Damaged_sheets_are_refused(double kept, byte first)
    {
        var path = Register(new Cue("tone", Take(440, 0.5f)));
        CueSheets.Remove("tone");
        var bytes = File.ReadAllBytes(path);
        // Done before the cut, while there surely is a first byte; with nothing kept the file ends
        // up empty.
        bytes[0] += first;
        File.WriteAllBytes(path, bytes[..(int)(bytes.Length * kept)]);
        ExpectLog("Error: No cue sheet 'tone'");
        Assert.Null(CueSheets.Add("tone", path));
    }

    [Fact]
    public void Mixing_allocates_nothing()
    {
        Register(new Cue("loop", Take(400, 0.5f, loopStart: 0)) { Polyphony = 40 });
        for (var i = 0; i < 40; i++)
            Source.Play("loop").SetControl(0, i % 2);
        var mix = new float[9600];
        // One mix runs unmeasured, so that what is set up only once doesn't count. The sounds
        // differ in control 0, half at 0 and half at 1.
        Mixer.Mix(mix);
        Assert.Equal(0, BytesOf(() => Mixer.Mix(mix)));
    }

    /// <summary>
    /// Compares both sides at once, since a pair has no tolerance of its own in Assert.Equal.
    /// </summary>
    private static bool Near((double Left, double Right) a, (double Left, double Right) b) =>
        Math.Abs(a.Left - b.Left) < 0.02 && Math.Abs(a.Right - b.Right) < 0.02;
}
