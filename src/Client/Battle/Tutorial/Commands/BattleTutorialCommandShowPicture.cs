/*
 * Opens the help pictures of one table row and keeps IsOver false until the callback says that
 * they are closed.
 */
namespace Qel.Client.App;

/// <summary>Shows help pictures until the player closes them.</summary>
public sealed class BattleTutorialCommandShowPicture : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdShowpicRecord>(index) is not { } row)
            return;

        // Cleared before the call, so that a callback that comes at once isn't overwritten.
        IsOver = false;
        var pages = new[] { row.Picture1, row.Picture2, row.Picture3 }.OfType<string>().Where(page => page.Length > 0);
        TutorialManager.ShowPicture(row.Title ?? "", pages, () => IsOver = true);
    }
}
