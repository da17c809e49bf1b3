namespace Qel.Client.App;

/// <summary>A window about trophies for teams that have none.</summary>
public sealed class TeamTrophyInfo : DialogContents
{
    public TeamTrophyInfo() => Layout = new Column
    {
        Padding = WindowLook.Page, Align = Align.Center, Pack = Align.Center,
        Children = [new Words("トロフィーは まだ ありません。") { Font = Fonts.Lead }],
    };

    public void Init()
    {
    }
}
