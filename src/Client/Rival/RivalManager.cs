namespace Qel.Client.App;

/// <summary>The page of the rivals' league.</summary>
public sealed partial class RivalManager : MenuPage<RivalManager>
{
    protected override Element Body { get; } = new Panel { Stretch = 0 };

    protected override bool MayCome()
    {
        ModelessManager.ShowWarningMessage();
        return false;
    }
}
