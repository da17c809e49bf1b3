/*
 * Crafts cards into items and experience and opens ink pots, leaving the work to the player's
 * Crafter; without one he gets the code for players without a team.
 */
using Qel.Shared.Protocol;

namespace Qel.Server.Commands;

/// <summary>The craft machine of a team and its pots.</summary>
internal static class CraftCommands
{
    public static ProtocolCmdAppTeamCreateCraftCardResponse Craft(Player player, ProtocolCmdAppTeamCreateCraftCardRequest request)
    {
        var cards = request.CardIds ?? [];
        if (Crafter.Find(player) is not { } crafter)
            return new() { ResCode = TeamRules.WithoutTeam(player) };
        if (crafter.Check(cards) is not 0 and var code)
            return new() { ResCode = code };

        // Read before crafting, which may raise it: 4 here and 5 afterwards is reported as a
        // level-up.
        var level = player.Profile.Level;
        var (items, exp) = crafter.Craft(cards);
        return new() { EarnedItems = items, EarnedExp = exp, IsPlayerLevelUp = player.Profile.Level > level };
    }

    public static ProtocolCmdAppTeamInkPotOpenResponse OpenPot(Player player, ProtocolCmdAppTeamInkPotOpenRequest request)
    {
        if (Crafter.Find(player) is not { } crafter)
            return new() { ResCode = TeamRules.WithoutTeam(player) };

        // Null means success here and a code means refusal. NextPot is read after the opening, so
        // the client gets the pot that follows.
        return crafter.OpenPot(out var got) is { } code
            ? new() { ResCode = (int)code } : new() { RewardItems = got, NextInkpotData = CraftMachine.Describe(crafter.NextPot) };
    }
}
