namespace Qel.Client.App;

/// <summary>Pictures of units that carry out a draw: one on the ground, and for the player's own one across the screen.</summary>
internal sealed class DrawCutIns
{
    private readonly CastIn _castIn = new();
    private DrawCutInPanel? _panel;

    public void PutOn(SceneObject ground) => _castIn.SceneObject.SetParent(ground);

    public void Play(UnitBase unit, SceneObject screen)
    {
        if (!GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal)
            || MasterdataManager.Get<MstCardRecord>((int)unit.CardId) is not { ImageName: { } picture } card)
        {
            return;
        }

        var isPlayer = unit.Playertype == GameManager.Instance.MyPlayerType;
        _castIn.Play(isPlayer, picture);
        if (!isPlayer || !GameCamera.DrawCamActEnable)
            return;

        Cancel();
        _panel = new DrawCutInPanel(card.DeployName ?? "", picture);
        _panel.SceneObject.SetParent(screen);
        _panel.Play();
    }

    public void Cancel()
    {
        _panel.IfAlive()?.SceneObject.Destroy();
        _panel = null;
    }

    /// <summary>The battle has jumped by so many seconds.</summary>
    public void Skip(float seconds) => _panel.IfAlive()?.Skip(seconds);

    public void Hide()
    {
        _castIn.SetActiveUi(false);
        _panel.IfAlive()?.IsShown = false;
    }
}
