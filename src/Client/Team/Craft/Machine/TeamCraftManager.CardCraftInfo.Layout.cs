/*
 * Builds the desk: from top to bottom the lucky cards, ten places in two rows, the count with the
 * expected yield, and the buttons to select and to craft. The speech element and the mouth come
 * from the caller; the desk fills the one with text and aims the card flight at the other, but
 * adds neither to its own children. The other part of the class fills these elements in Initialize
 * and SetupCardSelectArea. The buttons get no click action here.
 */
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

public sealed partial class TeamCraftManager
{
    public sealed partial class CardCraftInfo
    {
        /// <summary>
        /// SetCardImage fills no more than these places, so with an allowance above 10 some cards
        /// would have none to lie on.
        /// </summary>
        private const int Places = 10;
        private const int PlacesInRow = 5;
        private const int LuckyCards = 3;
        private const float LuckyScale = 0.5f;

        /// <summary>
        /// The order counts: SetCardImage puts the chosen cards first, and DeskMotions starts the
        /// flight from place i at i * 0.24 s.
        /// </summary>
        private readonly TeamCraftCardIcon[] _cardImageRoot = [.. Enumerable.Range(0, Places).Select(_ => new TeamCraftCardIcon())];
        private readonly CardUI[] _luckyCardImages = [.. Enumerable.Range(0, LuckyCards).Select(_ => TeamCraftCardIcon.MakeCard())];
        private readonly Animator _craftAnimator = new();
        private readonly Label _selectNow = new() { Font = Fonts.Head };
        private readonly Label _selectMax = new() { Font = Fonts.Strong };
        /// <summary>
        /// Hidden while nothing is chosen; the speech shows instead.
        /// </summary>
        private readonly Row _counter;
        private readonly Label _selectBalloonText = new() { Font = Fonts.Strong, Alignment = Anchor.MiddleCenter };
        private readonly RestTime _restTime = new() { Font = Fonts.Strong, Alignment = Anchor.MiddleCenter };
        /// <summary>
        /// The position is the number of different items minus 1, and SetDeliverables picks the row
        /// that way. A case with three items would need a third entry here.
        /// </summary>
        private readonly DeliverablesInfo[] _deliverablesInfos = [new(items: 1), new(items: 2)];

        /// <param name="mouth">Where the cards fly.</param>
        /// <param name="speech">What Tovrin says while nothing is chosen stands in this.</param>
        internal CardCraftInfo(Component mouth, Element speech)
        {
            _selectBalloonRoot = speech;
            speech.Add(new Row
            {
                Stretch = new Border(22, 12, 22, 14), Pack = Align.Center, Align = Align.Center,
                Children = [_selectBalloonText, _restTime],
            });
            // Flights are made for all ten places at once; a place without a card just moves a
            // hidden picture.
            _craftAnimator.States = DeskMotions.Make(_cardImageRoot, mouth);
            _counter = new()
            {
                Gap = 4, Align = Align.End, Height = 40,
                Children = [_selectNow, new Label("/") { Font = Fonts.Strong }, _selectMax],
            };
            With = [_craftAnimator];
            Children =
            [
                new Column
                {
                    Stretch = 0, Gap = 8, Align = Align.Stretch, Pack = Align.Center,
                    Children =
                    [
                        MakeLuckyRow(),
                        .. _cardImageRoot.Chunk(PlacesInRow).Select(row => new Row { Gap = 4, Pack = Align.Center, Children = row }),
                        new Row
                        {
                            Height = 52, Gap = 16, Align = Align.Center, Pack = Align.Center,
                            Children = [_counter, .. _deliverablesInfos],
                        },
                        new Row { Gap = 8, Pack = Align.Center, Children = [SelectButton, CreateButton] },
                    ],
                },
            ];
        }

        public OvButton SelectButton { get; } = new(Message.Get(MstMessageEnum.SelectCard), ButtonLook.Sky) { Width = 238, Height = 68 };

        /// <summary>
        /// Initialize changes just the look of this button when the machine has had its cards,
        /// while SelectButton is disabled.
        /// </summary>
        public OvButton CreateButton { get; } = new(Words.Of("クラフト！"), ButtonLook.Gold)
        {
            Width = 238, Height = 68, Se = OvButton.SeType.None,
        };

        public OvButton RuleInfoButton { get; } = new(Art.IconInfo, ButtonLook.RoundSky) { Width = 52, Height = 52 };

        private readonly Element _selectBalloonRoot;

        private Row MakeLuckyRow() => new()
        {
            Height = 76, Gap = 8, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                new Image(Art.IconLucky) { Width = 46, Height = 46 },
                new Label(Words.Of("ラッキーカード")) { Font = Fonts.Strong },
                .. _luckyCardImages.Select(card =>
                {
                    (card.IsShown, card.Transform.LocalScale) = (true, new(LuckyScale));
                    // The panel takes the scaled size, so that the row reserves the room the small
                    // picture fills and not that of a full card.
                    return new Panel { Width = CardUI.CardWidth * LuckyScale, Height = CardUI.CardHeight * LuckyScale, Children = [card] };
                }),
                RuleInfoButton,
            ],
        };

        /// <summary>What the chosen cards will bring: one or two things, and experience.</summary>
        private sealed class DeliverablesInfo : Element
        {
            private readonly (Image Image, Label Num)[] _itemInfos;

            public DeliverablesInfo(int items)
            {
                // One pair more than there are items, since the last is for the experience.
                _itemInfos = [.. Enumerable.Range(0, items + 1)
                    .Select(_ => (new Image { Width = 46, Height = 46, PreserveAspect = true }, new Label { Font = Fonts.Strong }))];
                IsShown = false;
                Layout = new Row
                {
                    Gap = 16, Align = Align.Center,
                    Children =
                    [
                        new Image(Art.IconNext) { Width = 30, Height = 30, Color = Inks.SoftInk },
                        .. _itemInfos.Select(info => new Row { Gap = 2, Align = Align.Center, Children = [info.Image, info.Num] }),
                    ],
                };
            }

            /// <summary>
            /// The list has to be as long as the number given to the constructor; one item more
            /// would land on the pair for the experience.
            /// </summary>
            public void Show(List<ItemModel> items, int exp)
            {
                for (var i = 0; i < items.Count; i++)
                {
                    // A local of its own for the callback: the loop variable i is shared by the
                    // rounds and would have moved on if the icon came later.
                    var image = _itemInfos[i].Image;
                    SpriteManager.GetItemIconInfo(items[i].ItemType, items[i].ItemId, (_, icon) => image.Reveal(icon));
                    _itemInfos[i].Num.Text = Digits(items[i].ItemCount);
                }

                (_itemInfos[^1].Image.Sprite, _itemInfos[^1].Num.Text) = (Art.IconExperience, Digits(exp));
            }
        }
    }
}
