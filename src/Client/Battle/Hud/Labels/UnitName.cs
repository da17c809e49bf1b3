using System.Globalization;

namespace Qel.Client.App;

/// <summary>Name, level and price of the unit that is being placed.</summary>
public sealed class UnitName : QelElement
{
    private readonly Label _name = Text(Fonts.Label);
    private readonly Label _level = Text(Fonts.Tag);
    private readonly Label _cost = Text(Fonts.Tag);
    private readonly Row _costParent;

    public UnitName()
    {
        _costParent = new Row
        {
            Gap = 2, Align = Align.Center, Children = [new Image(Art.IconDrop) { Width = 30, Height = 30 }, _cost],
        };
        _costParent.IsShown = false;
        (Width, Height) = (420, 42);
        Layout = new Row { Gap = 8, Pack = Align.Center, Align = Align.Center, Children = [_level, _name, _costParent] };
    }

    public void Set(string unitName, int levelValue)
    {
        _name.Text = unitName;
        _level.Text = string.Create(CultureInfo.InvariantCulture, $"Lv{levelValue}");
    }

    public void SetCost(int current, int max) =>
        _cost.Text = string.Create(CultureInfo.InvariantCulture, $"{Math.Clamp(current, 0, max)}/{max}");

    public void SetActiveCost(bool value) => _costParent.IsShown = value;

    public bool GetActiveCost() => _costParent.SceneObject.IsActive;

    private static Label Text(Font font) => new() { Font = font };
}

/// <summary>Makes the labels of units that are being placed.</summary>
public sealed class UnitNameManager : SingletonBehaviour<UnitNameManager>
{
    private readonly Template<UnitName> _unitName = new(() => new());

    public UnitName Create() =>
        _unitName.Create(BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.Unit1Layer1));
}
