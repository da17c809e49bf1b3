using System.Globalization;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;

namespace Qel.Client.App;

/// <summary>The texts of the game in the player's language.</summary>
public static partial class Message
{
    /// <summary>Empty where there is no such text.</summary>
    public static string Get(MstMessageEnum message) => Get((long)message);

    public static string Get(long id) =>
        BattleMaster.Tables is not null && BattleMaster.Get<MstMessageRecord>(id) is { } record ? (GameSetting.Lang == LanguageType.Japanese ? record.Jp : record.En) ?? "" : "";

    /// <summary>Fills in the places that the text leaves open.</summary>
    public static string Get(MstMessageEnum message, params object?[] args) =>
        string.Format(CultureInfo.InvariantCulture, Get(message), args);
}
