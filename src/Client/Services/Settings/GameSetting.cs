using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>What the player has chosen in the options. It lives in the settings file; whoever changes it also saves it.</summary>
public static partial class GameSetting
{
    public const float InitialVolume = 1;

    /// <summary>So many marks has the slider of a volume.</summary>
    public const int SliderGradationNum = 7;

    private const string BattleChatMute = "BattleChatMute";

    private static bool _enableStadiumModel = true;

    public enum Graphic
    {
        Low,
        Middle,
        High,
    }

    public enum BattleViewMode
    {
        Default,
        Popup,
        AR,
    }

    /// <summary>The lowest level also switches the stadium's model and the draw camera off.</summary>
    public static Graphic GraphicSpec
    {
        get;
        set
        {
            field = value;
            Quality.Level = (int)value;
            if (value == Graphic.Low)
                _enableStadiumModel = EnableDrawCamera = false;
        }
    } = Graphic.Middle;

    public static BattleViewMode BattleView { get; set; }

    public static float BgmVolume { get; set; } = InitialVolume;

    public static float SeVolume { get; set; } = InitialVolume;

    public static float VoiceVolume { get; set; } = InitialVolume;

    public static bool EnableNotification { get; set; } = true;

    /// <summary>The camera follows the player's own draws.</summary>
    public static bool EnableDrawCamera { get; set; }

    /// <summary>Hints over the field for beginners.</summary>
    public static bool EnableBattleGuide { get; set; } = true;

    /// <summary>Shows pictures that other players have uploaded.</summary>
    public static bool EnableUserSettingIcon { get; set; } = true;

    /// <summary>The home screen has its stadium, once the first battle is over.</summary>
    public static bool EnableStadiumModel
    {
        get => _enableStadiumModel && TutorialManager.Step > TutorialStep.BattleEnd;
        set => _enableStadiumModel = value;
    }

    /// <summary>The player wants to see no stamps of others. This device remembers it.</summary>
    public static bool IsBattleChatMuted
    {
        get => Config.Store.GetInt(BattleChatMute) > 0;
        set
        {
            Config.Store.SetBool(BattleChatMute, value);
            Config.Store.Save();
        }
    }

    /// <summary>The language of all texts.</summary>
    public static LanguageType Lang { get; set; } = SystemLanguage;
}
