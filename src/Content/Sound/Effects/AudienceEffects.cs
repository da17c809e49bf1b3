/*
 * Builds the cheers, groans and clapping of the stands as lists of layers, keyed by effect name.
 * Crowd gives each person a voice, a call, a start time and a side, while Applause scatters single
 * claps. Both are iterators, run to their end when the table is set up. Their scatter is therefore
 * fixed from then on, and the seed given to Effect.Make reaches only what the layers do with it
 * themselves.
 */
namespace Qel.Content.Sound;

/// <summary>The people in the stands.</summary>
internal static class AudienceEffects
{
    /// <summary>
    /// EffectBook merges this table with the others, and a key that stands in two tables makes that
    /// merge throw.
    /// </summary>
    public static Dictionary<string, Effect> All { get; } = new()
    {
        ["se_wtv_ale"] = new(-16, 0.35f,
        [
            .. Crowd(14, 0.4f, "ee5-\\", "yaa5-", "hei5-/"), new Notes("whistle", "d'g'3", 0.05f, -3) { Step = 0.08f },
            new Notes("clap", "CzCC", 0.1f, -6) { Step = 0.12f },
        ]),
        ["se_crowd_01"] = new(-16, 0.5f, [.. Crowd(34, 0.7f, "yea5--\\", "wuu3--/", "hei5-\\", "yaa4--"), .. Applause(1.8f, 46)]),
        ["se_crowd_02"] = new(-15, 0.5f, [.. Crowd(36, 1, "waa5--", "yea5--\\", "hoo4--/"), .. Applause(2.6f, 70)]),
        ["se_crowd_03"] = new(-17, 0.5f, [.. Crowd(26, 0.25f, "oou4--\\", "aaa3--\\", "nou3--\\")]),
        ["se_crowd_04"] = new(-17, 0.5f, [.. Crowd(28, 0.5f, "hoo3-/", "haa4-\\", "hou5-\\"), .. Applause(0.9f, 16)]),
    };

    /// <summary>Many people, each with a voice and a seat of their own.</summary>
    private static IEnumerable<Layer> Crowd(int people, float seconds, params string[] calls)
    {
        // The head count is the seed, so a crowd of 34 draws the same people at each start. Five
        // draws belong to each person, and one more or one fewer shifts everyone after.
        var noise = new Noise(people);
        for (var i = 0; i < people; i++)
        {
            // Steps in octaves, as the ear does: a draw of -1 gives about 114 Hz, 0 about 212 and
            // 1 about 396.
            var hertz = 150 * MathF.Pow(2, 0.9f * noise.Next() + 0.5f);
            var person = new Speaker(hertz, 1.1f + 0.15f * noise.Next(), 0.5f + 0.12f * noise.Next()) { Breath = 0.25f, Growl = 0.15f };
            // Abs folds early starts back, since a negative draw would put the call before the
            // effect begins.
            var at = seconds * MathF.Abs(noise.Next());
            // Calls go round in turn: 14 people with three calls make 5, 5 and 4 voices. With no
            // calls the remainder would divide by zero.
            yield return new Speech(person, calls[i % calls.Length], at, -3) { Side = 0.8f * noise.Next() };
        }
    }

    private static IEnumerable<Layer> Applause(float seconds, int claps)
    {
        var noise = new Noise(claps);
        for (var i = 0; i < claps; i++)
        {
            // The first 0.1 seconds stay free of claps, so the voices can lead.
            var at = 0.1f + seconds * MathF.Abs(noise.Next());
            yield return new Notes("clap", "C", at, -6) { Force = 0.7f, Side = 0.8f * noise.Next() };
        }
    }
}
