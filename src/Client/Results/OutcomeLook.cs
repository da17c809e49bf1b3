using static Qel.Client.App.Audio;

namespace Qel.Client.App;

/// <summary>How a win, a loss and a draw differ on the result screen.</summary>
/// <param name="Word">Stands over everything, letter by letter.</param>
/// <param name="Ink">The word's colour.</param>
/// <param name="Sky">What the field sinks into.</param>
/// <param name="Light">Strength of the rays.</param>
/// <param name="Entrance">How the one who did most comes.</param>
/// <param name="Sound">Under the word.</param>
/// <param name="Voice">Calls it.</param>
internal sealed record OutcomeLook(string Word, Color Ink, Color Sky, float Light, Clip Entrance, SeConstants Sound, VoiceConstants Voice)
{
    public static OutcomeLook Win { get; } = new(
        "しょうり！", Inks.Gold, Inks.Sky, 0.3f, Motions.Drop(420, 0.55f), SeConstants.se_result_01, VoiceConstants.voice_result_win)
    {
        IsFeast = true,
    };

    /// <summary>Nobody is scolded: next time it will go better.</summary>
    public static OutcomeLook Lose { get; } = new(
        "またこんど！", Color.White, Color.Rgb(0x8B78D8), 0.12f, Motions.Pop(0.4f), SeConstants.se_result_02, VoiceConstants.voice_result_lose);

    public static OutcomeLook Draw { get; } = new(
        "ひきわけ！", Inks.Milk, Color.Rgb(0x5FC9B0), 0.2f, Motions.Pop(0.4f), SeConstants.se_result_02, VoiceConstants.voice_result_draw);

    /// <summary>With confetti.</summary>
    public bool IsFeast { get; init; }
}
