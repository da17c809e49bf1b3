using Qel.Shared.Master;
using Qel.Shared.Rules;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Raises cards and towers, and by that the player.</summary>
internal sealed class Growth(MasterData master, UserData user)
{
    /// <summary>False, and nothing is spent, unless the player has what the next level takes.</summary>
    public bool Raise(CardData own)
    {
        var card = master.Rows<MstCardRecord>().FirstOrDefault(row => row.Id == own.CardId);
        var copies = user.CardCnts?.FirstOrDefault(count => count.CardId == own.CardId);
        // Units of teams grow by what they are fed.
        if (card is not { Bonds: 0 } || copies is null || Next<MstUnitGrowMaterialRecord>(own.Level) is not { } level)
            return false;

        var (count, gold) = level.GetExpTable(card.Rarity);
        if (copies.CrntCnt < count || !Items.Pay(user, gold))
            return false;

        copies.CrntCnt -= count;
        copies.TotalUseCnt += count;
        own.Level++;
        Reward(own.Level);
        return true;
    }

    /// <inheritdoc cref="Raise(CardData)"/>
    public bool Raise(TowerData own)
    {
        if (Next<MstTowerGrowMaterialRecord>(own.Level) is not { } level
            || Items.Count(user, MstItemEnum.TOWERSTONE) < level.StoneNum
            || !Items.Pay(user, level.GoldNum))
        {
            return false;
        }

        Items.Take(user, MstItemEnum.TOWERSTONE, level.StoneNum);
        own.Level++;
        Reward(own.Level);
        return true;
    }

    /// <summary>Adds to the player's own experience, which may bring him a level.</summary>
    public void Learn(long exp)
    {
        var player = user.DisplayData!;
        player.Exp += exp;
        while (Next<MstPlayerGrowMateralRecord>((int)player.Level) is { } next && player.Exp >= next.Exp)
            player.Level++;
    }

    private T? Next<T>(int level) where T : class, IMasterRecord => master.Rows<T>().FirstOrDefault(row => row.Id == level + 1);

    /// <summary>The player learns from it, and may reach a level too. Decks keep their cards' levels.</summary>
    private void Reward(int level)
    {
        user.Deckes = [.. user.Deckes!.Select(deck => DeckRules.Refresh(user, deck))];
        Learn((long)(master.Rows<MstExpCardGrowRecord>().FirstOrDefault(row => row.Id == level)?.Exp ?? 0));
    }
}
