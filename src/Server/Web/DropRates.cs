/*
 * Builds the HTML page with the odds of a card pack, as the asking player would meet them. Write
 * checks session, account and query, loads the player, finds the offer in his Catalogue and takes
 * the pack from its items. Page then lists the cards to choose from, each lot with its rates, and
 * the other items. The player's league and the season decide which cards count.
 */
using System.Globalization;
using System.Net;
using System.Text;
using Microsoft.AspNetCore.Http;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ShopDef;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstMessageEnum;

namespace Qel.Server;

/// <summary>The page that tells how likely each card of a pack on offer is, for the player who asks.</summary>
internal sealed class DropRates(GameServer server)
{
    /// <returns>Null if nobody is logged in, or there is no such pack.</returns>
    public byte[]? Write(string? sessionId, IQueryCollection query)
    {
        // Held until the page is done, because Page still reads the player and his season while it
        // writes.
        lock (server.Turn)
        {
            // Past this check all four values are set. A missing or signed number fails like an
            // unknown session does.
            if (server.Sessions.Find(sessionId) is not { } session || server.Accounts.Find(session.AccountId) is not { } account
                || !int.TryParse(query["shopType"], NumberStyles.None, CultureInfo.InvariantCulture, out var shop)
                || !long.TryParse(query["mstId"], NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            {
                return null;
            }

            var (user, state) = server.Players.Load(session.UserId);
            var player = new Player(server, session, account, user, state);
            // The cast takes any number. One that FindOffer doesn't know ends in its last case, as
            // null.
            var offer = FindOffer(new Catalogue(player), (ShopTypeEnum)shop, id);
            // Only the first card pack of an offer gets a page. An offer without one gives null.
            var pack = offer?.Items.Find(item => item.ItemType == MstItemTypeEnum.AUTOCARDPACK);
            return pack is null ? null : Encoding.UTF8.GetBytes(new Page(player, pack.ItemId).Write());
        }
    }

    /// <summary>
    /// The shop type picks the list in which the id is looked up, so the same id under another type
    /// is another offer or none.
    /// </summary>
    private static Offer? FindOffer(Catalogue catalogue, ShopTypeEnum shop, long id) => shop switch
    {
        ShopTypeEnum.Sale => catalogue.Sales.FirstOrDefault(offer => offer.Id == id),
        ShopTypeEnum.PremiumCardPack => catalogue.Premium.FirstOrDefault(offer => offer.Id == id),
        ShopTypeEnum.SaleCardPack => catalogue.StepUpPacks.FirstOrDefault(pack => pack.Offer.Id == id)?.Offer,
        ShopTypeEnum.PurchaseCardPack => catalogue.FindInStore(id),
        _ => null,
    };

    private sealed class Page(Player player, long packId)
    {
        /// <summary>
        /// DisplayData must be there. The league is used twice: for the contents of the pack and
        /// for the cards that can be drawn.
        /// </summary>
        private readonly long _league = player.User.DisplayData!.LeagueId;
        private readonly StringBuilder _html = new();

        public string Write()
        {
            var season = player.Season;
            // First throws if the season has no row for the pack, so an offered pack must have
            // one.
            var pack = season.Rows<MstCardpackRecord>().First(row => row.Id == packId);
            var contents = PackContents.Find(packId)!.In(_league);
            Add("h1", $"{Localize(pack._name)} {Text(WebCardPackLotteryRate1)}");
            Add("p", Text(WebCardPackLotteryRate13));
            // ChoiceId is looked up only if the contents have a choice. Other packs need no such
            // row.
            if (contents.Choice is { } choice)
                AddChoice(choice, season.Rows<MstCardpackChoiceRecord>().First(row => row.Id == pack.ChoiceId));
            foreach (var lot in contents.Cards)
                AddLot(lot);
            Add("h2", Text(WebCardPackLotteryRate18));
            AddList(from lot in contents.Items
                    let item = season.Rows<MstItemRecord>().First(row => row.Id == (long)lot.Item)
                    select $"{Localize(item._name)} ×{Range(lot.Min, lot.Max)}");
            Add("p", $"{Text(WebCardPackLotteryRate12)} {Text(WebCardPackLotteryRate11)}");
            // The head is put in front only now, as _html holds just the body.
            return $"<!doctype html>\n<meta charset=\"utf-8\">\n{_html}";
        }

        /// <summary>
        /// 3 and 3 give "3", 3 and 5 give "3–5".
        /// </summary>
        private static string Range(int min, int max) => min == max ? $"{min}" : $"{min}–{max}";

        private void AddChoice(CardLot choice, MstCardpackChoiceRecord row)
        {
            Add("h2", $"{Text(WebCardPackLotteryRate15)} ×{choice.Max}");
            // Candidates narrows the ids of that rarity down by the choice's row, and NameOf turns
            // what is left into names.
            AddList(PackDraw.Candidates(row, [.. CardsOf(choice.Rarity).Select(card => card.Id)]).Select(NameOf));
        }

        /// <summary>All cards of a rarity are equally likely.</summary>
        private void AddLot(CardLot lot)
        {
            var cards = CardsOf(lot.Rarity);
            // The share of the rarity's cards that a lot brings, times the lot's chance in
            // percent. With 2 kinds, 40 cards and a chance of 100, each card has 2 / 40 × 100 =
            // 5%. More kinds than cards would pass 1, hence the cap. Without any cards the result
            // is never shown, as the list is empty.
            var rate = Math.Min(1, (double)lot.Kinds / cards.Length) * lot.Chance;
            var kind = Text(lot.Chance == 100 ? WebCardPackLotteryRate8 : WebCardPackLotteryRate9);
            Add("h2", $"{lot.Rarity} {kind} ×{Range(lot.Min, lot.Max)}: {lot.Chance}%");
            // At most two decimals: 5 stays "5%", 33.333 becomes "33.33%".
            AddList(cards.Select(card => string.Create(CultureInfo.InvariantCulture, $"{NameOf(card.Id)}: {rate:0.##}%")));
        }

        /// <summary>
        /// The length of this array divides the rate in AddLot, so another filter changes the odds
        /// shown as well as the names.
        /// </summary>
        private MstCardRecord[] CardsOf(MstRarityEnum rarity) =>
            [.. player.Season.Rows<MstCardRecord>()
                .Where(card => card.Rarity == (int)rarity && PackDraw.IsDrawn(card, _league, player.Season.Time))];

        private string NameOf(long cardId) => Localize(player.Season.Rows<MstCardRecord>().First(card => card.Id == cardId)._name);

        /// <summary>
        /// Escapes the text itself, so callers pass it plain. Text that was escaped before would
        /// show its entities.
        /// </summary>
        private void Add(string tag, string text) =>
            _html.Append(CultureInfo.InvariantCulture, $"<{tag}>{WebUtility.HtmlEncode(text)}</{tag}>\n");

        private void AddList(IEnumerable<string> lines)
        {
            _html.Append("<ul>\n");
            foreach (var line in lines)
                Add("li", line);
            _html.Append("</ul>\n");
        }

        /// <summary>
        /// Each message used here needs a row, as First throws without one. Players of any language
        /// but Japanese get the English text.
        /// </summary>
        private string Text(MstMessageEnum id)
        {
            var row = player.Season.Rows<MstMessageRecord>().First(row => row.Id == (long)id);
            return (player.Language == LanguageType.Japanese ? row.Jp : row.En) ?? "";
        }

        /// <summary>Master texts are Japanese.</summary>
        private string Localize(string? text) => player.Season.Localize(text, player.Language);
    }
}
