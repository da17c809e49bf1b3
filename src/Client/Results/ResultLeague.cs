using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>What a league battle has brought, to who fought, helped or bet. Whatever there is none of stays null.</summary>
public sealed record ResultLeague
{
    public WinState BattleResult { get; init; }

    public LeagueResultData? LeagueInfo { get; init; }

    public List<ItemModel>? RewardItems { get; init; }

    public MastersRewardGoldInfo? GoldInfo { get; init; }

    public MastersLoseBonusData? LoseBonus { get; init; }

    public ResultMastery.Data? Mastery { get; init; }

    /// <summary>The player has looked on and helped.</summary>
    public bool IsSupport { get; init; }

    /// <summary>How often helping still pays today.</summary>
    public int SupportRemainingNum { get; init; }

    public bool SupportUpperLimit { get; init; }

    /// <summary>The player has bet on it.</summary>
    public bool IsBet { get; init; }

    public ProtocolCmdAppGetBetResultResponse? BetResult { get; init; }
}
