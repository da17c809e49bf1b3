/*
 * Shows one owned card with the spare copies that remain and the number already offered.
 * Initialize works out the spare copies from the card's level and count, then hands the chosen
 * number to SetSelectNum, which redraws the badge, the remaining count and the tint. The frame
 * does not count clicks itself: it passes them on through OnClickEvent, and TeamCraftCardSelector
 * calls SetSelectNum with the new number. The selector initializes the same frame again for
 * another card when the page changes.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>One of the player's cards, of which copies can be offered until only those are left that he has to keep.</summary>
public sealed class TeamCraftCardFrame : QelElement
{
    public const float CellWidth = 100;
    public const float CellHeight = 146;

    private static readonly Color _activeColor = Color.White;
    private static readonly Color _inactiveColor = new(0.6f, 0.58f, 0.66f);

    private readonly CardUI _cardImage = TeamCraftCardIcon.MakeCard();
    private readonly Image _luckyIcon = new(Art.IconLucky) { Anchor = Anchor.UpperLeft, X = -4, Y = 4, Width = 42, Height = 42 };
    private readonly Label _selectNum = new()
    {
        Stretch = new Border(2, 2, 2, 6), Font = Fonts.Label, Alignment = Anchor.MiddleCenter, Fit = (15, 26),
    };
    private readonly Image _selectBadge;
    private readonly Label _currentExp = new()
    {
        Anchor = Anchor.LowerCenter, Y = 0, Width = CellWidth, Height = 28,
        Font = Fonts.Strong, Alignment = Anchor.MiddleCenter,
    };
    /// <summary>
    /// Silent, because TeamCraftCardSelector.Choose plays its own sound for a taken or a refused
    /// click.
    /// </summary>
    private readonly OvButton _button = new() { Stretch = 0, With = [new HitArea()], Se = OvButton.SeType.None };
    private readonly VexoUICanvasGroupColor _groupColor = new();
    private int _level;
    private long _possessionOriginal;
    private long _possession;
    private long _select;

    public TeamCraftCardFrame()
    {
        (Width, Height) = (CellWidth, CellHeight);
        (_cardImage.IsShown, _cardImage.Transform.LocalScale) = (true, new(0.84f));
        // Made here and not at its field, because a field initializer cannot refer to _selectNum,
        // another instance field.
        _selectBadge = new(Art.BadgeGold) { Anchor = Anchor.UpperRight, X = 4, Y = 4, Width = 46, Height = 46, Children = [_selectNum] };
        var card = new Panel
        {
            Anchor = Anchor.UpperCenter, Width = CellWidth, Height = 114, With = [_groupColor], Children = [_cardImage],
        };
        Children = [card, _luckyIcon, _selectBadge, _currentExp, _button];
    }

    public event Action? OnClickEvent { add => _button.Clicked += value; remove => _button.Clicked -= value; }

    public MstCardRecord? Record { get; private set; }

    public CardCntDataModel? CardCnt { get; private set; }

    public void Initialize(MstCardRecord cardRecord, CardCntDataModel cardCnt, int selectNum, bool isLucky)
    {
        (Record, CardCnt) = (cardRecord, cardCnt);
        _cardImage.Set(cardRecord, 1, 1, 1);
        _luckyIcon.IsShown = isLucky;
        _level = CardCalcurator.GetLevel(cardRecord);
        // The level has to be known before this call, and the count that comes out is what
        // SpareCopies and IsAvailable work from.
        cardRecord.GetNext(_level, CardCalcurator.GetCardCountTotal(cardRecord.Id), out _, out _possessionOriginal);
        _possession = CraftMachineRules.SpareCopies(_level, _possessionOriginal);
        SetSelectNum(selectNum);
    }

    public void SetSelectNum(int num)
    {
        // Stored first, since both update methods below read it. With 3 spare copies and 2 chosen
        // the label shows ×1 and the card stays bright; at 3 chosen it shows ×0 and dims.
        _select = num;
        _selectNum.Text = $"{num}";
        _selectBadge.IsShown = num > 0;
        UpdateCurrentExp();
        UpdateColor();
    }

    /// <summary>One more copy can go.</summary>
    public bool IsAvailable() => IsAvailable(_level, _possessionOriginal, _select);

    public static bool IsAvailable(int level, long haveNum, long selectNum) => CraftMachineRules.SpareCopies(level, haveNum) > selectNum;

    public void SetCurrentExp(long exp) => _currentExp.Text = $"×{exp}";

    public void SetColor(bool isActive) => _groupColor.Color = isActive ? _activeColor : _inactiveColor;

    public void UpdateCurrentExp() => SetCurrentExp(_possession - _select);

    public void UpdateColor() => SetColor(IsAvailable());
}
