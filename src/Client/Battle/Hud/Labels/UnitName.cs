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
        StarNameManager.Instance.GiveWayTo(_level, _name, _costParent);
    }

    internal float TextWidth => _level.PreferredWidth + _name.PreferredWidth + (_costParent.IsShown ? _costParent.PreferredWidth : 0);

    public void Set(string unitName, int levelValue)
    {
        _name.Text = unitName;
        _level.Text = string.Create(CultureInfo.InvariantCulture, $"Lv{levelValue}");
    }

    public void SetCost(int current, int max) =>
        _cost.Text = string.Create(CultureInfo.InvariantCulture, $"{Math.Clamp(current, 0, max)}/{max}");

    public void SetActiveCost(bool value) => _costParent.IsShown = value;

    public bool GetActiveCost() => _costParent.SceneObject.IsActive;

    /// <summary>Both would be unreadable.</summary>
    public bool LiesOver(UnitName other)
    {
        var distance = Vector2.Abs(Rect.AnchoredPosition - other.Rect.AnchoredPosition);
        return IsShown && distance.Y < Height && distance.X < (TextWidth + other.TextWidth) / 2;
    }

    private static Label Text(Font font) => new() { Font = font };
}

/// <summary>Makes the labels of units that are being placed.</summary>
public sealed class UnitNameManager : SingletonBehaviour<UnitNameManager>
{
    /// <summary>The score and the clock take it from the top of the screen.</summary>
    private const float ScoreHeight = 70;

    private readonly Template<UnitName> _unitName = new(() => new());

    /// <summary>The one that was placed last comes last.</summary>
    private readonly List<UnitName> _names = [];

    public UnitName Create() =>
        _unitName.Create(BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.Unit1Layer1));

    /// <summary>Puts a name somewhere on the field, or as near to there as the screen has room for it.</summary>
    public void Place(UnitName name, Vector2 place)
    {
        var screen = BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.Unit1Layer1).Get<Element>()!.Rect.Size;
        var most = (screen - new Vector2(name.TextWidth, name.Height)) / 2;
        name.Rect.AnchoredPosition = Vector2.Clamp(place, -most, most with { Y = most.Y - ScoreHeight });
        _names.Remove(name);
        _names.Add(name);
    }

    /// <summary>Of names that would lie over each other only the last one shows.</summary>
    protected override void OnLateUpdate()
    {
        _names.RemoveAll(static name => !name.IsAlive());
        for (var i = 0; i < _names.Count; i++)
            _names[i].Alpha = IsCovered(i) ? 0 : 1;
    }

    private bool IsCovered(int index)
    {
        for (var i = index + 1; i < _names.Count; i++)
        {
            if (_names[i].LiesOver(_names[index]))
                return true;
        }

        return false;
    }
}
