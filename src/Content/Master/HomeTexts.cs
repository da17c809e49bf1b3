/*
 * Pairs the Japanese wording of home's screens with its English, each tuple becoming a Text.
 */
namespace Qel.Content.Master;

/// <summary>English for what home's stadium, its windows and its celebrations say.</summary>
internal static class HomeTexts
{
    /// <summary>
    /// Built once, so readers share this array and a changed element would show for them all.
    /// </summary>
    public static Text[] All { get; } =
    [
        ("いつもの 画面", "Usual view"), ("まわせる 画面", "Turning view"), ("カメラの 画面", "Camera view"), ("バトルの 見かた", "How battles look"),
        ("リーグアップ！", "League up!"), ("そのまま", "As before"), ("プレイヤーの レベル上限", "Highest player level"),
        ("カードの レベル上限", "Highest card level"), ("ドローカードの 枚数", "Drawing cards"),
        ("シーズンの けっか", "Season result"), ("ランキング", "Ranking"), ("つぎの シーズン", "Next season"), ("自己ベスト！", "Best ever!"), ("ポイント", "points"),
    ];
}
