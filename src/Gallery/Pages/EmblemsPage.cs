/*
 * Fills one canvas with sprites chosen by the master tables: league emblems in a grid, then rows
 * of item icons, rarity icons and treasure boxes. Build calls Toolkit.Start before it reads tables
 * or sprites, and every picture goes through Put, which counts positions from the upper left
 * corner.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The marks of all leagues on their stadiums' bases and alone, and below them everything that can be won or bought.</summary>
internal static class EmblemsPage
{
    private const int Columns = 9;
    private const int Boxes = 8;

    /// <summary>
    /// One base for every four leagues, picked by place / 4, so the five entries cover the ids 1 to
    /// 20.
    /// </summary>
    private static readonly string[] _bases = ["D", "C", "B", "A", "A"];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return new Canvas
        {
            Name = "Emblems",
            Children =
            [
                new Image(Color.Rgb(0x9FDC7C)) { Stretch = 0 },
                .. MasterdataManager.Get<MstLeagueIdRecord>().Records!.SelectMany(Emblem),
                .. MasterdataManager.Get<MstItemRecord>().Records!.Select((item, i) =>
                    Put(SpriteManager.Instance.GetItemIcon(item), 30 + i * 76, 480, 64)),
                .. Enumerable.Range(1, 4)
                    .Select(rarity => Put(SpriteManager.Instance.GetRarityIcon(rarity), 60, 510 + rarity * 40, 66, 40)),
                .. Enumerable.Range(1, Boxes).SelectMany(Box),
            ],
        }.SceneObject;
    }

    private static IEnumerable<Element> Emblem(MstLeagueIdRecord league)
    {
        // Ids start at 1, places at 0. League 11 has place 10: column 1 and row 1 give x = 178 and
        // y = 254, and 10 / 4 = 2 picks base B.
        var place = (int)league.Id - 1;
        var (x, y) = (40 + place % Columns * 138, 40 + place / Columns * 214);
        var color = Color.Parse(league.Color!);
        yield return Put(Assets.Get<Sprite>($"2D/Emblem/Emblem_LeagueRank{_bases[place / 4]}_Base"), x, y, 96);
        yield return Put(Assets.Get<Sprite>(league.GetEmblemPath(96)), x, y, 96, color: color);
        yield return Put(Assets.Get<Sprite>(league.GetEmblemPath(44)), x + 28, y + 126, 44, color: color);
    }

    private static IEnumerable<Element> Box(int kind)
    {
        var name = $"TreasureBox{kind:00}_00";
        yield return Put(Assets.Get<Sprite>($"2D/Item/TreasureBox/{name}"), 20 + kind * 118, 550, 116);
        yield return Put(SpriteManager.Instance.ItemTreasure!.Find($"{name}_03"), 46 + kind * 118, 660, 56);
    }

    /// <summary>
    /// Callers count y downwards, hence the minus. A height of 0 means a square, and no colour
    /// means white, which leaves the sprite untinted.
    /// </summary>
    private static Image Put(Sprite? sprite, float x, float y, float width, float height = 0, Color? color = null) => new(sprite!)
    {
        Anchor = Anchor.UpperLeft, X = x, Y = -y, Width = width, Height = height == 0 ? width : height, Color = color ?? Color.White,
    };
}
