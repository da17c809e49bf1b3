using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>The profile as each looks on it: its owner, strangers, and members of his team.</summary>
internal static class ProfilePage
{
    private const long Self = 100_000_001;
    private const long Other = 100_000_002;
    private const long Team = 7;

    public static IEnumerable<SceneObject> Build()
    {
        yield return MakeOwner();
        yield return Toolkit.MakePage("Profile", new Engine.Grid
        {
            Columns = 3, CellSize = new(300, 64), Spacing = new(20, 16), Width = 1100, Height = 300, Align = Anchor.MiddleCenter,
            Children =
            [
                new OvButton("My own", ButtonLook.Sky, () => HomeDialogManager.Instance.ShowUserInfoDialog()),
                new OvButton("A stranger's", ButtonLook.Sky, () => ShowOther(0, MstPostEnum.INVALID)),
                new OvButton("A member's, for his leader", ButtonLook.Leaf, () => ShowOther(Team, MstPostEnum.MEMBER)),
                new OvButton("A deputy's, for his leader", ButtonLook.Leaf, () => ShowOther(Team, MstPostEnum.SUB_LEADER)),
            ],
        });
    }

    /// <summary>He leads a team, and has all cards of the first league.</summary>
    private static SceneObject MakeOwner()
    {
        Toolkit.Start();
        var player = NewPlayer.Create(ownsFirstLeague: true);
        Fill(player.DisplayData!, Self, Team, MstPostEnum.LEADER);
        (player.DisplayData!.Message, player.RemainSetNameCount) = ("みんなで たのしく あそぼう！", 3);
        DataManager.Instance.User = player;
        UserDataSingleton.Instance.Recreate();
        var cards = new HomeDataManager();
        cards.Init();
        cards.SceneObject.Add(new HomeDialogManager());
        return cards.SceneObject;
    }

    private static void ShowOther(long team, MstPostEnum post)
    {
        var profile = NewPlayer.Create(league: 3).DisplayData!;
        Fill(profile, Other, team, post);
        (profile.UserName, profile.Message, profile.DeckData) = ("Momo", "よろしく！", NewPlayer.Create(league: 3).Deckes![0]);
        DialogManager.OpenModeless(new Dialog.Element<ProfileDialogMain>(MstMessageEnum.Message_00115, () => new ProfileDialogMain())
        {
            ContentsInit = contents => contents.Init(new(new() { DisplayData = profile }), new() { Deck = profile.DeckData, LeagueId = profile.LeagueId, ExpGauge = false }),
        });
    }

    private static void Fill(DisplayData profile, long id, long team, MstPostEnum post)
    {
        (profile.UserId, profile.Level, profile.WinCnt, profile.Point, profile.MaxPoint) = (id, 12, 1_234, 2_345, 2_890);
        (profile.MaxLeagueId, profile.TeamId, profile.TeamPosition) = (profile.LeagueId + 1, team, (int)post);
        (profile.TeamName, profile.TotalTeamPoint) = team > 0 ? ("Acorns", 420) : ("", 0);
    }
}
