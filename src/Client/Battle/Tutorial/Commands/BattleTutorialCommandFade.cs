/*
 * Passes the row's own id on to the fade manager as one of four calls and is over at once, so the
 * script doesn't wait for a fade to finish.
 */
namespace Qel.Client.App;

/// <summary>White comes over the picture, or clears. The row's number says which.</summary>
public sealed class BattleTutorialCommandFade : BattleTutorialCommandBase
{
    public override void InitMst(int index)
    {
        // A missing row gives null, which matches no case and leaves the picture alone.
        switch (MasterdataManager.Get<MstBtltutCmdFadeRecord>(index)?.Id)
        {
            case 1:
                FadeManager.Instance.FadeInWhile();
                break;
            case 2:
                FadeManager.Instance.FadeOutWhile();
                break;
            case 3:
                FadeManager.Instance.White();
                break;
            case 4:
                FadeManager.Instance.Disable();
                break;
        }
    }
}
