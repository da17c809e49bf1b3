/*
 * Builds the exchange rules as two tables, one for ordinary cards and one for lucky ones, under a
 * line with the player's league and his allowances. The constructor makes the rows without
 * numbers, and Initialize must be called to fill them. It picks the masterdata rows by rarity and
 * luck, lets GetRewardNumbers boil them down to one number per kind, and passes these to the
 * RuleItem of that row. The order of RuleItem.Kind ties numbers, labels and icons together.
 */
namespace Qel.Client.App;

/// <summary>How many cards the machine takes from players of this league, and what it gives for each.</summary>
public sealed class TeamDialogCraftExchangeRule : DialogContents
{
    /// <summary>
    /// Rows in each table. Index i stands for rarity i + 1, in the badges as well as in the
    /// masterdata query.
    /// </summary>
    private const int Rarities = 2;

    private readonly Label _leagueRank = new() { Font = Fonts.Head };
    private readonly Label _disposalNormal = new() { Font = Fonts.Strong };
    private readonly Label _disposalRare = new() { Font = Fonts.Strong };
    private readonly RuleItem[] _luckyRules = [.. Enumerable.Range(0, Rarities).Select(_ => new RuleItem())];
    private readonly RuleItem[] _normalRules = [.. Enumerable.Range(0, Rarities).Select(_ => new RuleItem())];

    public TeamDialogCraftExchangeRule() => Layout = new Column
    {
        Padding = WindowLook.Page, Gap = 8, Width = 860, Align = Align.Stretch,
        Children =
        [
            new Row
            {
                Back = Art.Hollow, Padding = new Border(22, 10), Gap = 16, Align = Align.Center,
                Children = [_leagueRank, new Panel { Grow = 1 }, Badge(1), _disposalNormal, Badge(2), _disposalRare],
            },
            MakeTable(Words.Of("カード1枚で もらえるもの"), null, _normalRules),
            MakeTable(Words.Of("ラッキーカードなら"), Art.IconLucky, _luckyRules),
        ],
    };

    public void Initialize()
    {
        // A league without a record gives null, which adds nothing to the text, so the word for
        // league stands alone.
        _leagueRank.Text = MasterdataManager.Get<MstLeagueIdRecord>(UserDataSingleton.Instance.userData.LeagueId)?.GetName()
            + Message.Get(MstMessageEnum.League);
        _disposalNormal.Text = Message.Get(MstMessageEnum.CraftRuleNumber, CraftAllowance.Of(TeamConstants.Rarity.N));
        _disposalRare.Text = Message.Get(MstMessageEnum.CraftRuleNumber, CraftAllowance.Of(TeamConstants.Rarity.R));
        for (var i = 0; i < Rarities; i++)
        {
            // Both sets are worked out before any text is set, because the lucky row is coloured
            // by comparison with the normal one.
            var (lucky, normal) = (GetRewardNumbers(RowsOf(i + 1, lucky: 1)), GetRewardNumbers(RowsOf(i + 1, lucky: 0)));
            for (var kind = RuleItem.Kind.CraftCard; kind < RuleItem.Kind.Max; kind++)
            {
                // If a card brings 100 gold and a lucky one 200, the 200 is coloured as a gain.
                // Where both bring 100, the lucky number keeps the usual ink.
                _luckyRules[i].SetText(kind, lucky[(int)kind], isBonus: lucky[(int)kind] != normal[(int)kind]);
                _normalRules[i].SetText(kind, normal[(int)kind], isBonus: false);
            }
        }
    }

    /// <summary>What a card brings by the rows for it: craft cards, gold, experience, and points for the pot.</summary>
    public static int[] GetRewardNumbers(List<MstCraftResourceRecord> records)
    {
        // Indexed by Kind. What no row mentions stays 0, so an empty list gives four zeros and the
        // table shows "x0".
        var numbers = new int[(int)RuleItem.Kind.Max];
        foreach (var row in records)
        {
            // Rows that aren't items matter here for their experience alone; their item number is
            // ignored.
            if (row.ItemType != (long)MstItemTypeEnum.ITEM)
            {
                // A row without experience must not wipe out what an earlier row has set.
                if (row.Exp != 0)
                    numbers[(int)RuleItem.Kind.Exp] = row.Exp;
            }
            else if (row.ItemId is (long)MstItemEnum.GOLD or (long)MstItemEnum.FREEGOLD)
            {
                // Set and not added up: after rows of 100 and 50 the result is 50. Both sorts of
                // gold share this slot.
                numbers[(int)RuleItem.Kind.Gold] = row.ItemNum;
            }
            else if (CraftMachineRules.IsCraftCard(row.ItemId))
            {
                numbers[(int)RuleItem.Kind.CraftCard] = row.ItemNum;
                // The points are reckoned from the same row as the card number, so the two belong
                // together even if a later craft card row replaces them.
                numbers[(int)RuleItem.Kind.CatPoint] = CraftMachineRules.PointsOf(
                    row.ItemId, row.ItemNum, MasterdataManager.All<MstCraftcardCountCoefficientRecord>());
            }
        }

        return numbers;
    }

    private static List<MstCraftResourceRecord> RowsOf(int rarity, int lucky) =>
        [.. MasterdataManager.All<MstCraftResourceRecord>().Where(row => row.Lucky == lucky && row.Rarity == rarity)];

    private static Image Badge(int rarity) => new() { Sprite = SpriteManager.Instance.GetRarityIcon(rarity), Width = 70, Height = 42 };

    private static Image Icon(Sprite sprite) => new(sprite) { Width = 44, Height = 44 };

    private static Column MakeTable(string title, Sprite? icon, RuleItem[] rules) => new()
    {
        Gap = 4, Align = Align.Stretch,
        Children =
        [
            new Row
            {
                // Without an icon an empty array is spread here, so the title is the row's single
                // child and no gap precedes it.
                Height = 40, Gap = 8, Align = Align.Center,
                Children = [.. icon is null ? (Element[])[] : [Icon(icon)], new Label(title) { Font = Fonts.Strong }],
            },
            .. rules.Select((rule, i) => rule.MakeRow(i + 1)),
        ],
    };

    /// <summary>What one card brings.</summary>
    public sealed class RuleItem
    {
        /// <summary>
        /// One label per kind, at the index of its value. MakeRow pairs them by position with four
        /// icons, so a new kind needs an icon at the same place; Zip would silently drop a label
        /// without one.
        /// </summary>
        private readonly Label[] _texts = [.. Enumerable.Range(0, (int)Kind.Max).Select(_ => new Label { Font = Fonts.Head, Width = 74 })];

        /// <summary>
        /// The values serve as array indexes from 0 on, and Max is their count. It has to stay
        /// last.
        /// </summary>
        public enum Kind
        {
            CraftCard,
            Gold,
            Exp,
            CatPoint,
            Max,
        }

        /// <param name="kind">Whose number it is.</param>
        /// <param name="num">Per card.</param>
        /// <param name="isBonus">More than usual.</param>
        public void SetText(Kind kind, int num, bool isBonus)
        {
            // Max is refused too, as it is a count and has no label.
            if (kind is < Kind.CraftCard or >= Kind.Max)
                throw new ArgumentOutOfRangeException(nameof(kind), kind, null);

            var text = _texts[(int)kind];
            text.Text = $"x{num}";
            // The colour is set both ways, so a number that was a bonus before goes back to
            // ordinary ink.
            text.Font = text.Font with { Color = isBonus ? Inks.Gain : Inks.Ink };
        }

        /// <summary>
        /// Rarity 1 gets the N craft card icon and any other the R one. The remaining icons are the
        /// same for both.
        /// </summary>
        internal Row MakeRow(int rarity) => new()
        {
            Back = Art.Slip, Height = 62, Padding = new Border(18, 4, 18, 6), Gap = 8, Align = Align.Center, Pack = Align.Center,
            Children =
            [
                Badge(rarity), new Image(Art.IconNext) { Width = 26, Height = 26, Color = Inks.SoftInk },
                .. _texts.Zip(
                    (Sprite[])[rarity == 1 ? Art.IconCraftN : Art.IconCraftR, Art.IconCoin, Art.IconExperience, Art.IconInk],
                    (text, icon) => new Row
                    {
                        Gap = 4, Grow = 1, Pack = Align.Center, Align = Align.Center, Children = [Icon(icon), text],
                    }),
            ],
        };
    }
}
