/*
 * Works out up to two notices from the master tables at the season's time and stores nothing: one
 * for a season that has just begun, one while a special battle reward runs. Their ids depend only
 * on the occasion, so asking again yields the same ones.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;

namespace Qel.Server;

/// <summary>What is new in the league. Clients show each notice once, so every occasion has an id of its own.</summary>
internal static class News
{
    private const long FirstSeason = 1_000_000;
    /// <summary>
    /// The start's day number is added: 2024-01-01 gives 2,738,885. Season notices stay below this
    /// range while season ids are under a million.
    /// </summary>
    private const long FirstGoldenDay = 2_000_000;

    private static readonly TimeSpan _beginning = TimeSpan.FromDays(7);

    public static IEnumerable<NotificationInfo> Of(Season season, LanguageType language)
    {
        var isJapanese = language == LanguageType.Japanese;
        // No notice in a pause between seasons, nor from exactly seven days after the start.
        if (season.Current is { } current && season.IsIn(current.Start, current.Start + _beginning))
        {
            // Without an English entry the name stays Japanese, even inside the English title.
            var name = season.Localize(current._name, language);
            yield return new()
            {
                NotificationId = FirstSeason + current.Id, NotificationType = NotificationType.Large, LanguageType = language,
                NotificationGroupId = FirstSeason, BannerFileName = "News_Season",
                Title = isJapanese ? $"{name}がはじまりました！" : $"The {name} has begun!",
                Message = isJapanese ? "新しいマップで、てっぺんをめざそう。" : "New maps await. How high will you climb?",
            };
        }

        // BattleReward sorts by IsDefault, so a running occasion hides the usual row, which gets
        // no notice.
        if (season.BattleReward is { IsDefault: 0 } boost)
        {
            yield return new()
            {
                NotificationId = FirstGoldenDay + DateOnly.FromDateTime(boost.Start).DayNumber,
                NotificationType = NotificationType.Small, LanguageType = language,
                IconFileName = "News_Gold",
                Title = isJapanese ? "ゴールドウィーク" : "Golden week",
                Message = isJapanese ? $"いま、勝つたびに {boost.WinGold}ゴールド！" : $"Every win brings {boost.WinGold} gold now!",
            };
        }
    }
}
