namespace Qel.Client.App;

/// <summary>Where the home screen is asked to go next.</summary>
public sealed partial class HomeSequence
{
    /// <summary>A page by its number; -1 asks for none.</summary>
    public int JumpPage { get; set; } = None;

    /// <summary>A VIP offer to show in the shop; -1 for none.</summary>
    public long JumpVipId { get; set; } = None;

    public int JumpShopNo { get; set; }

    public int JumpShopTab { get; set; }

    /// <summary>Opens the live battles on the league page.</summary>
    public bool JumpOpenHblDialog { get; set; }

    /// <summary>Numbers from 20 to 29 are the tabs of the second shop.</summary>
    public static void JumpToShop(int number)
    {
        if (!Exists)
            return;

        var isTab = number is >= 20 and <= 29;
        (Instance.JumpPage, Instance.JumpShopNo) = (0, isTab ? 2 : number);
        if (isTab)
            Instance.JumpShopTab = number % 10;
    }
}
