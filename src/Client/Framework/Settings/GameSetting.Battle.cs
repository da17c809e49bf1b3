namespace Qel.Client.App;

public static partial class GameSetting
{
    /// <summary>Hints over the field for beginners.</summary>
    public static bool EnableBattleGuide { get; set; } = true;

    /// <summary>The player wants to see no stamps of others.</summary>
    public static bool IsBattleChatMuted { get; set; }
}
