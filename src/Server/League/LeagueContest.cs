/*
 * Finds opponents by the player's points and sets the terms of the battle. Suits and CallComputer
 * both start from Find, which gives the ordered point groups and the player's place among them;
 * the waiting time then decides how far to look and when a computer steps in. Enter caps the
 * levels of a side before a helper joins it.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Battles for points. Who has about as many is looked for first, and farther away with time.</summary>
internal sealed class LeagueContest(GameServer server) : Contest(server)
{
    public override BattleType Type => BattleType.Masters;

    public override bool Suits(Player player, TimeSpan waited, UserData other)
    {
        // Only this player's group and waiting time count here, not those of the other.
        var (groups, place) = Find(player);
        var group = groups[place];
        // At first just the own group fits. Later, from place 3 with 1 down and 2 up, groups 2 to
        // 5 do, cut off at both ends of the list.
        var (down, up) = waited.TotalSeconds < group.ExtensionPtGroupSec ? (0, 0) : (group.ExtensionDown, group.ExtensionUp);
        var points = other.DisplayData!.Point;
        return points >= groups[Math.Max(place - down, 0)].ThresholdMin
            && points <= groups[Math.Min(place + up, groups.Length - 1)].ThresholdMax;
    }

    public override Combatant? CallComputer(Player player, TimeSpan waited, Random dice)
    {
        var (groups, place) = Find(player);
        // After enough losses in a row a computer comes without any wait, and it is the easiest,
        // even if it was the last opponent.
        var isDiscouraged = player.State.LossesInRow >= groups[place].ComMatchLoseStreakCnt;
        if (waited.TotalSeconds < groups[place].ComWaitSec && !isDiscouraged)
            return null;

        var computers = Server.Computers.RivalsOf(
            player.User.DisplayData!, Server.SupportCalls.FindOf(player.User.DisplayData!.UserId)?.Helper);
        var others = isDiscouraged ? computers[..1] : WithoutLast(computers, player);
        return Server.Computers.Enter(others[dice.Next(others.Length)], player.Language, dice);
    }

    /// <summary>Whoever has called for help doesn't come alone.</summary>
    public override Combatant Enter(UserData user, PlayerState state, int deckPage, Random dice) =>
        Server.SupportCalls.Help(Limit(base.Enter(user, state, deckPage, dice)));

    public override Ground ChooseGround(Combatant home, Combatant visitor, Random dice)
    {
        // Season is made anew at each access, so one is kept for both the map and the rule.
        var season = Season;
        // The weaker side decides on the map: 300 against 900 points counts as 300.
        return new(season.ChooseMap(Math.Min(home.Profile.Point, visitor.Profile.Point), dice), season.ModeRuleId);
    }

    /// <summary>Levels above the limit of the player's league don't count in it.</summary>
    private Combatant Limit(Combatant side)
    {
        var limit = Season.LevelLimitIn(side.Profile.LeagueId);
        var profile = Records.Unpack<DisplayData>(Records.Pack(side.Profile))!; // the player's own stays as it is
        profile.Level = Math.Min(profile.Level, limit);
        var tower = side.Deck.Tower!;
        // New cards and a new tower are made, so the stored deck keeps its levels. With a limit of
        // 9, level 12 becomes 9 and 7 stays.
        return side with
        {
            Profile = profile,
            Deck = new()
            {
                Cards = [.. side.Deck.Cards!.Select(card => new CardData { CardId = card.CardId, Level = Math.Min(card.Level, limit) })],
                Tower = new() { TowerId = tower.TowerId, Level = Math.Min(tower.Level, limit) },
            },
        };
    }

    /// <summary>Nobody comes twice in a row, if there is anybody else.</summary>
    private MstTrainingComRecord[] WithoutLast(MstTrainingComRecord[] computers, Player player)
    {
        // Without a stored battle nobody is left out.
        var last = Server.StoredBattles.ListOf(player.Profile.UserId).FirstOrDefault()?.UserIds ?? [];
        return computers.Where(computer => !last.Contains(ComputerPlayers.IdOf(computer))).ToArray() is [_, ..] others ? others : computers;
    }

    private (MstLeagueMatchGroupPtRecord[] Groups, int Place) Find(Player player)
    {
        var groups = Season.PointGroups;
        // Takes the first group whose upper end reaches the points, so the groups must ascend and
        // there must be at least one. Points above them all belong to the last.
        var place = Array.FindIndex(groups, row => player.User.DisplayData!.Point <= row.ThresholdMax);
        return (groups, place < 0 ? groups.Length - 1 : place);
    }
}
