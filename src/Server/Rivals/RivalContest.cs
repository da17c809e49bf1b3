/*
 * Pairs the members of one arena with each other, and after four seconds of waiting also with a
 * computer from the member's own group. RivalDay supplies the map and the mode, and says whether
 * decks are drafted. On such a day people bring the draft saved with their membership, while
 * computers get one picked on the spot.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Battles among rivals, by the rules of a day. They meet in their arena.</summary>
internal sealed class RivalContest(GameServer server, RivalMember member, RivalDay day, LanguageType language) : Contest(server)
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(4);

    public override BattleType Type => BattleType.Rival;

    /// <summary>
    /// Somebody who isn't a member this season is found as null, which equals no arena, so he
    /// doesn't suit.
    /// </summary>
    public override bool Suits(Player player, TimeSpan waited, UserData other) =>
        Server.Rivals.Find(member.SeasonId, other.DisplayData!.UserId)?.ArenaId == member.ArenaId;

    /// <summary>One of the own group.</summary>
    public override Combatant? CallComputer(Player player, TimeSpan waited, Random dice)
    {
        if (waited < _patience)
            return null;

        // Computers only fill the places that people leave, so a full group has none to call.
        var rivals = new RivalGroup(Server, member.SeasonId, member.ArenaId, member.GroupId).Computers;
        return rivals.Length == 0 ? null : Server.Computers.Enter(
            rivals[dice.Next(rivals.Length)], player.User.DisplayData!.LeagueId,
            language, dice, day.IsDrafted ? day.Drafting.Finish() : null);
    }

    public override Combatant Enter(UserData user, PlayerState state, int deckPage, Random dice)
    {
        // The draft is read afresh from the store; if it is missing or incomplete, the player
        // enters with the deck of his page instead.
        var draft = day.IsDrafted ? Server.Rivals.Find(member.SeasonId, user.DisplayData!.UserId)?.Draft : null;
        return draft is { IsChoiceComplete: true, ChoicedDeckData: { } deck }
            ? Combatant.Of(Season, user, state, deck, dice)
            : base.Enter(user, state, deckPage, dice);
    }

    public override Ground ChooseGround(Combatant home, Combatant visitor, Random dice) =>
        new((short)day.Rule.MapId, day.Rule.ModeRuleId, member.ArenaId);
}
