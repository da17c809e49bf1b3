namespace Qel.Client.App;

/// <summary>Shows over a unit how far its draw has recovered, until it can draw again. The circle below it says the same.</summary>
public sealed class UiDrawGauge : UnitObjectBase
{
    private const float Above = 15;

    private readonly Image _gauge = new(Art.MarkCastGauge) { Width = 48, Height = 48, Kind = ImageKind.Filled, Filling = Filling.Clock };

    public UiDrawGauge() => Children = [_gauge];

    public override void UpdateState(BattleObjectBase owner)
    {
        if (owner is not UnitDrawBase { DrawCtrl: { } draw })
            return;

        var place = BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(
            BattleUiManager.CanvasLayer.Unit1Layer1, owner.GetScreenPosition3());
        Transform.LocalPosition = new Vector3(place.X, place.Y + Above, 0);
        Show(draw.IsDrawGaugeMax(), draw.GetDrawGaugeRate());
    }

    public void Show(bool isFull, float rate) => (_gauge.IsShown, _gauge.FillAmount) = (!isFull, rate);
}
