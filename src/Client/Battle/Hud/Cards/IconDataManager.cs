namespace Qel.Client.App;

/// <summary>A card as a picture in its frame, with its price. It can wait, be out of reach, or be unknown.</summary>
public sealed partial class IconDataManager : QelElement
{
    private static readonly Color _dark = Color.Rgb(0x878787);

    private bool _isDark;
    private bool _isUsable = true;

    /// <summary>Shows another card.</summary>
    public void ChangeUnitData(MstCardRecord card) => _card.Set(card, 0, 0, 0);

    /// <summary>Covers a part of the card, from 0 to 1, until it can be played.</summary>
    public void SetUseTime(float value) => _timerImage.Filling = _timerImage.Filling with { Amount = value };

    public void SetFillClockwise(bool value) => _timerImage.Filling = _timerImage.Filling with { IsClockwise = value };

    public void SetActiveCost(bool value) => _card.CostBaseImage.Appear(value);

    public void SetIconColorDark(bool value)
    {
        _isDark = value;
        ShowColors();
    }

    /// <summary>A card that can't be played now loses its colours.</summary>
    public void SetUse(bool value)
    {
        _isUsable = value;
        ShowColors();
    }

    /// <summary>Marks a card that a friend has lent.</summary>
    public void SetActiveSupport(bool value) => _support.IsShown = value;

    /// <summary>Shows the card's back.</summary>
    public void SetActiveUnknown(bool value)
    {
        _unknown.IsShown = value;
        _card.IsShown = !value;
    }

    private void ShowColors()
    {
        _card.Icon!.Color = _isDark ? _dark : Color.White; // its layout has one
        foreach (var part in _card.SceneObject.GetAllBelow<Image>(withInactive: true).Where(part => part != _timerImage))
            part.Material = _isUsable ? null : _grey;
    }
}
