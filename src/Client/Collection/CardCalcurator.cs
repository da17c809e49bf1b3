namespace Qel.Client.App;

/// <summary>What the player's record says about a card.</summary>
public static class CardCalcurator
{
    private const int TowerPlace = 9;

    /// <summary>The card's place in a deck: 0 to 7, 9 for the tower, and -1 for none.</summary>
    public static int IsContainDeck(long id, DeckData deck) =>
        deck.Tower?.TowerId == id ? TowerPlace : Array.FindIndex(deck.Cards ?? [], card => card.CardId == id);

    /// <summary>The player has come as far as the card asks.</summary>
    public static bool CheckRank(MstCardRecord card) => UserDataSingleton.Instance.userData.MaxLeagueId >= card.ReleaseRank;

    /// <summary>0 for a card or tower that the player doesn't own.</summary>
    public static int GetLevel(MstCardRecord card)
    {
        var player = UserDataSingleton.Instance.userData;
        return card.IsTower()
            ? player.Towers?.FirstOrDefault(tower => tower.TowerId == card.Id)?.Level ?? 0
            : player.Cards?.FirstOrDefault(own => own.CardId == card.Id)?.Level ?? 0;
    }

    /// <summary>Copies that the player has ever had.</summary>
    public static long GetCardCountTotal(long id) =>
        UserDataSingleton.Instance.userData.CardCnts?.FirstOrDefault(count => count.CardId == id)?.TotalCnt ?? 0;
}
