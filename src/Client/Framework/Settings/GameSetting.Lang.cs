using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

public static partial class GameSetting
{
    /// <summary>The language of all texts.</summary>
    public static LanguageType Lang { get; set; } = LanguageType.Japanese;
}
