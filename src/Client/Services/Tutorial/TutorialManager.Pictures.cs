namespace Qel.Client.App;

/// <summary>Each feature explains itself once, with pictures. Here stands which ones the player has seen.</summary>
public sealed partial class TutorialManager
{
    private const string FlagsKey = "App.TutorialFlags";

    private static Picture _flags;

    [Flags]
    public enum Picture : uint
    {
        Home = 1 << 0,
        Option = 1 << 1,
        Profile = 1 << 2,
        Shop = 1 << 3,
        HalcyBattleLive = 1 << 4,
        RoomMatch = 1 << 5,
        TeamCraft = 1 << 6,
        TeamTrophy = 1 << 7,
        TeamUnit = 1 << 8,
        TeamRaid = 1 << 9,
        TeamMission = 1 << 10,
        TeamInfo = 1 << 11,
        TeamChat = 1 << 12,
        SettingQuality = 1 << 13,
        SettingMenu3D = 1 << 14,
        SettingBattleEffect = 1 << 15,
        Training = 1 << 16,
        PlayerLevelUp = 1 << 17,
        MissionNice = 1 << 18,
        AutoOrganize = 1 << 19,
    }

    /// <summary>Reads them anew, as a new game has its own.</summary>
    public static void ResetFlag() => _flags = (Picture)Config.Prefs.GetInt(FlagsKey);

    public static void ClearFlag() => SetFlags(0);

    /// <summary>Nothing explains itself in this run, unless it is asked to. For who only measures or looks at screens.</summary>
    public static void KnowAll() => _flags = ~(Picture.SettingQuality | Picture.SettingMenu3D | Picture.SettingBattleEffect);

    /// <summary>Nothing of it is left to be shown.</summary>
    public static bool HasSeen(Picture type) => (_flags & type) == type;

    public static void UpdateFlags(Picture type) => SetFlags(_flags | type);

    private static void SetFlags(Picture flags)
    {
        _flags = flags;
        Config.Prefs.SetInt(FlagsKey, (int)flags);
        Config.Prefs.Save();
    }
}
