namespace Qel.Client.App;

/// <summary>A row of the settings: what it is about, and what the player can choose there.</summary>
/// <param name="Title">What the row is about.</param>
/// <param name="Type">The kind of its controls.</param>
/// <param name="Comments">The labels of the controls, or of the answers side by side, separated by commas.</param>
/// <param name="Options">The settings that the row changes, from above.</param>
internal sealed record SettingInfo(
    string Title, OptionDialogSetting.SettingType Type, string Comments, params IReadOnlyList<OptionDialogSetting.OptionType> Options)
{
    /// <summary>Explains the row, if there is more to know than its labels say.</summary>
    public string Remark { get; init; } = "";

    /// <summary>Shows what the answers mean.</summary>
    public TutorialManager.Picture? Picture { get; init; }
}
