namespace Qel.Client.App;

/// <summary>A card as a picture in its frame, with its price. It can wait, be out of reach, or be unknown.</summary>
public sealed partial class IconDataManager : QelElement
{
    private static readonly Color _dark = Color.Rgb(0x878787);

    private LoadState<object>? _iconLoader;
    private bool _isDark;
    private bool _isUsable = true;

    /// <summary>Shows another card.</summary>
    public void ChangeUnitData(MstCardRecord card)
    {
        _frame.Sprite = CardUI.FrameOf(card);
        _costNumber.Sprite = BattleUiManager.GetSprite(BattleUiManager.AtlasType.AtlasBattle01, $"Battle_Num01_01_{card.Cost:00}");
        _iconLoader?.Cancel();
        _iconLoader = SpriteManager.GetCardIcon(card, _icon.Show);
    }

    /// <summary>Covers a part of the card, from 0 to 1, until it can be played.</summary>
    public void SetUseTime(float value) => _timerImage.Filling = _timerImage.Filling with { Amount = value };

    public void SetFillClockwise(bool value) => _timerImage.Filling = _timerImage.Filling with { IsClockwise = value };

    public void SetActiveCost(bool value) => _cost.IsShown = value;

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
        _icon.Color = _isDark ? _dark : Color.White;
        foreach (var part in (Image[])[_icon, _frame, _cost, _costNumber])
            part.Material = _isUsable ? null : _grey;
    }
}
