using Qel.Client.App;
using Qel.Shared.Constants.Common;

namespace Qel.Game;

/// <summary>Words that only the gallery says, in the player's language.</summary>
internal static class Sample
{
    public static string Of(string japanese, string english) => GameSetting.Lang == LanguageType.Japanese ? japanese : english;
}
