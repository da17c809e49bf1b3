/*
 * Shows one card's mastery before and after a battle. Init looks up the card, takes the reward and
 * shows the old level; Play fills the gauge, and Skip stops it and shows the new level, either
 * when the gauge is done or when the view is cut short. ShowLevel serves both states and relies on
 * the card record for the rarity that selects the level table. Cards for which IsBonds holds show
 * neither level nor gauge, only their icon and reward.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A card of the deck with its mastery: the gauge fills, and what a full level brings pops out.</summary>
public sealed class ResultUnitIcon : QelElement
{
    /// <summary>
    /// Links the reward row to the clip below, which finds it by this name.
    /// </summary>
    private const string GotPart = "Got";

    /// <summary>
    /// As long as the clip for a reward, so icons with and without one fill the same stretch of the
    /// timeline.
    /// </summary>
    private static readonly Clip _nothing = Motions.Still with { Length = 1 };

    /// <summary>The card makes room for what it has earned.</summary>
    private static readonly Clip _got = Motions.Together(
        Motions.Hop(16, 0.4f), Motions.Grow(0.4f).On(GotPart), Motions.Still with { Length = 1 });

    private readonly CountSound _sound = new();
    private readonly Image _masteryIcon = new() { Width = 88, Height = 88, PreserveAspect = true, Enabled = false };
    private readonly Image _teamUnitIcon = new(Art.IconTeam) { Anchor = Anchor.UpperLeft, Width = 34, Height = 34, IsOutsideLayout = true };
    private readonly Words _maxIcon = new("MAX") { Font = Fonts.Tag, Height = 22, Alignment = Anchor.MiddleCenter };
    private readonly Label _level = new()
    {
        Font = Fonts.Strong, Fit = (15, 19), Width = 110, Height = 26, Alignment = Anchor.MiddleCenter,
    };
    private readonly QelUIGauge _preGauge = new(Art.GaugeGold) { Width = 104, Height = 20 };
    private readonly Image _itemIcon = new() { Width = 28, Height = 28, PreserveAspect = true, Enabled = false };
    private readonly Label _itemValue = new()
    {
        Font = Fonts.Tag, Fit = (15, 21), Width = 52, Height = 30, Alignment = Anchor.MiddleCenter,
    };

    private ResultMastery.Data.Card _mastery = new(0, 0, 0, 0, 0);
    private MstCardRecord? _mstCardRecord;
    private ResultType _resultType;

    public ResultUnitIcon()
    {
        (Width, Height, IsShown) = (122, 148, false);
        Layout = new Column { Gap = 4, Pack = Align.Center, Align = Align.Center, Children = [_masteryIcon, _level, _preGauge, _maxIcon] };
        var got = new Row
        {
            Name = GotPart, Anchor = Anchor.UpperCenter, Y = -56, Width = 104, Height = 38,
            IsOutsideLayout = true, Align = Align.Center, Pack = Align.Center,
            Back = Art.NamePlateGold, Children = [_itemIcon, _itemValue],
        };
        // Puts the row into its hidden pose at once; without this it would be visible before the
        // result clip makes it grow.
        Motions.Hidden.Sample(got.SceneObject, 0);
        Add(_teamUnitIcon);
        Add(got);
    }

    private enum ResultType
    {
        None,
        Card,
        Item,
    }

    /// <summary>It has earned copies of itself.</summary>
    public bool HasCards => _resultType == ResultType.Card;

    public void Init(ResultMastery.Data.Card mastery, ItemModel? reward)
    {
        _mastery = mastery;
        _mstCardRecord = MasterdataManager.Get<MstCardRecord>(mastery.CardId);
        // An id without a record, such as the 0 of a card without mastery, leaves the icon hidden
        // and without a result.
        if (_mstCardRecord is not { } card)
            return;

        IsShown = true;
        var isBonds = card.IsBonds();
        _teamUnitIcon.IsShown = isBonds;
        _ = isBonds ? SpriteManager.GetCardIcon(card, _masteryIcon.Reveal) : SpriteManager.GetMasteryIcon(card, _masteryIcon.Reveal);
        if (reward is not null)
            TakeReward(reward, isBonds);
        ShowLevel(mastery.CrntMasteryLevel, mastery.CrntMasteryPoint);
    }

    /// <summary>Fills the gauge, to its end where a level was passed.</summary>
    public void Play(float time)
    {
        // Neither an empty place nor a bonds card has a gauge to fill, so no sound starts either.
        if (_mstCardRecord is null || _mstCardRecord.IsBonds())
            return;

        // Fewer points than before also mean a passed level, for one that repeats keeps its
        // number: 90 points at level 10 may become 20 at level 10.
        var hasPassed = _mastery.NextMasteryLevel > _mastery.CrntMasteryLevel || _mastery.NextMasteryPoint < _mastery.CrntMasteryPoint;
        _sound.Play();
        // Without a passed level the gauge stops at the new points. Skip is handed over as the
        // follow-up, so after a full gauge the new level and its own share appear.
        _preGauge.Animate(hasPassed ? 1 : Share(_mastery.CrntMasteryLevel, _mastery.NextMasteryPoint), time, Skip);
    }

    /// <summary>Shows how it stands now.</summary>
    public void Skip()
    {
        _sound.Stop();
        _preGauge.Stop();
        // Also reached for icons that never played, so all of them end on the new values.
        if (_mstCardRecord is not null)
            ShowLevel(_mastery.NextMasteryLevel, _mastery.NextMasteryPoint);
    }

    /// <summary>What happens to it at the end.</summary>
    public Clip GetResultAnimationClip() => IsResultNone() ? _nothing : _got;

    public bool IsResultNone() => _resultType == ResultType.None;

    /// <summary>
    /// A reward counts even if level and points stayed the same. ResultMastery asks this to decide
    /// whether the filling is worth its time.
    /// </summary>
    public bool IsGetMastery() => !IsResultNone()
        || (_mastery.CrntMasteryLevel, _mastery.CrntMasteryPoint) != (_mastery.NextMasteryLevel, _mastery.NextMasteryPoint);

    private void TakeReward(ItemModel reward, bool isBonds)
    {
        // Copies of a bonds card are treated as an item, so HasCards stays false for them.
        _resultType = reward.ItemType == MstItemTypeEnum.CARD && !isBonds ? ResultType.Card : ResultType.Item;
        _itemValue.Text = string.Create(CultureInfo.InvariantCulture, $"{(HasCards ? "×" : "+")}{reward.ItemCount}");
        // A single copy needs no number, while an item always shows its own: three copies read ×3,
        // one copy shows only the picture, and one item reads +1.
        _itemValue.IsShown = reward.ItemCount != 1 || !HasCards;
        SpriteManager.GetItemIconInfo(
            reward.ItemType, reward.ItemId,
            (_, sprite) => (_itemIcon.Sprite, _itemIcon.Enabled) = (sprite, sprite is not null));
    }

    private void ShowLevel(long level, long point)
    {
        // Level and gauge are hidden for bonds cards. For others the MAX sign and the gauge
        // exclude each other.
        var isBonds = _mstCardRecord?.IsBonds() == true;
        var isMax = IsMaxLevel(level);
        _level.Text = string.Create(CultureInfo.InvariantCulture, $"Lv{level}");
        _level.IsShown = !isBonds;
        _maxIcon.IsShown = !isBonds && isMax;
        _preGauge.IsShown = !isBonds && !isMax;
        // An animation that is just ending would overwrite a value that is set directly.
        _preGauge.Animate(Share(level, point), 0);
    }

    /// <summary>The part of a level that these points are.</summary>
    private float Share(long level, long point) =>
        (float)point / (Levels.FirstOrDefault(row => row.MasteryLevel == level)?.MasterdPoint ?? int.MaxValue);

    /// <summary>Without a last level the highest one repeats.</summary>
    private bool IsMaxLevel(long level)
    {
        // A row with IsStopper names the highest level outright. Failing that, any row with
        // IsRepeat means there is no maximum, and otherwise the number of rows is the maximum:
        // with 10 rows, level 10.
        var levels = Levels.ToArray();
        return levels.FirstOrDefault(row => row.IsStopper != 0) is { } last
            ? level == last.MasteryLevel
            : !levels.Any(row => row.IsRepeat != 0) && level == levels.Length;
    }

    /// <summary>
    /// Filtered anew at each use, and by rarity 0 while no card is known. Share divides by the
    /// points of the matching row, so 30 of 120 gives 0.25; a level without a row leaves the gauge
    /// practically empty.
    /// </summary>
    private IEnumerable<MstMasteryRarityTableRecord> Levels =>
        MasterdataManager.All<MstMasteryRarityTableRecord>().Where(row => row.Rarity == (long)(_mstCardRecord?.Rarity ?? 0));
}
