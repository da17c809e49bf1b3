using Qel.Shared.Constants.Common;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Players as others see them, with the deck that they fight with.</summary>
internal sealed class Profiles(GameServer server)
{
    /// <summary>Null for nobody. Computers tell their names in the language of who asks.</summary>
    public DisplayData? Find(long userId, LanguageType language)
    {
        if (server.FindProfile(userId, language) is not { } profile)
            return null;

        profile.DeckData = server.Computers.DeckOf(userId) ?? server.Players.Load(userId).User.Deckes?.FirstOrDefault();
        return profile;
    }
}
