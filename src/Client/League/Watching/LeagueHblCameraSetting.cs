/*
 * Lets three check boxes act as one choice. The choice itself lives in LeagueManager.CameraMode
 * and the boxes only mirror it: Push stores a new mode and then redraws them, and OnEnabled
 * redraws them when this element appears again, since another instance may have changed the mode
 * meanwhile.
 */
using static Qel.Client.App.GameSetting;

namespace Qel.Client.App;

/// <summary>Chooses how a battle is shown that the player watches.</summary>
public sealed class LeagueHblCameraSetting : QelElement
{
    private readonly CheckBox _defaultCheckBox = new(Words.Of("いつもの 画面"), BattleViewMode.Default);
    private readonly CheckBox _3DCheckBox = new(Words.Of("まわせる 画面"), BattleViewMode.Popup);
    private readonly CheckBox _arCheckBox = new(Words.Of("カメラの 画面"), BattleViewMode.AR);

    public LeagueHblCameraSetting()
    {
        Layout = new Row { Gap = 8, Align = Align.Center, Children = [_defaultCheckBox, _3DCheckBox, _arCheckBox] };
        // Each turn of the loop has its own box, so every listener pushes the mode of the box it
        // belongs to.
        foreach (var box in All)
            box.AddListener(() => Push(box.Mode));
        if (NativeUtil.AllowArMode())
            return;

        // With its box hidden, AR could be in force without a visible mark, so a mode left there
        // falls back to Default.
        _arCheckBox.IsShown = false;
        if (LeagueManager.CameraMode == BattleViewMode.AR)
            LeagueManager.CameraMode = BattleViewMode.Default;
    }

    private CheckBox[] All => [_defaultCheckBox, _3DCheckBox, _arCheckBox];

    /// <summary>
    /// Only draws the marks and stores nothing; exactly the box with this mode is checked, which
    /// also unchecks the former one.
    /// </summary>
    public void SetActiveCheckBox(BattleViewMode mode)
    {
        foreach (var box in All)
            box.IsCheck = box.Mode == mode;
    }

    /// <summary>Each tab has its own, and what is chosen on one counts for all.</summary>
    protected override void OnEnabled() => SetActiveCheckBox(LeagueManager.CameraMode);

    private void Push(BattleViewMode mode)
    {
        // A refused press leaves both the stored mode and the marks as they were.
        if (mode == BattleViewMode.AR && !NativeUtil.HasCameraPermission())
        {
            HomeCameraModeDialog.OpenForbiddenArDialog();
            return;
        }

        LeagueManager.CameraMode = mode;
        SetActiveCheckBox(LeagueManager.CameraMode);
    }

    private sealed class CheckBox : Element
    {
        private readonly OvButton _button;
        private readonly Image _mark = new(Art.CheckOff) { Width = 30, Height = 30 };

        public CheckBox(string text, BattleViewMode mode)
        {
            Mode = mode;
            _button = new OvButton(ButtonLook.Milk) { Width = 204, Height = 48 };
            _button.Add(_mark);
            _button.Text = text;
            Layout = _button;
        }

        public BattleViewMode Mode { get; }

        /// <summary>
        /// The sprite is the state: no flag is kept beside it, so the mark and the value can't
        /// disagree.
        /// </summary>
        public bool IsCheck { get => _mark.Sprite == Art.CheckOn; set => _mark.Sprite = value ? Art.CheckOn : Art.CheckOff; }

        public void AddListener(Action action) => _button.Clicked += action;
    }
}
