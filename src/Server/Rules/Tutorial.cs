using Qel.Shared.Constants.Common;
using Qel.Shared.User;

namespace Qel.Server;

internal static class Tutorial
{
    /// <summary>What the result of the first battle shows, however it ends.</summary>
    private const int BattlePoints = 5;

    public static void PayBattle(DisplayData profile)
    {
        profile.Point += BattlePoints;
        profile.MaxPoint = Math.Max(profile.MaxPoint, profile.Point);
    }

    /// <summary>Gives the start gifts.</summary>
    public static List<ItemModel> Finish(GameServer server, UserData user, PlayerState state)
    {
        state.Tutorial = TutorialStep.Complete;
        return [.. server.Options.StartGifts.Select(gift => Items.Give(user, gift.Key, gift.Value, EnumAddType.TutorialComplete))];
    }

    /// <summary>Takes him to its end, if he isn't there, and beyond the lessons.</summary>
    public static void Spare(Player player)
    {
        if (player.State.Tutorial != TutorialStep.Complete)
            Finish(player.Server, player.User, player.State);
        player.State.TakesLessons = false;
    }
}
