namespace Qel.Client.App;

/// <summary>Shows help pictures over everything else.</summary>
public sealed partial class PictureDialogManager : SingletonBehaviour<PictureDialogManager>
{
    public bool IsOpen { get; private set; }
}
