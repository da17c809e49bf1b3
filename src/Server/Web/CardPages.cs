/*
 * Builds the HTML page of one card as UTF-8 bytes. Write turns the id from the query into a row of
 * the current season and hands it to a new Page, which gathers the parts in one StringBuilder:
 * header, flavor, draw text, strong points, weak points. Texts pass through Encode on their way
 * in, which translates and then escapes them.
 */
using System.Globalization;
using System.Net;
using System.Text;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Server;

/// <summary>The page of each card: who it is, what it does, and whom it meets gladly or not.</summary>
internal sealed class CardPages(GameServer server)
{
    /// <summary>Goes on with the language's folder.</summary>
    public static string Path { get; } = $"{ServerAddresses.PagesPath}/card";

    /// <returns>Null if there is no such card, or nobody may know it yet.</returns>
    public byte[]? Write(string language, string? card)
    {
        var season = new Season(server.MasterData, server.Now);
        // NumberStyles.None lets only digits through: "12" is read, "+12" and " 12" give null, as
        // does a missing card. A row without WebUrl counts as no card.
        return long.TryParse(card, NumberStyles.None, CultureInfo.InvariantCulture, out var id)
            && season.Rows<MstCardRecord>().FirstOrDefault(row => row.Id == id && !string.IsNullOrEmpty(row.WebUrl)) is { } record
            ? Encoding.UTF8.GetBytes(new Page(season, language == "/Ja" ? LanguageType.Japanese : LanguageType.English).Write(record))
            : null;
    }

    /// <summary>
    /// Good for one page, since _html keeps what was added.
    /// </summary>
    private sealed class Page(Season season, LanguageType language)
    {
        private readonly StringBuilder _html = new("<!doctype html>\n<meta charset=\"utf-8\">\n");

        public string Write(MstCardRecord card)
        {
            _html.Append(CultureInfo.InvariantCulture, $"<header data-card=\"{card.Id}\">\n");
            Add("h1", card._name);
            var rarity = (MstRarityEnum)card.Rarity;
            // Towers show their rarity alone, other cards their cost as well.
            Add("p", card.CardType == MstCardTypeEnum.TOWER ? $"{rarity}" : $"{rarity}  {card.Cost} MP");
            _html.Append("</header>\n");
            AddPart(card._flavorTitleText, card._flavorText);
            AddPart(card._drawName, card._drawFlavorText);
            AddPart(card._goodPointTitleText, card._goodPointText, card.StrongCast1Id, card.StrongCast2Id);
            AddPart(card._weekPointTitleText, card._weekPointText, card.WeakPointCast1Id, card.WeakPointCast2Id);
            return _html.ToString();
        }

        /// <summary>Cards that a text is about have pages too.</summary>
        private void AddPart(string? title, string? text, params int[] cards)
        {
            // Without text the whole article is left out, its title and links too.
            if (string.IsNullOrEmpty(text))
                return;

            _html.Append("<article>\n");
            Add("h2", title);
            Add("p", text);
            _html.Append("<p>");
            // An id without a row in the season gives null here, and OfType drops it below.
            var others = cards.Select(id => season.Rows<MstCardRecord>().FirstOrDefault(row => row.Id == id));
            foreach (var other in others.OfType<MstCardRecord>())
            {
                // The link is relative, so a reader stays in the folder of his language.
                _html.Append(
                    CultureInfo.InvariantCulture, $"<a href=\"index.html{other.WebUrl}\">{Encode(other._name)}</a> ");
            }
            _html.Append("</p>\n</article>\n");
        }

        private void Add(string tag, string? text) => _html.Append(CultureInfo.InvariantCulture, $"<{tag}>{Encode(text)}</{tag}>\n");

        /// <summary>
        /// Translation comes first, because Localize needs the text as the master data has it, not
        /// the escaped one.
        /// </summary>
        private string Encode(string? text) => WebUtility.HtmlEncode(season.Localize(text, language));
    }
}
