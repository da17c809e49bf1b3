/*
 * Holds a player's graphics, sound, display and language settings with their starting values. The
 * properties are independent except GraphicSpec, whose setter also changes two switches, so the
 * order of assignments matters.
 */
namespace Qel.Shared.Constants.Common;

/// <summary>Copy of the user settings for the server.</summary>
[Record]
public partial class GameSettingModel
{
    /// <summary>Low also switches stadium model and draw camera off.</summary>
    public GameSettingModel.Graphic GraphicSpec
    {
        get;
        set
        {
            // Low clears both switches, but a later Middle or High does not restore them.
            // Assigning Low and then EnableStadiumModel = true leaves the model on; the reverse
            // order leaves it off. The initial Middle goes straight to the backing field without
            // running this setter.
            field = value;
            if (value == Graphic.Low)
                EnableStadiumModel = EnableDrawCamera = false;
        }
    } = GameSettingModel.Graphic.Middle;
    public GameSettingModel.BattleViewMode BattleView { get; set; } = GameSettingModel.BattleViewMode.Default;
    public float BgmVolume { get; set; } = 1.0f;
    public float SeVolume { get; set; } = 1.0f;
    public float VoiceVolume { get; set; } = 1.0f;
    public bool EnableStadiumModel { get; set; } = true;
    public bool EnableNotification { get; set; } = true;
    public bool EnableDrawCamera { get; set; } = true;
    public bool EnableBattleGuide { get; set; } = true;
    /// <summary>Show icons uploaded by others.</summary>
    public bool EnableUserSettingIcon { get; set; } = true;
    public LanguageType Lang { get; set; } = LanguageType.Japanese;
}

public partial class GameSettingModel
{
    /// <summary>Graphics level.</summary>
    public enum Graphic
    {
        Low,
        Middle,
        High,
    }
}

public partial class GameSettingModel
{
    public enum BattleViewMode
    {
        Default,
        Popup,
        AR,
    }
}

public enum LanguageType
{
    /// <summary>
    /// Value 0, the enum's default, though a new GameSettingModel starts at Japanese.
    /// </summary>
    None,
    Japanese,
    English,
}
