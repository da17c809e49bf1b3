/*
 * Offers one button for each viewing mode and checks the one held in LeagueManager.CameraMode. A
 * press goes to OnPushButton, which stores the mode and moves the check. A mode's place in _modes,
 * its place in _checks and its BattleViewMode value must be the same number, because the code
 * casts freely between them.
 */
using static Qel.Client.App.GameSetting;

namespace Qel.Client.App;

/// <summary>
/// Asks how battles that one watches are shown:
/// as usual, as a field to turn around, or on the picture of the device's camera.
/// </summary>
public sealed class HomeCameraModeDialog : DialogContents
{
    private static readonly (Sprite Icon, string Text)[] _modes =
    [
        (Art.IconPause, "いつもの 画面"), (Art.IconReplay, "まわせる 画面"), (Art.IconFind, "カメラの 画面"),
    ];

    private readonly List<Image> _checks = [];
    private readonly OvButton _arButon;

    public HomeCameraModeDialog()
    {
        // ToArray runs the query just once. MakeButton also adds to _checks, so going through the
        // query again would add a second set of checks.
        var buttons = _modes.Select((mode, index) => MakeButton(mode.Icon, mode.Text, (BattleViewMode)index)).ToArray();
        _arButon = buttons[(int)BattleViewMode.AR];
        Layout = new Column { Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center, Children = buttons };
    }

    /// <summary>The device doesn't let the game use its camera.</summary>
    public static void OpenForbiddenArDialog() =>
        DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.CameraAccessTitle, MstMessageEnum.CameraAccess).Ok());

    /// <summary>The mode that is on already closes the window.</summary>
    public void OnPushButton(int index)
    {
        var mode = (BattleViewMode)index;
        // Without the permission it returns before anything is stored, so the former mode stays in
        // force and checked.
        if (mode == BattleViewMode.AR && !NativeUtil.HasCameraPermission())
        {
            OpenForbiddenArDialog();
            return;
        }

        // Has to be read before ShowChecks moves the mark; afterwards the pressed mode would look
        // as if it had been on already, and a first press would close the windows too.
        var wasOn = index < _checks.Count && _checks[index].IsShown;
        LeagueManager.CameraMode = mode;
        ShowChecks();
        if (wasOn)
            DialogManager.ForceCloseAll();
    }

    protected override void OnStart()
    {
        if (!NativeUtil.AllowArMode())
        {
            // Hiding the button isn't enough: a mode left at AR would stay in force with its check
            // out of sight, so it goes back to Default before the checks are drawn.
            _arButon.IsShown = false;
            if (LeagueManager.CameraMode == BattleViewMode.AR)
                LeagueManager.CameraMode = BattleViewMode.Default;
        }

        ShowChecks();
    }

    private OvButton MakeButton(Sprite icon, string text, BattleViewMode mode)
    {
        var check = new Image(Art.CheckOn) { Width = 44, Height = 44 };
        _checks.Add(check);
        var button = new OvButton(Words.Of(text), ButtonLook.Milk, () => OnPushButton((int)mode)) { Icon = icon, Width = 420, Height = 84 };
        button.Add(check);
        return button;
    }

    private void ShowChecks()
    {
        for (var i = 0; i < _checks.Count; i++)
            _checks[i].IsShown = i == (int)LeagueManager.CameraMode;
    }
}
