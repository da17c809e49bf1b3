/*
 * Fills a small square with one reward, as a thing or as a card, and lets a title be pressed for a
 * popup about it. Init looks the reward up, hides the square if there is none and otherwise goes
 * on to Show. Show can also be called directly, but then Record and the square's own visibility
 * stay as they were. It keeps the id and turns the button on for titles only, so OnClickReward
 * works with the title last shown.
 */
namespace Qel.Client.App;

/// <summary>A place for one of a mission's rewards.</summary>
internal sealed class MissionReward : Element
{
    private const float Size = 86;

    private readonly CardUI _rewardCard = CardUI.MakeReward();
    private readonly ItemUI _rewardItem = ItemUI.MakeReward(52);
    private readonly MstItemUIInitializer _cell;
    private readonly OvButton _button;
    private long _title;

    public MissionReward()
    {
        (Width, Height, Back) = (Size, Size, Art.Hollow);
        // Shrinks the card of 112 by 132 to about 69 by 82, which fits into the 86 of the square.
        _rewardCard.Transform.LocalScale = new(0.62f);
        (_rewardItem.Anchor, _rewardCard.Anchor) = (Anchor.MiddleCenter, Anchor.MiddleCenter);
        _button = new OvButton(OnClickReward) { Stretch = 0, Se = OvButton.SeType.Tap, IsShown = false, With = [new HitArea()] };
        Children = [_rewardItem, _rewardCard, _button];
        _cell = new()
        {
            ItemUI = _rewardItem, CardUI = _rewardCard,
            ItemUIRoot = _rewardItem.SceneObject, CardUIRoot = _rewardCard.SceneObject,
        };
    }

    /// <summary>A press on a title says how it is won, and otherwise shows it on its plate.</summary>
    public bool TellsHow { get; init; }

    public MstMissionRewardRecord? Record { get; private set; }

    /// <summary>Missions with a single reward leave the other place empty.</summary>
    public void Init(long rewardId)
    {
        Record = rewardId > 0 ? MasterdataManager.Get<MstMissionRewardRecord>(rewardId) : null;
        // A null record fails this pattern too, so an unknown reward hides the place just as the
        // INVALID kind does.
        IsShown = Record is { ItemType: not (long)MstItemTypeEnum.INVALID };
        if (Record is not null && IsShown)
            Show((int)Record.ItemType, Record.ItemId, Record.ItemCount);
    }

    /// <summary>The same for what isn't a mission's.</summary>
    public void Show(int itemType, long itemId, int count)
    {
        _cell.SetUI(itemType, itemId, count);
        (_title, _button.IsShown) = (itemId, itemType == (int)MstItemTypeEnum.ACHIEVE);
    }

    private void OnClickReward()
    {
        // Without TellsHow the popup gets only the id. With it, a title lacking a name or a text
        // opens nothing.
        if (!TellsHow)
            Open(popup => popup.Init(_title));
        else if (MasterdataManager.Get<MstAchieveRecord>(_title) is { Name.Length: > 0, Gettext.Length: > 0 } title)
            Open(popup => popup.Init(title.Name, title.Gettext));

        void Open(Action<AchieveConditionPopup> init) => CommonPopupWindowManager.Instance.Create(
            static () => new AchieveConditionPopup(), Rect, init, topOfHierarchy: true);
    }
}
