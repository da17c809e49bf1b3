using System.Globalization;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;

namespace Qel.Client.App;

/// <summary>The texts of the game in the player's language.</summary>
public static class Message
{
    private const string NoName = "dummy";

    /// <summary>Empty where there is no such text.</summary>
    public static string Get(MstMessageEnum message) => Get((long)message);

    public static string Get(long id) =>
        MasterdataManager.Get<MstMessageRecord>(id) is { } record ? InLanguage(record.Jp, record.En) : "";

    /// <summary>Fills in the places that the text leaves open.</summary>
    public static string Get(MstMessageEnum message, params object?[] args) =>
        string.Format(CultureInfo.InvariantCulture, Get(message), args);

    public static string GetBattleErrorText(MstBattleErrorEnum error, string? errorCode = null) => error switch
    {
        MstBattleErrorEnum.Title => Get(MstMessageEnum.Error),
        MstBattleErrorEnum.Fatal => Get(MstMessageEnum.ShowErrorCode, errorCode),
        MstBattleErrorEnum.OffLine => Get(MstMessageEnum.OfflineGotoTitle),
        MstBattleErrorEnum.UnknownRoomAudience => Get(MstMessageEnum.AlreadyFinishBattleMovie),
        _ => Get(MstMessageEnum.AlreadyFinishBattle),
    };

    /// <summary>What a code in the server's answer means for the player; empty for codes that mean nothing.</summary>
    public static string GetErrorMessage(int resCode) =>
        (Enum.IsDefined((AppResCode)resCode) || Enum.IsDefined((ServiceResCode)resCode))
        && MasterdataManager.Get<MstRescodeMessageRecord>().Records?.FirstOrDefault(row => row.Id == resCode) is { } record
            ? InLanguage(record.Jp, record.En)
            : "";

    /// <summary>Currencies have one name, whether they were paid for or not.</summary>
    public static string GetItemName(MstItemEnum item) => item switch
    {
        MstItemEnum.GOLD or MstItemEnum.FREEGOLD => Get(MstMessageEnum.Gold),
        MstItemEnum.CRYSTAL or MstItemEnum.FREECRYSTAL => Get(MstMessageEnum.Crystal),
        MstItemEnum.TOWERSTONE => Get(MstMessageEnum.TowerStone),
        MstItemEnum.BETTICKET => Get(MstMessageEnum.BetChip),
        MstItemEnum.BETCOIN => Get(MstMessageEnum.BetCoin),
        _ => "",
    };

    /// <summary>A name as it stands within a sentence: English begins it with a capital only where it stands alone.</summary>
    public static string WithinSentence(string? name) =>
        GameSetting.Lang == LanguageType.English && name is { Length: > 0 } ? char.ToLowerInvariant(name[0]) + name[1..] : name ?? "";

    /// <summary>A place in a ranking, such as "3位" or "3rd".</summary>
    public static string GetPlace(long place) => place + (GameSetting.Lang, place % 100, place % 10) switch
    {
        (LanguageType.English, not 11, 1) => "st",
        (LanguageType.English, not 12, 2) => "nd",
        (LanguageType.English, not 13, 3) => "rd",
        _ => Get(MstMessageEnum.RankingOrder),
    };

    /// <summary>A suggestion for new players.</summary>
    public static string GetRandomUserName(Random dice) =>
        MasterdataManager.Get<MstInitialPlayerNameRecord>().Records is { Length: > 0 } names
            ? names[dice.Next(names.Length)].Name ?? NoName
            : NoName;

    private static string InLanguage(string? japanese, string? english) =>
        GameSetting.Lang == LanguageType.Japanese ? JapaneseBlanks.Close(japanese ?? "") : english ?? "";
}
