using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>What came of a player's last battle. The client fetches it once, but may lose the answer.</summary>
[Record]
internal sealed partial class BattleResult
{
    public long BattleId { get; set; }

    public BattleType Type { get; set; } = BattleType.Masters;

    public WinState Result { get; set; }

    /// <summary>A loss that isn't one, as the player's connection was bad.</summary>
    public bool IsInvalid { get; set; }

    public byte HomeDeadTower { get; set; }

    public byte VisitorDeadTower { get; set; }

    public LeagueResultData? Rank { get; set; }

    public List<long>? UnlockedCards { get; set; }

    public List<ItemModel>? Rewards { get; set; }

    public bool IsFetched { get; set; }

    /// <summary>The day to which a rivals' battle belongs, as it was after it.</summary>
    public RivalLeagueBattleRecord? RivalDay { get; set; }

    public RivalScoreDetail? RivalScore { get; set; }
}

/// <summary>A ticket set on one side of a running battle.</summary>
[Record]
internal sealed partial class OpenBet
{
    public long BattleId { get; set; }

    public long Team { get; set; }

    /// <summary>Coins if that side wins.</summary>
    public int Prize { get; set; }
}
