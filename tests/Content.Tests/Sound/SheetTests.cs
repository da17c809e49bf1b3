/*
 * Makes sounds through the recipes of SoundSheets, reads them back as cue sheets and measures
 * their waves. RecipeOf finds a recipe by its pattern, Make runs it for one name, and Load turns
 * the bytes into a CueSheet. FaultOf judges single effects, Seam the place where music loops.
 */
using System.Collections.Concurrent;
using Qel.Content.Kit;
using Qel.Content.Sound;
using Qel.Engine;

namespace Qel.Content.Tests.Sound;

public class SheetTests
{
    [Fact]
    public void Every_name_has_a_sound()
    {
        // Collects the missing names of all groups first, so that one run shows them all.
        var missing = new List<string>();
        missing.AddRange(CueNames.Music.Except(RecipeOf("Audio/Bgm/*.awb").Values));
        missing.AddRange(CueNames.Music.Except(RecipeOf("Audio/Bgm/*.acb").Values));
        missing.AddRange(CueNames.Effects.Except(RecipeOf("Audio/Se/*.acb").Values));
        missing.AddRange(CueNames.Announcements.Except(Load("Audio/Voice/*.acb", "voice_announce").Cues.Select(cue => cue.Name)));
        Assert.True(missing.Count == 0, string.Join(' ', missing));
    }

    [Fact]
    public void Effects_start_at_once_end_softly_and_keep_their_level()
    {
        // Filled from several threads at once, and reported together at the end.
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(RecipeOf("Audio/Se/*.acb").Values, name =>
        {
            foreach (var take in Load("Audio/Se/*.acb", name).Cues[0].Takes)
            {
                if (FaultOf(take.Wave) is { } fault)
                    faults.Add($"{name}: {fault}");
            }
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults));
    }

    [Fact]
    public void Stars_call_their_own_side_and_the_enemy_differently()
    {
        var sheet = Load("Audio/Voice/*.acb", "voice_stargazercat");
        Assert.Equal(
            ["draw_attack", "draw_attack_enemy", "levelup", "summon", "summon_enemy"],
            sheet.Cues.Select(cue => cue.Name["voice_stargazercat_".Length..]).Order());
        // Different lengths show that the two cues don't share one recording.
        Assert.NotEqual(sheet.Cues[0].Takes[0].Wave.Length, sheet.Cues[1].Takes[0].Wave.Length);
        Assert.Null(RecipeOf("Audio/Voice/*.acb").Make("voice_nobody"));
    }

    [Fact]
    public void What_nobody_has_made_is_logged_and_can_be_heard()
    {
        var lines = new List<string>();
        void Keep(LogLevel level, string line) => lines.Add(line);
        // The log is static, so the handler is taken off again after loading. Other lines may
        // arrive meanwhile, which is why the test only asks whether its own is among them.
        Log.Written += Keep;
        var sheet = Load("Audio/Se/*.acb", "se_unheard_of");
        Log.Written -= Keep;
        Assert.Contains("There is no sound 'se_unheard_of'.", lines);
        Assert.True(sheet.Cues[0].Takes[0].Wave.Length > Wave.Rate / 4);
    }

    /// <summary>The layers of a battle have the same bars, and their loops close without a jump.</summary>
    [Fact]
    public void Music_loops_without_a_seam()
    {
        // AsOrdered keeps the first layer first, though both are made in parallel.
        var layers = Enumerable.Range(1, 2).AsParallel().AsOrdered()
            .Select(layer => $"bgm_btl_league_a_0{layer}")
            .Select(name => CueSheet.Read(name, Make("Audio/Bgm/*.acb", name), Make("Audio/Bgm/*.awb", name)).Cues[0])
            .ToArray();
        var waves = layers.Select(cue => cue.Takes[0].Wave).ToArray();
        Assert.Equal((waves[0].Length, waves[0].LoopStart), (waves[1].Length, waves[1].LoopStart));
        Assert.Equal(layers[0].Piece, layers[1].Piece);
        Assert.All(waves, wave => Assert.InRange(Seam(wave), 0, 5));
    }

    private static Recipe RecipeOf(string pattern) => SoundSheets.All.Single(recipe => recipe.Pattern == pattern);

    private static byte[] Make(string pattern, string name) => (byte[])RecipeOf(pattern).Make(name)!;

    private static CueSheet Load(string pattern, string name) => CueSheet.Read(name, Make(pattern, name));

    /// <summary>
    /// Gives the first fault found, or null if there is none.
    /// </summary>
    private static string? FaultOf(Wave wave)
    {
        var (left, right) = wave.Unpack();
        var peak = Math.Max(left.Max(MathF.Abs), right.Max(MathF.Abs));
        var start = Array.FindIndex(left, sample => MathF.Abs(sample) > peak / 50);
        var loudness = Loudness.Loudest(new Tape(left, right));
        if (peak > 1)
            return $"peak {peak}";
        // A 25th of a second, 40 ms, is the longest silence allowed before the left side passes a
        // fiftieth of the peak.
        if (start > Wave.Rate / 25)
            return $"starts after {start} samples";
        if (loudness is < -28 or > -9)
            return $"{loudness} LUFS";
        // A negative LoopStart means that the wave doesn't loop. Only then does it have an end
        // that must have died away.
        return wave.LoopStart < 0 && MathF.Abs(left[^1]) > 0.01f ? "is cut off" : null;
    }

    /// <summary>The bend of the curve where the loop closes, against the usual one. A click is ten or more.</summary>
    private static double Seam(Wave wave)
    {
        const int around = 8000;
        var (left, _) = wave.Unpack();
        // The last 8000 samples followed by the 8000 from the loop start, just as they are heard
        // when the loop closes.
        float[] joint = [.. left[^around..], .. left[wave.LoopStart..(wave.LoopStart + around)]];
        // The bend at a sample is its distance from a straight line through its neighbours: 1, 2,
        // 3 gives 0, while 1, 2, 0 gives 3.
        var bends = Enumerable.Range(1, joint.Length - 2)
            .Select(i => (double)MathF.Abs(joint[i - 1] - 2 * joint[i] + joint[i + 1])).ToArray();
        // The first bend belongs to sample 1, so these two are centred on samples 7999 and 8000,
        // the last before the joint and the first after it. Dividing by the root mean square makes
        // the result independent of loudness.
        return Math.Max(bends[around - 2], bends[around - 1]) / Math.Sqrt(bends.Average(bend => bend * bend));
    }
}
