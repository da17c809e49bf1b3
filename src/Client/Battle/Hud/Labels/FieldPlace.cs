using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App;

/// <summary>A place on the field that something on the HUD stays over.</summary>
public readonly record struct FieldPlace(Vector3 WorldPos, CanvasLayer Layer)
{
    /// <summary>Pixels by which it stands higher than the place.</summary>
    public float Rise { get; init; }

    /// <summary>The layer for things of a team: the own ones lie below.</summary>
    public static CanvasLayer LayerOf(BtlLogicEnum.TeamType team) =>
        team == GameManager.Instance.MyTeam ? CanvasLayer.Unit1Layer2 : CanvasLayer.Unit2Layer2;

    public void Place(Component label) => label.Transform.LocalPosition =
        new Vector3(BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(Layer, WorldPos), 0) + new Vector3(0, Rise, 0);
}
