/*
 * Fills the team chat with sample messages and opens the windows that belong to it. Each page goes
 * through Prepare first, which makes the player and the team, because the messages, gifts and
 * decks are read from that data. Build then makes the messages, yields home and the chat, and
 * leaves it to the routine Fill to put the messages into the list. BuildWindows shows openers for
 * the dialogs and both forms of the popup menu instead. Say, Tell and Bring make the messages,
 * each resting on the one before or on Tell.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Chat;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Game;

/// <summary>The team's chat with messages of all kinds, a handful on each page, and the windows that open from it.</summary>
internal static class TeamChatPage
{
    /// <summary>
    /// These ids tie messages to people. 1 to 3 are the places in Names plus one, 7 is the player,
    /// and 9 is in no team list and only has a profile.
    /// </summary>
    private const long Me = 7;
    /// <summary>
    /// Wrote the most, but holds the post of sub-leader; Prepare gives that of leader to the
    /// player.
    /// </summary>
    private const long Leader = 1;
    private const long Second = 2;
    private const long Third = 3;
    private const long Stranger = 9;

    /// <summary>As many messages as the chat keeps.</summary>
    private const int Most = 200;

    /// <summary>
    /// Read anew at each use, so the names are chosen when the team is made. The order matters: the
    /// first name gets user id 1.
    /// </summary>
    private static string[] Names => [Sample.Of("ケロ", "Kero"), Sample.Of("はちみつ", "Honey"), Sample.Of("ルナ", "Luna")];

    /// <summary>A handful of messages for each page.</summary>
    private static readonly (string Name, Func<MsgData[]> Make)[] _parts =
    [
        ("TeamChat", () => [
            Tell(Leader, ChatMsgType.LeagueUp, Sample.Of("ケロさんが どんぐり3に あがりました！", "Kero has moved up to Acorn 3!")), Say(Leader, Sample.Of("橋で まつ デッキ。つかってみて！", "A deck that waits at the bridge. Try it!")),
            Say(Me, Sample.Of("ありがとう！ ためすね", "Thanks! I'll try it")),
            Say(Second, Sample.Of("きのうの バトルは さいごの 1びょうで ひっくりかえって びっくりしたよ。また やろう！", "Yesterday's battle turned around in the very last second. What a surprise! Let's do that again!")),
            Say(Me, Sample.Of("つぎは ぜったい まけないからね。あしたの よる、もう一度 やりませんか？", "Next time I won't lose. How about another one tomorrow night?")), Say(Third, Sample.Of("いいね！", "Nice!")),
        ]),
        ("TeamChatDecks", () =>
        [
            Bring(Leader, ChatMsgType.DeckShare, MakeDeck()),
            Bring(Me, ChatMsgType.DeckShare, MakeDeck()),
            Bring(Third, ChatMsgType.ReplayShare, MakeReplay()),
        ]),
        ("TeamChatGifts", () => [
            Tell(Second, ChatMsgType.Join, Sample.Of("はちみつさんが チームに 入りました！", "Honey has joined the team!")),
            Bring(Second, ChatMsgType.GiftSend, MakeGift(1, 0)),
            Bring(Third, ChatMsgType.GiftSend, MakeGift(2, 1)),
            Bring(Me, ChatMsgType.GiftSend, MakeGift(3, 0)),
        ]),
        ("TeamChatCalls", () => [
            Bring(Leader, ChatMsgType.SupportRequest, new SupportData { SupportId = 1 }),
            Bring(Me, ChatMsgType.SupportWatch, new SupportData { BattleId = 1, SupportPlayerName = Sample.Of("ルナ", "Luna") }),
            Bring(Stranger, ChatMsgType.JoinRequest, new JoinRequestData { Idx = 1, Msg = Sample.Of("まいにち あそびます！", "I play every day!") }),
        ]),
        ("TeamChatRooms", () => [
            Bring(Third, ChatMsgType.RoomMatchRequest, new RoomMatchData { RoomId = 384_117, RequestUserId = Third }),
            Bring(Me, ChatMsgType.RoomMatchRequest, new RoomMatchData { RoomId = 384_118, RequestUserId = Me }),
            Bring(Me, ChatMsgType.ReplayShare, MakeReplay()),
            Tell(Third, ChatMsgType.Left, Sample.Of("ルナさんが チームを はなれました。", "Luna has left the team.")),
        ]),
    ];

    /// <summary>
    /// The contents are made when a window is opened, not when this list is. They need the data
    /// from Prepare, so these belong on a page that has run it.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Gifts", () => Open(() => new TeamChatGiftSelectDialog(), contents => contents.Init(), hasOk: false)),
        ("One of them", () => Open(() => new TeamChatGiftConfirmDialog(), contents => contents.Init(2))),
        ("Replay", () => Open(
            () => new TeamChatReplayDialog(),
            contents => contents.Init(LeagueReplayItem.ViewType.Team, 0, MakeReplay().ReplayInfo!))),
        ("Refusal", () => DialogManager.Instance.StartRoutine(TeamChatDialogManager.ErrorDialog((int)AppResCode.ContainedNgWord))),
    ];

    /// <summary>
    /// Reads _parts while the class is being set up. Static initializers run from top to bottom, so
    /// _parts has to stay above this.
    /// </summary>
    public static IReadOnlyList<Page> All { get; } =
    [
        .. _parts.Select(part => new Page(part.Name, () => Build(part.Make))),
        new("TeamChatLong", () => Build(MakeAll)),
        new("TeamChatWindows", BuildWindows),
    ];

    private static TeamChatDataManager Chat => TeamChatDataManager.Instance;

    private static IEnumerable<SceneObject> Build(Func<MsgData[]> make)
    {
        Prepare();
        // The messages can't be made any earlier, since MakeDeck takes the deck of the user that
        // Prepare has just set.
        var messages = make();
        yield return Toolkit.MakeHome(new HomeDialogManager());
        var resource = new TeamChatResource(() => { });
        resource.ShowTeam(Chat.Team!, Chat.Members); // just told
        resource.SupportSendButton.Set(2, 3);
        resource.GiftSendButton.Set(enable: true, 4);
        yield return Toolkit.MakePage("TeamChat", resource);
        // Runs only when the caller asks for an object after the page, so the page has been handed
        // over by then. The caller must go through to the end, or the chat stays empty.
        DialogManager.Instance.StartRoutine(Fill(resource.ChatLog, messages));
    }

    /// <summary>All kinds by turns, until the chat is full.</summary>
    private static MsgData[] MakeAll()
    {
        // The parts give 20 messages in all, so 200 places take ten rounds, and number 20 is
        // kinds[0] again. The rounds repeat the same objects, so a change to one would show in all
        // ten places.
        var kinds = _parts.SelectMany(part => part.Make()).ToArray();
        return [.. Enumerable.Range(0, Most).Select(number => kinds[number % kinds.Length])];
    }

    /// <summary>The list measures its messages, which have to be in the scene for it.</summary>
    private static IEnumerator Fill(FreeSizeScrollView view, MsgData[] messages)
    {
        // Waits a frame for the page to stand in the scene. It may have been closed in the
        // meantime, hence the check that follows.
        yield return null;
        if (!view.IsAlive())
            yield break;

        // Limits, templates and the display callback are all set before the first item is added,
        // as the items refer to them.
        view.SetMaxItemNum(Most);
        view.SetAutoScrollBottom(true);
        view.SetItemSpace(new(0, TeamChatManager.ItemSpaceY));
        foreach (var (id, template) in TeamChatResource.Templates)
            view.RegisterTemplateObj((int)id, template);
        // The id of an item is its index in messages, which holds because the loop below adds them
        // in that order. SetData wants to know whether the content is new, so isSame is turned
        // round.
        view.CallbackDisplay = (id, _, item, isSame) => item.Get<TeamChatContentBase>()?.SetData(id, messages[id], !isSame);
        foreach (var message in messages)
        {
            // Only free text grows with its length; all other kinds keep the height of their
            // template.
            var more = message.MsgType == (int)ChatMsgType.Text ? TeamChatContentFreeText.HeightOfMoreLines(message.Msg) : 0;
            // The template depends on the kind and on whose message it is, so the player's own
            // look different from those of others.
            view.AddTallItem((int)TeamChatResource.GetMsgTypeToTemplate((ChatMsgType)message.MsgType, message.UserId == Me), more);
        }
    }

    private static IEnumerable<SceneObject> BuildWindows()
    {
        // The dialogs opened from this page read the same player and team as the chat.
        Prepare();
        yield return Toolkit.MakeHome(new ProtocolHome());
        yield return new HomeMatcihngManager().SceneObject;
        yield return Toolkit.MakePage("TeamChatWindows", new Board("Chat", WindowLook.Team)
        {
            Width = 1140, Height = 560,
            Page = new Row
            {
                Gap = 40, Pack = Align.Center, Align = Align.Center,
                Children =
                [
                    Toolkit.MakeOpeners(2,
                    [
                        .. Windows,
                        ("Waits for help", () => Open(
                            () => new TeamChatSupportWaitDialog(),
                            contents => contents.Init(null, (_, _, _, _, _) => { }))),
                        ("Comes to help", () => Open(
                            () => new TeamChatSupportWaitDialog(), contents => contents.Init(1, (_, _, _, _, _) => { }))),
                    ]),
                    new Column { Gap = 48, Align = Align.Center, Children = [MakeMenu(isForDecks: false), MakeMenu(isForDecks: true)] },
                ],
            },
        });
    }

    /// <summary>
    /// One switch decides all three entries: for decks only the copy is on, otherwise profile and
    /// ban are on and the copy is off.
    /// </summary>
    private static TeamChatPopupMenu MakeMenu(bool isForDecks)
    {
        var menu = new TeamChatPopupMenu();
        menu.SetEnableProfile(!isForDecks);
        menu.SetEnableBan(!isForDecks);
        menu.SetEnableDeckCopy(isForDecks);
        return menu;
    }

    private static void Open<T>(Func<T> contents, Action<T> init, bool hasOk = true) where T : DialogContents
    {
        // The window gets a way to make its contents and calls init on them itself, so init can
        // count on contents that exist. All windows share one title here.
        var window = new Dialog.Element<T>(MstMessageEnum.Gift, contents) { ContentsInit = init };
        DialogManager.OpenModeless(hasOk ? window.Ok() : window);
    }

    /// <summary>The player leads a team of four.</summary>
    private static void Prepare()
    {
        Toolkit.Start();
        // The variable and the data manager hold the same player, so what is set on it below
        // counts for the whole page.
        var player = DataManager.Instance.User = NewPlayer.Create(league: 5, ownsFirstLeague: true);
        var display = player.DisplayData!; // he has just been made
        display.UserId = Me;
        display.UserName = Sample.Of("アオイ", "Aoi");
        display.TeamId = 1001;
        display.SupportNum = 2;
        display.SupportMaxNum = 3;
        // Gifts 1 to 4 get the counts 1, 2, 0 and 1, so that one of them is used up or not yet
        // begun.
        player.Gifts = [.. Enumerable.Range(1, 4)
            .Select(id => new Shared.Constants.Common.GiftDataModel { GiftId = id, CrntCnt = id % 3 })];
        Chat.SetTeamData(new() { BasicData = new() { TeamId = 1001, Name = "もりの子", EmblemId = 3 } }, new FooterData());
        // The three names get the ids 1 to 3 and the icons 2 to 4; the player is the fourth
        // member, with the same display object that was filled above.
        Chat.SetTeamMemberDisplayData([
            .. Names.Select((name, i) => new DisplayData { UserId = i + 1, UserName = name, IconId = 2 + i }),
            display,
        ]);
        Chat.SetUserPosition(new() { [Me] = (int)MstPostEnum.LEADER, [Leader] = (int)MstPostEnum.SUB_LEADER });
        // The stranger isn't a member, so a profile is stored for the request to join.
        Chat.SetOtherUserProfile(Stranger, new() { UserId = Stranger, UserName = Sample.Of("まめ太", "Beanie"), IconId = 6 });
    }

    private static MsgData Say(long user, string text) => Tell(user, ChatMsgType.Text, text);

    /// <summary>
    /// The time is fixed, so the messages look the same whenever the page is opened.
    /// </summary>
    private static MsgData Tell(long user, ChatMsgType type, string text) =>
        new() { UserId = user, MsgType = (int)type, Msg = text, SendTime = new(2026, 12, 24, 12, 4, 0, TimeSpan.Zero), IconIds = [2] };

    /// <summary>
    /// The text is the same for each kind and goes along with the contents; the type has to match
    /// the contents, which nothing here checks.
    /// </summary>
    private static MsgData Bring(long user, ChatMsgType type, IMsgContentsData contents)
    {
        var message = Tell(user, type, Sample.Of("だれか バトルしよう！", "Who wants to battle?"));
        message.MsgContentsData = contents;
        return message;
    }

    /// <summary>
    /// The limit is counted from the server's time, so a gift always has five hours left when it is
    /// made.
    /// </summary>
    private static GiftSendData MakeGift(long gift, int status) =>
        new() { Idx = 1, GiftId = gift, Status = status, LimitTime = TimeUtil.ServerTime.AddHours(5) };

    private static DeckShareData MakeDeck()
    {
        var deck = DataManager.Instance.User!.Deckes![0];
        // The tower's id comes first and the cards follow in their order, so a deck of eight cards
        // gives nine ids. The user must have a deck with a tower.
        return new()
        {
            Comment = Sample.Of("橋で まつ デッキ！", "It waits at the bridge!"),
            CardIds = [deck.Tower!.TowerId, .. deck.Cards!.Select(card => card.CardId)],
        };
    }

    /// <summary>
    /// The lists run side by side with four places each, and one index means one player in all of
    /// them. Places 0 and 2 are taken, by users 1 and 9; places 1 and 3 are empty, with 0 or an
    /// empty text.
    /// </summary>
    private static ReplayInfoData MakeReplay() => new()
    {
        Comment = Sample.Of("さいごが すごい！", "What an ending!"),
        ReplayInfo = new()
        {
            BattleId = 1, BattleType = (int)BattleType.Masters,
            Names = [Sample.Of("ケロ", "Kero"), "", Sample.Of("まめ太", "Beanie"), ""],
            UserIds = [1, 0, 9, 0], LeagueIds = [5, 0, 5, 0], Levels = [12, 0, 9, 0],
            IconIds = [2, 0, 6, 0], Points = [920, 0, 880, 0], RankingOrders = [12, 0, 10_000, 0],
            EndDateTIme = new(2026, 12, 24, 12, 0, 0, TimeSpan.Zero),
        },
    };
}
