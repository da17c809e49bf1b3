namespace Qel.Client.App;

/// <summary>Closes all windows with its own.</summary>
public sealed class ShopDialogItemReset : DialogContents
{
    public ShopDialogItemReset() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Align = Align.Center, Children = [new Words("まどを ぜんぶ とじます。") { Font = Fonts.Lead }],
    };

    /// <summary>They close in the next frame, as this window still answers its button.</summary>
    public override bool OnPushOk()
    {
        DialogManager.Instance.StartRoutine(ChangeAchieveRoutine());
        return false;
    }

    private static IEnumerator ChangeAchieveRoutine()
    {
        yield return null;
        DialogManager.ForceCloseAll();
    }
}
