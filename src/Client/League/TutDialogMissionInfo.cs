/*
 * Fills a dialog page for one lesson from the master data. The constructor lays out the page once.
 * Init then puts in the number, title, caption, condition and guide picture, and passes the
 * lesson's rewards to ShowRewards. That chooses between a row of icons for items and cards and a
 * treasure with its rarity for a card pack. Pictures are handed over through callbacks, so the
 * texts don't wait for them.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>What a lesson is about, when it is passed, and what it brings.</summary>
public sealed class TutDialogMissionInfo : DialogContents
{
    private const string Guide = "2D/Character/Whole/Cha_Whole03_z90005_Pemble_Cat";

    private readonly Label _txtTitle = new() { Font = Fonts.Head, Width = 380, Height = 44, Fit = (18, 28), Alignment = Anchor.MiddleLeft };
    private readonly Label _txtCaption = new()
    {
        Font = Fonts.Lead, Width = 470, Height = 84, Wraps = true, Fit = (18, 27), Alignment = Anchor.UpperLeft,
    };
    private readonly Label _txtTutNo = new() { Font = Fonts.Head, Height = 44, Alignment = Anchor.MiddleLeft };
    private readonly Label _txtTutMaxNum = new() { Font = Fonts.Strong, Height = 38, Alignment = Anchor.LowerLeft };
    private readonly Label _txtClearInfo = new()
    {
        Font = Fonts.Strong, Width = 380, Height = 34, Fit = (16, 23), Alignment = Anchor.MiddleLeft,
    };
    private readonly Image _charaImage = new() { Width = 280, Height = 330, PreserveAspect = true, Enabled = false };
    /// <summary>
    /// Two places, so a third reward of a lesson would not be shown.
    /// </summary>
    private readonly RewardIconsReference[] _rewardIcons = [new(), new()];
    private readonly Row _rewardIconsRoot;
    private readonly Image _rewardTreasure = new() { Width = 130, Height = 130, PreserveAspect = true };
    private readonly RarityUI _cardTreasureRarity = new();
    private readonly Row _rewardTreasureRoot;

    public TutDialogMissionInfo()
    {
        _cardTreasureRarity.Transform.LocalScale = Vector3.One * 0.8f;
        _rewardIconsRoot = new Row { Gap = 24, Align = Align.Center, Children = [.. _rewardIcons.Select(icon => icon.Root)] };
        _rewardTreasureRoot = new Row { Gap = 8, Align = Align.Center, Children = [_rewardTreasure, _cardTreasureRarity] };
        Layout = new Row
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center,
            Children =
            [
                _charaImage,
                new Column
                {
                    Gap = 8, Width = 480, Align = Align.Start,
                    Children =
                    [
                        new Row
                        {
                            Gap = 16, Align = Align.Center,
                            Children = [new Row { Align = Align.Center, Children = [_txtTutNo, _txtTutMaxNum] }, _txtTitle],
                        },
                        _txtCaption,
                        new Row
                        {
                            Gap = 8, Align = Align.Center,
                            Children = [new Image(Art.IconCheck) { Width = 34, Height = 34 }, _txtClearInfo],
                        },
                        new Image(Art.Hollow) { Width = 480, Height = 160, Children = [_rewardIconsRoot, _rewardTreasureRoot] },
                    ],
                },
            ],
        };
    }

    public void Init(long gymId, int maxTutNum)
    {
        // An unknown lesson leaves the page as it was.
        if (MasterdataManager.Get<MstGymRecord>(gymId) is not { } gym)
            return;

        // The number is the lesson's place in the order, not its id. The third of 10 reads "3" in
        // this label and "/10" in the one beside it.
        _txtTutNo.Text = gym.OrderId.ToString(CultureInfo.InvariantCulture);
        _txtTutMaxNum.Text = string.Create(CultureInfo.InvariantCulture, $"/{maxTutNum}");
        (_txtTitle.Text, _txtCaption.Text) = (gym.Title ?? "", gym.Caption ?? "");
        SpriteManager.GetSprite(Guide, _charaImage.Reveal);
        // WinCheck decides the text: 0 takes the message for finishing, any other value the one
        // for a battle.
        _txtClearInfo.Text = Message.Get(gym.WinCheck != 0
            ? MstMessageEnum.TutorialClearCheckBattle
            : MstMessageEnum.TutorialClearCheckFinish);
        ShowRewards([.. MasterdataManager.All<MstGymRewardRecord>().Where(reward => reward.GymId == gymId)]);
    }

    private void ShowRewards(MstGymRewardRecord[] rewards)
    {
        // The first reward decides for all of them which row is used. Items and cards may be
        // mixed, as both go to the icons, but a pack counts only in first place. Without rewards
        // the type is 0.
        var type = (MstItemTypeEnum)(rewards.FirstOrDefault()?.ItemType ?? 0);
        _rewardIconsRoot.IsShown = type is MstItemTypeEnum.ITEM or MstItemTypeEnum.CARD;
        // Hidden until the picture comes, so that a treasure from an earlier call isn't seen with
        // this lesson.
        _rewardTreasureRoot.IsShown = false;
        if (_rewardIconsRoot.IsShown)
        {
            // ElementAtOrDefault gives null past the end, and Show hides such a place: a single
            // reward fills the first and hides the second.
            for (var place = 0; place < _rewardIcons.Length; place++)
                _rewardIcons[place].Show(rewards.ElementAtOrDefault(place));
        }
        else if (type is MstItemTypeEnum.CARDPACK or MstItemTypeEnum.AUTOCARDPACK
            && MasterdataManager.Get<MstCardpackRecord>(rewards[0].ItemId) is { } pack)
        {
            // The type was read from the first reward, so rewards[0] exists whenever this branch
            // is reached. The row appears only together with its picture.
            SpriteManager.Instance.GetItemTreasureIcon(pack, isBig: false, icon =>
            {
                _rewardTreasureRoot.IsShown = true;
                _rewardTreasure.Sprite = icon;
            });
            // This doesn't wait for the picture. The rarity lies in the same row, so it stays
            // unseen until the row is shown.
            SetTreasureRarityInfo(pack.Id);
        }
    }

    /// <summary>The best cards that are certainly in the pack. Of equal ones the first entry counts.</summary>
    private void SetTreasureRarityInfo(long packId)
    {
        var cards = DataManager.Instance.DisplayCardPackMstData?.Find(data => data.PackId == packId)?.LotteryRarityCardCount ?? [];
        // An entry counts only if at least one such card is sure. Of rarity 3 with Min 2 and
        // rarity 5 with Min 0, the second drops out, so rarity 3 is shown with 2 cards.
        var best = cards.Where(count => count.Min >= 1).MaxBy(count => count.Rarity);
        // Without pack data or a sure card the rarity is hidden, rather than left with the values
        // of an earlier pack.
        _cardTreasureRarity.IsShown = best is { Rarity: >= 1 };
        if (best is { Rarity: >= 1 })
            _cardTreasureRarity.Set((int)best.Rarity, (int)best.Min);
    }

    /// <summary>A place for a thing or a card.</summary>
    private sealed class RewardIconsReference
    {
        private readonly ItemUI _item = ItemUI.MakeReward();
        private readonly CardUI _card = CardUI.MakeReward();

        /// <summary>
        /// The thing and the card share this one panel, so hiding it hides both.
        /// </summary>
        public RewardIconsReference() => Root = new Panel { Width = 124, Height = 144, Children = [_item, _card] };

        public Panel Root { get; }

        public void Show(MstGymRewardRecord? reward)
        {
            Root.IsShown = reward is not null;
            if (reward is not null)
            {
                // Both views go in with their scene objects, so that one call of SetUI serves
                // either kind of reward by its type, id and count.
                var cell = new MstItemUIInitializer
                {
                    ItemUI = _item, ItemUIRoot = _item.SceneObject, CardUI = _card, CardUIRoot = _card.SceneObject,
                };
                cell.SetUI((int)reward.ItemType, reward.ItemId, reward.ItemCnt);
            }
        }
    }
}
