/*
 * Builds two gallery pages from made-up data: the tent of a team, and a board whose openers come
 * from the Windows table. Both builders call Prepare before anything else, because it puts the
 * player into the DataManager singleton and moves the trophy season to the present. The window
 * actions go through Open, partly by way of OpenInfo, except for the refusal, which runs as a
 * routine of the DialogManager. The Make methods supply the server responses and hang together
 * through Own and the positions in the two name arrays, so a change to one of these reaches
 * several windows.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Ranking;
using Qel.Shared.Serialization;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Game;

/// <summary>The tent of a team, and the windows in which teams are found, founded and looked at.</summary>
internal static class TeamPages
{
    /// <summary>
    /// MakeTeam counts the team ids up from here, so the eight names get 101 to 108.
    /// </summary>
    private const long Own = 101;

    /// <summary>
    /// The position of a name decides the id, rank, emblem and power of its team. Other methods
    /// pick positions 1, 2 and 3 directly, so at least four names have to stay.
    /// </summary>
    private static readonly string[] _teams = ["もりのなかま", "ねぼすけ団", "ひるね部", "どんぐり同盟", "Moonlight", "きつねの一座", "ほしふる", "はちみつ会"];
    /// <summary>
    /// The position of a name becomes the user id (plus one) and sets points, title and rank in the
    /// team. The length of the array is also the member count in MakeDetails.
    /// </summary>
    private static readonly string[] _players = ["アオイ", "もりの ルカ", "はちみつ", "ケロ", "Mushi", "ルナ", "こむぎ"];

    /// <summary>
    /// The entries hold delegates, so initialising the table builds no window and needs no player
    /// yet. Data is made anew when an action runs its contents function.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Found or find", () => Open(MstMessageEnum.Message_00206, () => MakeEntry(hasAsked: false))),
        ("With a request", () => Open(MstMessageEnum.Message_00206, () => MakeEntry(hasAsked: true))),
        ("Ranking", () => Open(MstMessageEnum.TeamRanking, MakeRanking)),
        ("Filter", () => Open(
            MstMessageEnum.Message_00215,
            () => new TeamSearchFilter(["Any", "All in"], ["Any", "Asia"], ["Any", "Anybody"], new()))),
        ("Emblems", () => Open(MstMessageEnum.Message_00211, () => new UITeamDialogEmblemSelector(5), hasOk: true)),
        ("Edit", () => Open(MstMessageEnum.Edit, () => new TeamDialogEdit(MakeDetails(), _ => { }))),
        ("Leader's team", () => OpenInfo(TeamInfoManager.Type.MyTeamLeader)),
        ("Member's team", () => OpenInfo(TeamInfoManager.Type.MyTeamMember)),
        ("Another team", () => OpenInfo(TeamInfoManager.Type.OtherJoined)),
        ("A team to join", () => OpenInfo(TeamInfoManager.Type.OtherAlone)),
        ("Ask to join", () => Open(
            MstMessageEnum.TeamDialogTitleJoinRequest, () => new TeamEntryJoinMessage(Own, 2, _ => { }), hasOk: true)),
        ("Refusal", () => DialogManager.Instance.StartRoutine(TeamUtility.ShowErrorDialog(new ProtocolCmdAppResponse { ResCode = 3007 }))),
    ];

    /// <summary>
    /// The builders are passed as methods and are iterators, so reading this property runs none of
    /// their code, not even Prepare.
    /// </summary>
    public static IEnumerable<Page> All => [new("Team", BuildTent), new("TeamWindows", BuildWindows)];

    private static IEnumerable<SceneObject> BuildTent()
    {
        Prepare();
        // Choosing a place in the tent just shows its name as a message; no scene is changed.
        var top = new TeamTopManager(place => ModelessManager.ShowMessage(place.ToString()));
        top.SetupInformations(MakeTop());
        top.ShowMembers(_players.Select(MakePlayer));
        top.ShowNews(new() { CraftableFlag = true, DischargeableFlag = true, TrophyRewardableFlag = true, CanOrderFlag = false });
        // Made ahead of the yields because the footer below needs its Option as well.
        var header = new HeaderManager();
        // This is static state, so it is set before the home manager on the next line is made.
        WayBack.Page = HomeMultiSceneManager.Scene.Team;
        yield return Toolkit.MakeHome(new HomeMultiSceneManager());
        yield return Toolkit.MakePage("Team", new Image(Art.TeamTent) { Stretch = 0 }, top);
        yield return header.SceneObject;
        yield return new FooterManager(header.Option).SceneObject;
    }

    private static IEnumerable<SceneObject> BuildWindows()
    {
        Prepare();
        yield return Toolkit.MakeHome(new ProtocolHome(), new HomeDialogManager());
        yield return Toolkit.MakePage("TeamWindows", new Board("Teams", WindowLook.Team)
        {
            Width = 1140, Height = 600,
            Page = Toolkit.MakeOpeners(4, Windows),
        });
    }

    /// <summary>
    /// Runs again for each page built, so a fresh player replaces the one before. BeginSeason comes
    /// after Toolkit.Start because it looks up a master row and relies on finding it.
    /// </summary>
    private static void Prepare()
    {
        Toolkit.Start();
        var player = NewPlayer.Create(league: 5, ownsFirstLeague: true);
        player.DisplayData!.Point = 920; // players have one
        DataManager.Instance.User = player;
        TeamSamples.BeginSeason();
    }

    /// <summary>
    /// T is inferred from the function that makes the contents, so callers needn't name it. With
    /// hasOk the window gets Cancel and then Ok chained on; otherwise it is opened as constructed.
    /// </summary>
    private static void Open<T>(MstMessageEnum title, Func<T> contents, bool hasOk = false) where T : DialogContents
    {
        var window = new Dialog.Element<T>(title, contents);
        DialogManager.OpenModeless(
            hasOk ? window.Cancel().Ok() : window, DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);
    }

    /// <summary>
    /// The four kinds of team window get the same details, so what differs between them comes from
    /// the type alone.
    /// </summary>
    private static void OpenInfo(TeamInfoManager.Type type) =>
        Open(MstMessageEnum.TeamDetail, () => new TeamInfoManager(type, MakeDetails()));

    /// <summary>
    /// The ranking gets 0 as the team id, which matches none of the ids from 101 on. If hasAsked is
    /// set, the offer names the team at position 2, id 103; if not, it just says that an offer is
    /// possible.
    /// </summary>
    private static TeamDialogContent MakeEntry(bool hasAsked) => new(
        TeamDialogContent.DialogType.Create, new TeamCreateManager(), new TeamRankingManager(MakeTeams(), 0), new TeamSearchManager(Own),
        new TeamOfferManager(hasAsked
            ? new() { OfferData = new() { OfferId = 1 }, OfferTeamData = MakeTeam(2) }
            : new() { IsPossibleOffer = true }));

    /// <summary>
    /// The player's team is here Own + 3, that is 104, and not Own as in the other windows. The
    /// same id goes to both rankings and to the search, so change them together.
    /// </summary>
    private static TeamDialogContent MakeRanking()
    {
        var ranking = new TeamDialogContent(
            TeamDialogContent.DialogType.MyRank,
            new TeamRankingManager(MakeTeams(), Own + 3, isFocusMyTeam: true),
            new TeamRankingManager(MakeTeams(), Own + 3),
            new TeamSearchManager(Own + 3));
        // Position 3 has Order 4 in MakeTeams, so this number has to follow the offset in Own + 3.
        ranking.SetMyTeamRank(4);
        return ranking;
    }

    /// <summary>
    /// Orders and data are two lists over the same names, tied by team id: order 1 belongs to 101,
    /// order 8 to 108.
    /// </summary>
    private static ProtocolCmdAppTeamRankingResponse MakeTeams() => new()
    {
        RankingOrders = [.. _teams.Select((_, index) => new TeamRankingOrder { Order = index + 1, TeamId = Own + index })],
        RankingDatas = [.. _teams.Select((_, index) => MakeTeam(index))],
    };

    /// <summary>
    /// Values fall as the index rises, and the formulas fit eight names. Index 7 gives emblem 7 * 5
    /// % 36 + 1 = 36, ten members, power 24000 - 16450 = 7550, RankID 1 and rarity 0. A ninth team
    /// would get RankID 0.
    /// </summary>
    private static OutlineTeamData MakeTeam(int index) => new()
    {
        TeamID = Own + index, Name = _teams[index], EmblemID = index * 5 % 36 + 1,
        CrntMember = 3 + index, MaxMember = 20, Power = 24000 - index * 2350,
        Trophy = new() { RankID = 4 - index / 2, Rarity = 3 - index % 4 },
    };

    /// <summary>
    /// Id, name, emblem and power are the same as in MakeDetails, so the tent and the detail
    /// windows show one team. Keep both in step.
    /// </summary>
    private static TeamTopData MakeTop() => new()
    {
        BasicData = new()
        {
            TeamId = Own, Name = _teams[1], EmblemId = 5, Power = 12450, Craftmachine = new() { Id = 1, Lv = 1 },
            Inkpot = new() { Id = 1, CraftcardCnt = 60 },
            Trophy = new() { TrohpyID = 1, RankID = 4, Rarity = 2, DispPoint = 120 },
        },
    };

    /// <summary>
    /// Index 0 gets position 3, index 1 position 2, and the rest 1 through the Math.Max. Even
    /// indexes carry the titles 62, 42, 22 and 2, odd ones 0; a ninth name would make the title
    /// negative. Each player was last active nine hours before the one ahead, so the seventh 54
    /// hours ago.
    /// </summary>
    private static DisplayData MakePlayer(string name, int index) => new()
    {
        UserId = index + 1, UserName = name, IconId = 10001 + index % 5, Message = Sample.Of("よろしくね！", "Hello!"),
        LeagueId = 5, MaxPoint = 1900 - index * 130,
        TitleId = index % 2 == 0 ? 62 - 10 * index : 0, TitleCount = 1, TeamPosition = Math.Max(1, 3 - index),
        ActiveDateTime = Qel.Client.TimeUtil.ServerTime.AddHours(-index * 9),
    };

    private static ProtocolCmdAppGetTeamDetailsResponse MakeDetails()
    {
        // The array is made once, so the member list, the packed display data and the craft points
        // below share the same players and user ids.
        var players = _players.Select(MakePlayer).ToArray();
        return new()
        {
            TeamData = new()
            {
                TeamId = Own, OpenId = "K7QX2M", EmblemId = 5, Name = _teams[1],
                Comment = Sample.Of("のんびり たのしく！", "Slow, and with fun!"),
                Message = Sample.Of("だれでも おいでよ。いっしょに クラフトして、トロフィーを とろう！", "Everyone is welcome. Let's craft together and win trophies!"),
                PlayStyle = (int)PlayStyle.Decent, Region = "JAPAN", JoinPt = 300, JoinConditionId = 2,
                MaxMember = 20, CrntMember = players.Length, Power = 12450, CraftedNum = 342,
            },
            TeamMemberList = [.. players.Select((player, index) => new RankingOrder { Order = index + 1, UserId = player.UserId })],
            TeamMemberDisplayDataCaches = [.. players.Select(player => Records.Pack(player))],
            TeamMemberCraftPointList = [.. players.Select((player, index) => new UserCraftPoint
            {
                UserId = player.UserId, Point = 96 - index * 12,
            })],
        };
    }
}
