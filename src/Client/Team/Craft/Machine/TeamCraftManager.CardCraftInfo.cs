/*
 * Runs the desk: it shows the chosen cards, works out what they will bring and plays their way
 * into the machine. Initialize comes first, because it fills CardIcons, which SetCardImage and
 * Feed go through. After a selection SetupCardSelectArea redraws places, counter and yield from
 * the given cards, and SetDeliverables keeps the merged items in CombinedItemList. Feed is a
 * coroutine that plays the flight and leaves the choice itself as it is.
 */
using Qel.Shared.Common;
using Qel.Shared.Constants.Common;
using Qel.Shared.UserTeam;
using SelectCardData = Qel.Client.App.TeamCraftCardSelector.SelectCardData;

namespace Qel.Client.App;

public sealed partial class TeamCraftManager
{
    /// <summary>The desk in front of the machine: lucky cards, the places for those that are offered, and what they will bring.</summary>
    public sealed partial class CardCraftInfo : Element
    {
        /// <summary>
        /// PlayCraftAnimation turns these names into the animator's state names, so State01 to
        /// State03 must match those in DeskMotions.Make; the name for the flight differs and is
        /// translated there.
        /// </summary>
        public enum AnimState
        {
            /// <summary>Nothing is chosen.</summary>
            State01,

            /// <summary>Cards lie there.</summary>
            State02,

            /// <summary>The machine has had its cards for this time.</summary>
            State03,

            /// <summary>They fly into it.</summary>
            State02ToState03,
            Max,
        }

        public List<TeamCraftCardIcon> CardIcons { get; } = [];

        /// <summary>What the cards that are chosen bring, each thing once.</summary>
        public List<ItemModel> CombinedItemList { get; private set; } = [];

        private static UserDataMediator Player => UserDataSingleton.Instance.userData;

        public void Initialize(TeamTopData teamData)
        {
            var team = teamData.BasicData;
            // Zip stops at the shorter side: with two ids the third picture is left as it is, and
            // without team data none is set.
            foreach (var (image, card) in _luckyCardImages.Zip(team?.LuckyCardIds ?? []))
                image.Set(card, 1, 1, 1);
            // Cleared so that a second Initialize does not double the places.
            CardIcons.Clear();
            CardIcons.AddRange(_cardImageRoot);

            // False just when the team data is there and its count is above 0; missing team data
            // lets the player craft.
            var canCraft = team is not { CraftcardCreateCnt: > 0 };
            SelectButton.SetEnable(canCraft);
            CreateButton.Look = canCraft ? ButtonLook.Gold : ButtonLook.Milk;
            (_selectBalloonText.IsShown, _restTime.IsShown) = (canCraft, !canCraft);
            if (canCraft)
            {
                _selectBalloonText.Text = Message.Get(MstMessageEnum.CraftTopPleaseSelect);
            }
            else
            {
                _restTime.StartCountDown(
                    AppTimeUtil.GetNextCraftMachineResetTime(TimeUtil.ServerTime),
                    Message.Get(MstMessageEnum.CraftTopResetTime));
            }
            // Emptied here, since SetupCardSelectArea returns early for an empty choice and does
            // not reach SetDeliverables.
            CombinedItemList = [];
            SetupCardSelectArea([], TeamConstants.Rarity.N, teamData);
            PlayCraftAnimation(canCraft ? AnimState.State01 : AnimState.State03, 1);
        }

        public void SetupCardSelectArea(SelectCardData[] selectCards, TeamConstants.Rarity pageRarity, TeamTopData teamData)
        {
            var isEmpty = selectCards.Length == 0;
            (_selectBalloonRoot.IsShown, _counter.IsShown) = (isEmpty, !isEmpty);
            _selectNow.Text = Digits(selectCards.Sum(card => card.Count));
            _selectMax.Text = Digits(CraftAllowance.Of(pageRarity));
            SetCardImage(selectCards, pageRarity);
            if (isEmpty)
            {
                HideDeliverables();
                return;
            }

            // One id per copy: 2 of card 7 and 1 of card 9 become 7, 7, 9.
            int[] cards = [.. selectCards.SelectMany(card => Enumerable.Repeat((int)card.Id, card.Count))];
            var (_, items, exp) = TeamTool.GetCraftResourceInfo(
                [.. MasterdataManager.All<MstCardRecord>()],
                [.. MasterdataManager.All<MstCraftResourceRecord>()],
                MasterdataManager.Get<MstLeagueRecord>(Player.LeagueId),
                Player.UserId, teamData.BasicData?.LuckyCardIds ?? [], cards);
            SetDeliverables(items, exp);
        }

        public void PlayCraftAnimation(AnimState animState, float normalizedTime) =>
            _craftAnimator.Play(animState == AnimState.State02ToState03 ? "State02To03" : $"{animState}", Math.Clamp(normalizedTime, 0, 1));

        /// <summary>The cards fly into Tovrin's mouth one after another. Ends when the machine has worked on the last one.</summary>
        internal IEnumerator Feed(TovrinView tovrin)
        {
            var cards = CardIcons.Count(icon => icon.Card.IsShown);
            tovrin.Now = TovrinView.Mood.Hungry;
            PlayCraftAnimation(AnimState.State02ToState03, 0);
            for (var card = 0; card < cards; card++)
            {
                Audio.Se.Play(Audio.SeConstants.se_deal_card);
                // Keeps time with the clip in DeskMotions, where card i lands at i * 0.24 + 0.42
                // s: three cards are chewed at 0.42, 0.66 and 0.9 s.
                yield return Wait.Seconds(card == 0 ? DeskMotions.Flight : DeskMotions.Between);
                tovrin.Chew();
                Audio.Se.Play("se_craft_eat");
            }

            yield return Wait.Seconds(0.35f);
            tovrin.Work();
            Audio.Se.Play("se_craft_work");
            yield return Wait.Seconds(1);
        }

        /// <summary>Behind the chosen cards come the free places, and behind them those that each higher league adds.</summary>
        private void SetCardImage(SelectCardData[] selectCards, TeamConstants.Rarity rarity)
        {
            var allowance = CraftAllowance.Of(rarity);
            var cards = selectCards.SelectMany(card => Enumerable.Repeat(card.Id, card.Count)).ToArray();
            if (cards.Length > allowance)
                return;

            // Stored as an array because LeaguesAbove is an iterator, which would run again from
            // its start for each lookup in the loop.
            var leagues = CraftAllowance.LeaguesAbove(rarity).ToArray();
            // With 3 cards, an allowance of 5 and leagues 4, 4, 6 above, places 0 to 2 hold cards,
            // 3 and 4 are free, 5 and 6 name league 4, 7 names league 6, and 8 and 9 are locked
            // for good because ElementAtOrDefault gives 0.
            for (var place = 0; place < CardIcons.Count; place++)
            {
                if (place < cards.Length)
                    CardIcons[place].Selected(cards[place]);
                else if (place < allowance)
                    CardIcons[place].Unselected();
                else if (leagues.ElementAtOrDefault(place - allowance) is not 0 and var league)
                    CardIcons[place].BlockLeague(league);
                else
                    CardIcons[place].BlockParmanent();
            }
        }

        private void SetDeliverables(List<ItemModel> items, int exp)
        {
            if (items.Count == 0)
            {
                HideDeliverables();
                return;
            }

            CombinedItemList = [];
            foreach (var item in items)
            {
                if (CombinedItemList.Find(same => same.ItemId == item.ItemId) is { } same)
                {
                    same.ItemCount += item.ItemCount;
                }
                else
                {
                    // A copy, so that adding up the counts does not change the items that came
                    // from TeamTool.
                    CombinedItemList.Add(new()
                    {
                        ItemType = item.ItemType, ItemId = item.ItemId,
                        ItemCount = item.ItemCount, Tag = item.Tag, UseTag = item.UseTag,
                    });
                }
            }

            // There are rows for one or two different items; three would give index 2, past the
            // end of the array.
            if (CombinedItemList.Count > _deliverablesInfos.Length)
                return;

            for (var i = 0; i < _deliverablesInfos.Length; i++)
                _deliverablesInfos[i].IsShown = i == CombinedItemList.Count - 1;
            _deliverablesInfos[CombinedItemList.Count - 1].Show(CombinedItemList, exp);
        }

        private void HideDeliverables()
        {
            foreach (var info in _deliverablesInfos)
                info.IsShown = false;
        }
    }
}
