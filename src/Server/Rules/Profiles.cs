using Qel.Shared.Constants.Common;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Players as others see them, with the deck that they fight with.</summary>
internal sealed class Profiles(GameServer server)
{
    /// <summary>Null for nobody. Computers tell their names in the language of who asks.</summary>
    public DisplayData? Find(long userId, LanguageType language)
    {
        if (server.Computers.Find(userId, language) is { } computer)
        {
            computer.DeckData = server.Computers.DeckOf(userId);
            return computer;
        }

        if (!server.Players.Has(userId))
            return null;

        var user = server.Players.Load(userId).User;
        var profile = user.DisplayData!; // every player has one
        profile.DeckData = user.Deckes?.FirstOrDefault();
        return profile;
    }
}
