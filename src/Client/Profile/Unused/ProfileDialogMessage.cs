namespace Qel.Client.App;

/// <summary>A sheet of the profile on which others leave room for words.</summary>
public sealed class ProfileDialogMessage : DialogContents;
