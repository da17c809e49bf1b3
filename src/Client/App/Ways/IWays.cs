namespace Qel.Client.App;

/// <summary>The places that one can get to from anywhere. Windows that are open on the way close.</summary>
public interface IWays
{
    /// <summary>All has come, and the player has seen what there was to tell.</summary>
    bool IsOpen { get; }

    void OpenShop(ShopUiButtonType part, ShopCrystalGoldTabType tab = default);

    /// <summary>Shows a pass in the shop.</summary>
    void OpenPass(long vipId);

    /// <summary>Where bet coins are won.</summary>
    void OpenLiveBattles();

    /// <summary>Battles against whom the player likes.</summary>
    void OpenRooms();

    /// <summary>A battle against the computer that counts for nothing.</summary>
    void StartTraining();

    /// <summary>All that is known of a team.</summary>
    void ShowTeam(long teamId);

    void ShowOptions();

    /// <summary>The player's own.</summary>
    void ShowProfile();

    /// <summary>Goes where a link in master data leads.</summary>
    void Follow(MstWebLinkTypeEnum link);
}
