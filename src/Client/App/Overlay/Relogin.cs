namespace Qel.Client.App;

/// <summary>Once a day the game begins anew.</summary>
public static class Relogin
{
    /// <summary>Answers whether the player is told so now.</summary>
    public static bool Check()
    {
        if (!AppTimeUtil.CheckRelogin())
            return false;

        var notice = new Dialog.Element(MstMessageEnum.ReloginTitle, MstMessageEnum.Relogin).Ok(_ =>
        {
            DataManager.ReturnToTitle(autoLogin: true);
            return true;
        });
        DialogManager.OpenModeless(notice, DialogManager.DialogType.System);
        return true;
    }
}
