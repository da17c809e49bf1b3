/*
 * Makes one record per link type in the table, with the enum's number as Id, its name as Value and
 * the Japanese label on the button.
 */
using Qel.Shared.Master;
using static Qel.Shared.Master.MstWebLinkTypeEnum;

namespace Qel.Content.Master;

/// <summary>Where buttons in missions lead, and what stands on them.</summary>
internal static class WebLinkRows
{
    /// <summary>
    /// A type without an entry gets no record. A type entered twice would keep the later label
    /// silently, since index initializers overwrite.
    /// </summary>
    private static readonly Dictionary<MstWebLinkTypeEnum, Text> _labels = new()
    {
        [INNER_WEB] = ("よむ", "Read"), [OUTER_WEB] = ("よむ", "Read"), [NO_LINK] = ("とじる", "Close"),
        [DAILY] = ("ショップへ", "To the shop"), [CARD_CRAFT] = ("クラフトへ", "To the crafts"), [PREMIUM] = ("宝箱へ", "To the chests"), [SALE] = ("セールへ", "To the sale"),
        [CRISTAL_SHOP] = ("クリスタルへ", "To the crystals"), [GOLD_SHOP] = ("ゴールドへ", "To the gold"), [VIP_SHOP] = ("パスへ", "To the passes"), [BETCHIP] = ("コインの店へ", "To the coin shop"),
        [HOME] = ("リーグへ", "To the league"), [DECK] = ("デッキへ", "To the decks"), [BATTLELIVE] = ("観戦へ", "Watch"), [PROFILE] = ("プロフィールへ", "To my profile"),
        [TEAM] = ("チームへ", "To my team"), [BATTLE] = ("バトルへ", "To battle"),
    };

    /// <summary>
    /// Holds "Read" twice, for two link types; WordRows drops the repetition.
    /// </summary>
    public static IEnumerable<Text> Texts => _labels.Values;

    public static IEnumerable<IMasterRecord> All() =>
        _labels.Select(label => new MstWebLinkTypeRecord
        {
            Id = (long)label.Key, Value = label.Key.ToString(), _buttonName = label.Value.Japanese,
        });
}
