using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Tells about a card pack and, if it is the player's, lets him open it. Windows of their own show a pack with
/// <see cref="CardPackContents"/>.
/// </summary>
public sealed class CardPackDialog : DialogContents
{
    /// <summary>One of the player's packs.</summary>
    public void Init(CardPackDataModel pack, CardPackMstData cardData) => throw new NotImplementedException();

    /// <summary>A pack that one can get somewhere.</summary>
    public void Init(CardPackMstData cardData) => throw new NotImplementedException();

    /// <summary>The pack for three wins.</summary>
    public void InitBonusCounter(CardPackMstData cardData, long bonusCounter) => throw new NotImplementedException();

    /// <summary>What a team's trophy brings.</summary>
    public void Init(MstTrophyRecord record, CardPackMstData cardData, int totalPoint) => throw new NotImplementedException();
}
