using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Server;

/// <summary>What a ticket on a side of a battle brings.</summary>
internal static class Bets
{
    private const int Coins = 10;
    private const int PointsPerStep = 100;

    /// <summary>Ten times one to five coins: the more, the fewer points that side has beside the other.</summary>
    public static int PrizeFor(BattlePlan battle, TeamType team)
    {
        var (own, other) = team == TeamType.TType_Home ? (battle.Home, battle.Visitor) : (battle.Visitor, battle.Home);
        return Coins * (int)Math.Clamp(3 + (other.Profile.Point - own.Profile.Point) / PointsPerStep, 1, 5);
    }

    /// <summary>What the bet has brought: the ticket itself if nobody won, or the battle broke off.</summary>
    public static List<ItemModel> Settle(UserData user, OpenBet bet, ReplayInfo? battle)
    {
        var winner = (BATTLE_RESULT?)battle?.BattleResult switch
        {
            BATTLE_RESULT.Result_HomeWin => TeamType.TType_Home,
            BATTLE_RESULT.Result_VisitorWin => TeamType.TType_Visitor,
            _ => TeamType.TType_Max,
        };
        if (winner == TeamType.TType_Max)
            return [Items.Give(user, MstItemEnum.BETTICKET, 1, EnumAddType.BetCoin)];
        return winner == (TeamType)bet.Team ? [Items.Give(user, MstItemEnum.BETCOIN, bet.Prize, EnumAddType.BetCoin)] : [];
    }
}
