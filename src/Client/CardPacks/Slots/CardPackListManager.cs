using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>The player's five places for card packs. Whatever begins or opens one goes through here, one at a time.</summary>
public sealed class CardPackListManager : SingletonBehaviour<CardPackListManager>
{
    /// <summary>Some pack counts down. There can only be one.</summary>
    public bool isOpening { get; private set; }

    /// <summary>What packs hold, by league.</summary>
    public IReadOnlyList<CardPackMstData>? CardMst { get; private set; }

    public void SetCardpackMstData(IReadOnlyList<CardPackMstData>? list) => CardMst = list;

    /// <summary>Shows the player's packs as they are now.</summary>
    /// <param name="regen">Makes the places anew, as after an opening.</param>
    public void ResetCardPack(bool regen) => throw new NotImplementedException();

    /// <summary>Tells about the pack in a place and offers what can be done with it.</summary>
    public void ShowPackInfoDialog(CardPackDataModel pack) => throw new NotImplementedException();

    /// <summary>Starts the wait for a pack.</summary>
    public void BeginOpen(int id) => throw new NotImplementedException();

    /// <summary>Opens a pack in front of the player.</summary>
    public void OpenNow(int id, ProtocolCmdAppCardPackOpenRequest.OpenType openType) => throw new NotImplementedException();

    /// <summary>Opens the pack for three wins.</summary>
    public void OpenNowBonusCounter(long cardpackId) => throw new NotImplementedException();
}
