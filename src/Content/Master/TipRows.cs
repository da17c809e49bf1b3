using Qel.Content.Master.Pieces;
using Qel.Content.Portraits;
using Qel.Shared.Master;

namespace Qel.Content.Master;

/// <summary>What players read while the game loads: how it is played, and what each card is good at.</summary>
internal static class TipRows
{
    /// <summary>Of two tips one is about a card, as long as the player has few.</summary>
    private const int PlainWeight = 2;

    /// <summary>Of <see cref="_plain"/>: its picture says the same.</summary>
    private const int DrawTip = 4;

    /// <summary>Also of <see cref="_plain"/>: one picture shows both.</summary>
    private static readonly int[] _guardTips = [5, 7];

    private static readonly Text[] _plain =
    [
        ("MPは、時間がたつとたまります。高いカードは、ためてから出そう。", "MP fills up over time. Save some before you play an expensive card."),
        ("カードは、数字キーの1から4でも えらべます。", "You can also choose cards with the keys 1 to 4."),
        ("右クリックで、カードや線をとりけせます。", "A right click takes back a card or a line."),
        ("フィールドのなかまから線をひくと、\nとっておきの技が出ます。", "Draw a line from a friend on the field, and you will see its special move."),
        ("大きい子のうしろに、\n遠くからねらうなかまをならべよう。", "Send the big ones first, and right behind them those who shoot."),
        ("空をとぶ敵には、\nとどく技と、とどかない技が あります。カードで たしかめよう。", "Not everyone can hit flying foes. The card tells you who can."),
        ("敵がタワーに近づいたら、まずは とおせんぼ。", "When foes come near your tower, put somebody in their way first."),
        ("おわりが近づくと、まわりが灰色になって、時間がすこし 止まります。そのあとは、MPがはやく たまります。", "Towards the end, everything turns grey and time stops for a moment.\nAfter that, MP fills up faster."),
        ("スタンプで、相手に あいさつしよう。", "Say hello to your opponent with a stamp."),
        ("負けたバトルのあとは、\nカードを1枚だけ かえてみよう。", "After a lost battle, try changing just one card."),
    ];

    public static IEnumerable<IMasterRecord> All()
    {
        foreach (var (index, text) in _plain.Index())
        {
            var id = index + 1;
            yield return new MstTipsTextRecord { Id = id, _tipsText = text.Japanese };
            yield return new MstTipsRecord { Id = id, TextId = id, Weight = PlainWeight, ImagePath = PictureOf(id) };
        }

        // Cards tell about themselves, so these tips have no text of their own.
        foreach (var card in CardTexts.All)
            yield return new MstTipsRecord { Id = (long)card.Id, CardId = (long)card.Id, TipsType = MstTipsTypeEnum.Chara, Weight = 1 };
    }

    public static IEnumerable<Text> Texts => _plain;

    private static string? PictureOf(int id) =>
        id == DrawTip ? TipPictures.Draw : _guardTips.Contains(id) ? TipPictures.Guard : null;
}
