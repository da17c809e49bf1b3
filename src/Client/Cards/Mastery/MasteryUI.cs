using System.Globalization;

namespace Qel.Client.App;

/// <summary>A card's mastery: its level, the way to the next one, and how many copies that brings.</summary>
public sealed class MasteryUI : QelElement
{
    private readonly Label _level = new() { Font = CardUI.NumberFont };
    private readonly Label _currentExp = new() { Font = CardUI.NumberFont };
    private readonly Label _maxExp = new() { Font = CardUI.NumberFont };
    private readonly Label _getCard = new() { Font = CardUI.NumberFont };
    private readonly Image _icon = new() { Stretch = new Border(3, 6, 3, 6), PreserveAspect = true, Enabled = false };
    private readonly Row _reward;
    private LoadState<object>? _iconLoader;
    private bool _getNumMax;

    /// <summary>As large as a card in a collection, which it covers.</summary>
    /// <param name="hasRoom">The way to the next level stands below the card, not on it.</param>
    public MasteryUI(bool hasRoom = true)
    {
        (Width, Height) = (CardUI.CardWidth, hasRoom ? CardUI.CellHeight : CardUI.CardHeight);
        _reward = new Row
        {
            Anchor = Anchor.LowerRight, X = -6, Y = hasRoom ? 8 : 26, Height = 28, Align = Align.Center,
            Children = [new Image(Art.IconDeck) { Width = 28, Height = 28 }, new Label("+") { Font = CardUI.NumberFont }, _getCard],
        };
        Children =
        [
            new Panel
            {
                Anchor = Anchor.UpperCenter, Width = CardUI.CardWidth, Height = CardUI.CardHeight,
                Children =
                [
                    new Image(Art.Slip) { Stretch = 0 }, _icon,
                    new Row
                    {
                        Anchor = Anchor.UpperLeft, X = 6, Y = -4, Height = 28, Align = Align.Center,
                        Children = [new Image(Art.IconCrown) { Width = 28, Height = 28 }, _level],
                    },
                    _reward,
                ],
            },
            new Panel
            {
                Anchor = Anchor.LowerCenter, Width = 106, Height = 24,
                Children = [Gauge, new Row { Stretch = 0, Pack = Align.Center, Align = Align.Center, Children = [_currentExp, _maxExp] }],
            },
        ];
    }

    /// <summary>Copies that the level brings when it is full.</summary>
    public int NextGetNum { get; private set; }

    /// <summary>The copies stand on the card.</summary>
    public bool ShowsNextGetNum { get => _reward.IsShown; set => _reward.IsShown = value; }

    public QelUIGauge Gauge { get; } = new(Art.GaugeGold) { Stretch = 0 };

    /// <summary>The last level is full: there is nothing more to get.</summary>
    public bool IsGetNumMax() => _getNumMax;

    /// <summary>Towers have no mastery.</summary>
    public void Set(long cardId)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is not { } card || card.IsTower())
            return;

        var mastery = UserDataSingleton.Instance.userData.MasteryData?.CardMasteryDatas?.FirstOrDefault(each => each.CardId == cardId)
            ?? new() { MasteryLevel = 1 };
        var info = MstMasteryRarityTableRecordUtility.GetCurrentLevelInfo(card.Rarity, (int)mastery.TotalMasteryPoint);
        NextGetNum = MstMasteryRarityTableRecordUtility.GetRewardCount(card.Rarity, info.Level);
        _getNumMax = info.IsStopMax;
        _getCard.Text = Write(NextGetNum);
        _reward.IsShown = !_getNumMax && !card.IsBonds();
        (_currentExp.Text, _maxExp.Text) = _getNumMax ? ("MAX", "") : (Write(info.Remain), "/" + Write(info.Max));
        Gauge.Value = info.Max > 0 ? (float)info.Remain / info.Max : 1;
        _level.Text = Write(mastery.MasteryLevel);
    }

    /// <summary>The picture of an earlier card doesn't come any more.</summary>
    public void SetIcon(long id)
    {
        if (MasterdataManager.Get<MstCardRecord>(id) is not { } card || card.IsTower())
            return;

        _icon.Enabled = false;
        _iconLoader?.Cancel();
        _iconLoader = SpriteManager.GetMasteryIcon(card, _icon.Reveal);
    }

    private static string Write(long number) => number.ToString(CultureInfo.InvariantCulture);
}
