using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>Where the object stands on the HUD.</summary>
public abstract partial class BattleObjectBase
{
    /// <summary>The place above it on its team's layer.</summary>
    public Vector2 ScreenPosition { get; private set; }

    /// <summary>Where gauges and labels hang in the world.</summary>
    public Vector3 GetScreenPosition3()
    {
        var position = Transform.Position;
        return new(position.X, UiHeight, position.Z + UiZpos);
    }

    protected void CalcScreenPosition()
    {
        var isMine = GameManager.GetTeamType(Playertype) == GameManager.Instance.MyTeam;
        ScreenPosition = BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(
            isMine ? CanvasLayer.Unit1Layer1 : CanvasLayer.Unit2Layer1, GetScreenPosition3());
    }

    protected override void OnUpdate()
    {
        if (_uobList.Count == 0 || !BattleUiManager.Exists)
            return;

        CalcScreenPosition();
        foreach (var each in _uobList)
            each.UpdateUiPosition(this);
    }
}
