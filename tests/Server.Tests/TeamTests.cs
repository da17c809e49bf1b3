/*
 * Checks the server's rules for teams by letting a few devices act in a started World: founding,
 * joining with and without the leader's consent, posts, removal, chat and the teams of computers.
 * The constructor sets the options and the clock before InitializeAsync starts the world, and
 * xUnit makes a new instance for each case, so each has its own World and Clock. The tests act
 * through the TeamTalk helpers, compare result codes, and often fetch again to see what was really
 * stored. Many also check that World.Faults is empty at the end.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using Qel.Shared.User;
using static Qel.Server.Tests.TeamTalk;

namespace Qel.Server.Tests;

/// <summary>People found teams, come and go, and talk.</summary>
public sealed class TeamTests : IAsyncLifetime
{
    private readonly Clock _clock = new();
    private readonly World _world = new();

    /// <summary>
    /// The options must be in place before InitializeAsync. The 120 gold pays for founding teams,
    /// and the gold row of Odd_teams_are_not_founded counts on using it up.
    /// </summary>
    public TeamTests() => _world.Options = _world.Options with
    {
        Time = _clock,
        StartLeague = 3,
        StartGifts = new Dictionary<MstItemEnum, int> { [MstItemEnum.FREEGOLD] = 120 },
    };

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public async Task A_team_takes_whom_its_leader_accepts()
    {
        var (leader, guest) = (await Enter(_world, "Anna"), await Enter(_world, "Ben"));
        Assert.Equal(1, (await Found(leader)).ResCode);
        var own = (await leader.Fetch()).DisplayData!;
        Assert.Equal(("Berries", (int)MstPostEnum.LEADER, 1), (own.TeamName, own.TeamPosition, own.TeamCrntMember));
        Assert.Equal(1, (await Join(guest, own.TeamId, "Hello!")).ResCode);
        Assert.Equal((int)AppResCode.AlreadyJoinRequest, (await Join(guest, own.TeamId, "Hello?")).ResCode);
        Assert.False((await GetOffer(guest)).IsPossibleOffer);

        var request = (await Read(leader)).Single();
        var offer = Assert.IsType<JoinRequestData>(request.MsgContentsData);
        Assert.Equal((guest.UserId, "Hello!", 0), (request.UserId, offer.Msg, offer.Status));
        Assert.Equal((int)AppResCode.NotTeamMember, await Answer(guest, offer.Idx, TeamOfferStatusDef.Accepted));
        Assert.Equal(1, await Answer(leader, offer.Idx, TeamOfferStatusDef.Accepted));
        // The first answer stands: a later one, even with another status, gets UpdatedOfferStatus,
        // and the guest still sees Accepted.
        Assert.Equal((int)AppResCode.UpdatedOfferStatus, await Answer(leader, offer.Idx, TeamOfferStatusDef.Denied));

        Assert.Equal((int)TeamOfferStatusDef.Accepted, (await GetOffer(guest)).OfferData!.Status);
        var data = await guest.Ask<ProtocolCmdAppGetTeamDataResponse>(new ProtocolCmdAppGetTeamDataRequest());
        Assert.Equal((own.TeamId, own.TeamId), (data.TeamData!.BasicData!.TeamId, data.UpdateUserData!.DisplayData!.TeamId));
        Assert.Equal(["Hello!", "Anna has welcomed Ben into the team!"], (await Read(guest)).Select(message => message.Msg));
        // The language of a welcome follows the reader's login, not the moment it was sent: the
        // same message now comes back in Japanese.
        await guest.LogIn(LanguageType.Japanese);
        Assert.Equal("AnnaさんがBenさんをチームにむかえました！", (await Read(guest))[^1].Msg);
        Assert.Empty(_world.Faults);
    }

    /// <summary>Each row is refused and changes nothing.</summary>
    [Theory]
    [InlineData("gold", AppResCode.GoldShortage)]
    [InlineData("has a team", AppResCode.AlreadyTeamMember)]
    [InlineData("no name", AppResCode.InvalidParam)]
    [InlineData("long name", AppResCode.ContainedNgWord)]
    [InlineData("name of two lines", AppResCode.ContainedNgWord)]
    [InlineData("message of three lines", AppResCode.ContainedNgWord)]
    [InlineData("sign of computers", AppResCode.ContainedNgWord)]
    [InlineData("emblem", AppResCode.InvalidParam)]
    [InlineData("region", AppResCode.InvalidParam)]
    [InlineData("condition", AppResCode.InvalidParam)]
    public async Task Odd_teams_are_not_founded(string what, AppResCode refusal)
    {
        var device = await Enter(_world, "Anna");
        // Two rows need a player in a certain state and leave the request valid; the others change
        // a single field of a request that would otherwise be accepted.
        if (what == "has a team")
            await Found(device);
        if (what == "gold")
        {
            // Founding takes gold, so the player founds and leaves until fewer than 50 remain. He
            // has to leave each time, or the next try would fail with AlreadyTeamMember and take
            // nothing, and the loop would never end.
            while (Items.Count(await device.Fetch(), MstItemEnum.FREEGOLD) >= 50)
            {
                await Found(device);
                await Leave(device, device.UserId);
            }
        }

        // Taken after the preparations, so that the comparison at the end sees just what the
        // refused request did.
        var before = await device.Fetch();
        var reply = await Found(device, request =>
        {
            request.Name = what switch
            {
                "no name" => " ",
                "long name" => "Strawberries",
                "name of two lines" => "Be\nrries",
                "sign of computers" => ComputerName.Of("Popo"),
                _ => request.Name,
            };
            request.Message = what == "message of three lines" ? "a\nb\nc" : request.Message;
            request.EmblemId = what == "emblem" ? 37 : request.EmblemId;
            // ALL is a region to search in, as Who_looks_for_a_team_finds_those_of_computers does,
            // but no team can be founded with it.
            request.Region = what == "region" ? "ALL" : request.Region;
            request.JoinConditionId = what == "condition" ? 3 : request.JoinConditionId;
        });
        Assert.Equal((int)refusal, reply.ResCode);
        Assert.Equal(Records.PackPlain(before), Records.PackPlain(await device.Fetch()));
    }

    [Fact]
    public async Task Posts_decide_who_may_do_what()
    {
        var devices = await Task.WhenAll(Enter(_world, "Anna"), Enter(_world, "Ben"), Enter(_world, "Cleo"));
        var (leader, second, third) = (devices[0], devices[1], devices[2]);
        await Found(leader, request => request.JoinConditionId = (int)JoinCondition.Anybody);
        var team = (await leader.Fetch()).DisplayData!.TeamId;
        Assert.Equal(team, (await Join(second, team, "")).UpdateUserData!.DisplayData!.TeamId);
        await Join(third, team, "");

        // At this point second is a plain member, so he can neither remove nor promote third,
        // though both are in the same team.
        Assert.Equal((int)AppResCode.NotPermittedOperation, await Leave(second, third.UserId));
        Assert.Equal((int)AppResCode.NotPermittedOperation, await Move(second, third.UserId, 1));
        // Status 1 moves a member one post up: second becomes sub-leader, who may remove a plain
        // member but not the leader.
        Assert.Equal(1, await Move(leader, second.UserId, 1));
        Assert.Equal((int)AppResCode.NotPermittedOperation, await Leave(second, leader.UserId));
        Assert.Equal(1, await Leave(second, third.UserId));

        // Who is out hears so once, and then is simply nobody's member.
        Assert.Equal((int)AppResCode.NoTeamMember, (await GetData(third)).ResCode);
        Assert.Empty((await third.LogIn()).Messages!);
        Assert.Equal(0, (await third.Fetch()).DisplayData!.TeamId);
        Assert.Equal((1, null), (await GetData(third) is var data ? (data.ResCode, data.TeamData) : default));
        Assert.Equal((int)AppResCode.NotTeamMember, (await Say(third, "Hey!")).ResCode);

        _clock.Now += TimeSpan.FromMinutes(1);
        await Join(third, team, "");
        Assert.Equal(1, await Leave(leader, leader.UserId));
        Assert.Equal((int)MstPostEnum.LEADER, (await second.Fetch()).DisplayData!.TeamPosition);
        Assert.Equal(1, await Move(second, third.UserId, 1));
        // The same request twice moves third twice: first from member to sub-leader, then to
        // leader. The second step takes that post from second, who falls back to SUB_LEADER.
        Assert.Equal(1, await Move(second, third.UserId, 1));
        Assert.Equal((int)MstPostEnum.SUB_LEADER, (await second.Fetch()).DisplayData!.TeamPosition);
        await Leave(second, second.UserId);
        await Leave(third, third.UserId);
        // Once the last member has left, the team is dissolved; its id is still known, hence
        // DissolvedTeam.
        Assert.Equal((int)AppResCode.DissolvedTeam, (await Join(leader, team, "")).ResCode);
        Assert.Empty(_world.Faults);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)] // he knows
    public async Task Who_was_removed_while_away_hears_so_once(bool leavesHimself, int news)
    {
        var (leader, guest) = (await Enter(_world, "Anna"), await Enter(_world, "Ben"));
        await Found(leader, request => request.JoinConditionId = (int)JoinCondition.Anybody);
        await Join(guest, (await leader.Fetch()).DisplayData!.TeamId, "");
        // Both rows name the guest; only the sender differs, which makes it a leaving or a
        // removal.
        await Leave(leavesHimself ? guest : leader, guest.UserId);
        await guest.Fetch(); // another answer mustn't take the news away
        // Logging in delivers the news and uses it up, so the second login below is empty and
        // GetData answers 1 with no team instead of NoTeamMember.
        Assert.Equal(news, (await guest.LogIn()).Messages!.Length);
        await guest.Fetch();
        Assert.Empty((await guest.LogIn()).Messages!);
        Assert.Equal((1, null), await GetData(guest) is var data ? (data.ResCode, data.TeamData) : default);
    }

    /// <summary>The first is asked for by the page of who has no team, the other by whoever looks at a team to join it.</summary>
    [Theory]
    [InlineData(typeof(ProtocolCmdAppTeamGetOfferListRequest))]
    [InlineData(typeof(ProtocolCmdAppGetTeamDetailsRequest))]
    public async Task Who_was_removed_hears_so_before_he_finds_another_team(Type way)
    {
        var (leader, guest) = (await Enter(_world, "Anna"), await Enter(_world, "Ben"));
        await Found(leader, request => request.JoinConditionId = (int)JoinCondition.Anybody);
        var team = (await leader.Fetch()).DisplayData!.TeamId;
        // The second round shows that the news is kept anew after another removal and not just
        // after the first.
        for (var i = 0; i < 2; i++)
        {
            await Join(guest, team, "");
            Assert.Equal(1, await Look());
            await Leave(leader, guest.UserId);
            Assert.Equal(0, (await guest.Fetch()).DisplayData!.TeamId);
            // The first Look after the removal gets NoTeamMember and uses the news up, so the
            // login has none to tell and the next Look succeeds. The fetch before it showed him
            // without a team but didn't count as telling him.
            Assert.Equal((int)AppResCode.NoTeamMember, await Look());
            Assert.Empty((await guest.LogIn()).Messages!);
            Assert.Equal(1, await Look());
        }

        async Task<int> Look() => way == typeof(ProtocolCmdAppTeamGetOfferListRequest)
            ? (await GetOffer(guest)).ResCode
            : (await guest.Ask<ProtocolCmdAppGetTeamDetailsResponse>(new ProtocolCmdAppGetTeamDetailsRequest { TeamId = 2 })).ResCode;
    }

    [Fact]
    public async Task Who_has_heard_of_it_and_was_let_in_again_hears_of_the_next_time_too()
    {
        var (leader, guest) = (await Enter(_world, "Anna"), await Enter(_world, "Ben"));
        await Found(leader, request => request.JoinConditionId = (int)JoinCondition.Anybody);
        var team = (await leader.Fetch()).DisplayData!.TeamId;
        await Join(guest, team, "");
        await Leave(leader, guest.UserId);
        // He hears of the first removal here. That mustn't silence the second one, so joining
        // again has to forget that he was told.
        Assert.Equal((int)AppResCode.NoTeamMember, (await GetData(guest)).ResCode);
        await Join(guest, team, "");
        Assert.Empty((await guest.LogIn()).Messages!);
        await Leave(leader, guest.UserId);
        Assert.Single((await guest.LogIn()).Messages!);
    }

    [Fact]
    public async Task Who_is_let_in_at_once_is_heard_if_he_says_something()
    {
        var devices = await Task.WhenAll(Enter(_world, "Anna"), Enter(_world, "Ben"), Enter(_world, "Cleo"));
        await Found(devices[0], request => request.JoinConditionId = (int)JoinCondition.Anybody);
        var team = (await devices[0].Fetch()).DisplayData!.TeamId;
        // A greeting of 21 characters is too long, and the whole join fails with it: the chat
        // below shows Ben joining just once.
        Assert.Equal((int)AppResCode.ContainedNgWord, (await Join(devices[1], team, new string('a', 21))).ResCode);
        await Join(devices[1], team, "Hello!");
        await Join(devices[2], team, "");
        // The note about joining comes before the greeting, and Cleo's empty greeting leaves no
        // message.
        Assert.Equal(
            ["Ben has joined the team!", "Hello!", "Cleo has joined the team!"],
            (await Read(devices[0])).Select(message => message.Msg));
    }

    /// <summary>Who comes later in a season has no part in its trophies.</summary>
    [Fact]
    public async Task A_founder_is_there_from_the_first_moment()
    {
        await _world.Restart(() => _world.Options = _world.Options with { Time = new TestDay() });
        var device = await Enter(_world, "Anna");
        await Found(device);
        var teams = _world.Host.Server.Teams;
        var founder = teams.FindMember(device.UserId)!;
        // Since has to equal Founded to the tick: a founder booked even one tick later would count
        // as someone who came afterwards.
        Assert.Equal(teams.Find(founder.TeamId)!.Founded, founder.Since);
    }

    /// <summary>A plain member tries whatever only leaders may, or nobody.</summary>
    [Fact]
    public async Task Forged_requests_change_no_team()
    {
        var devices = await Task.WhenAll(Enter(_world, "Anna"), Enter(_world, "Ben"), Enter(_world, "Cleo"));
        var (leader, member, outsider) = (devices[0], devices[1], devices[2]);
        await Found(leader, request => request.JoinConditionId = (int)JoinCondition.Anybody);
        var team = (await leader.Fetch()).DisplayData!.TeamId;
        await Join(member, team, "");
        // From here on joining needs consent, so that Cleo's join leaves an open offer for the
        // forged answers to aim at. Ben is in already.
        await leader.Ask<ProtocolCmdAppTeamEditResponse>(new ProtocolCmdAppTeamEditRequest
        {
            Comment = "Sweet", Message = "And strong", Region = "WORLD", Style = 1,
            EmblemId = 2, JoinConditionId = (int)JoinCondition.ByRequest,
        });
        await Join(outsider, team, "Hello!");
        var offer = (await GetOffer(outsider)).OfferData!.OfferId;
        var before = await Describe();

        var random = new Random(3);
        // Real ids stand beside zero, negatives and the limits of long, so some requests name an
        // existing player, offer or team while others name nothing.
        long[] ids = [0, -1, 1, 2, 3, offer, team, leader.UserId, outsider.UserId, 1_000_021, long.MaxValue, long.MinValue];
        for (var i = 0; i < 500; i++)
        {
            var (id, small) = (ids[random.Next(ids.Length)], random.Next(-2, 5));
            foreach (var device in new[] { member, outsider })
            {
                // The six kinds take turns: i = 10 gives 10 % 6 = 4, a cancellation. Requests that
                // a player may rightly make are kept out, since they would succeed and change the
                // team: a member may leave by his own id, so that becomes 0, and the outsider may
                // cancel his own offer, so he sends 0 there.
                IProtocolCommonRequest request = (i % 6) switch
                {
                    0 => new ProtocolCmdAppTeamEditRequest
                    {
                        EmblemId = small, Style = small, JoinPt = (int)id, JoinConditionId = small,
                        Region = "WORLD", Comment = "Mine", Message = "Mine",
                    },
                    1 => new ProtocolCmdAppTeamOfferAcceptRequest { OfferId = id, Status = small },
                    2 => new ProtocolCmdAppTeamLeftRequest { OtherUserId = id == device.UserId ? 0 : id },
                    3 => new ProtocolCmdAppTeamChangePositionRequest { OtherUserId = id, Status = small },
                    4 => new ProtocolCmdAppTeamOfferCancelRequest { OfferId = device == outsider ? 0 : id },
                    _ => new ProtocolCmdAppChatMsgRequest
                    {
                        MsgType = random.Next(1, 30), Msg = "Mine", MsgParam = id,
                        MsgParamText = $"{id},{small}", BanIdx = id == offer ? 0 : id, LastMsgIdx = id,
                    },
                };
                // Sent by hand, because Ask needs the type of the reply and that differs from kind
                // to kind; here the result code is enough. It need not be a certain refusal, just
                // not 1.
                Assert.NotEqual(1, Device.Read(await device.Post(device.Pack(request))).ResCode);
            }
        }

        Assert.Equal(before, await Describe());
        Assert.Empty(_world.Faults);

        // Packs the team, its members' display data and the whole chat into one run of bytes, so a
        // single comparison finds a change in them. The leader asks, since he stays a member
        // throughout.
        async Task<byte[]> Describe()
        {
            var details = await leader.Ask<ProtocolCmdAppGetTeamDetailsResponse>(
                new ProtocolCmdAppGetTeamDetailsRequest { TeamId = (int)team });
            return
            [
                .. Records.PackPlain(details.TeamData),
                .. details.TeamMemberDisplayDataCaches!.SelectMany(cache => cache),
                .. Records.PackPlain(await Read(leader)),
            ];
        }
    }

    [Fact]
    public async Task Members_get_what_they_have_not_read()
    {
        var (one, other) = (await Enter(_world, "Anna"), await Enter(_world, "Ben"));
        await Found(one, request => request.JoinConditionId = (int)JoinCondition.Anybody);
        await Join(other, (await one.Fetch()).DisplayData!.TeamId, "");
        var first = (await Say(one, "Hi!")).ChatMsgObjectList![^1];
        Assert.Equal("Hi!", (await Read(other))[^1].Msg);
        // The clock jumps back three days, but a later message mustn't seem older than the one
        // before it, so its SendTime may not fall below first's.
        _clock.Now -= TimeSpan.FromDays(3);
        Assert.True((await Say(other, "Good morning!")).ChatMsgObjectList![^1].SendTime >= first.SendTime);
        // Reading starts after the given index, so first itself is left out; -1 brings nothing at
        // all, unlike 0.
        Assert.Equal(["Good morning!"], (await Read(one, first.Idx)).Select(message => message.Msg));
        Assert.Empty(await Read(one, -1));

        Assert.Equal((int)AppResCode.ContainedNgWord, (await Say(one, new string('a', 41))).ResCode);
        Assert.Equal((int)AppResCode.ContainedNgWord, (await Say(one, " ")).ResCode);
        // DeckShare is among these and is refused here, where it comes without cards; below it is
        // sent with its list and passes.
        foreach (var type in Enum.GetValues<ChatMsgType>().Except([ChatMsgType.None, ChatMsgType.Text]))
            Assert.Equal(-1, (await Say(one, "Look!", type)).ResCode);

        var deck = (await one.Fetch()).Deckes![0];
        // The tower goes first and the cards follow, joined by commas; CardIds has to come back in
        // the same order.
        long[] cards = [deck.Tower!.TowerId, .. deck.Cards!.Select(card => card.CardId)];
        var shared = (await Say(one, "Mine", ChatMsgType.DeckShare, string.Join(',', cards))).ChatMsgObjectList![^1];
        Assert.Equal(cards, Assert.IsType<DeckShareData>(shared.MsgContentsData).CardIds);
        Assert.Empty(_world.Faults);
    }

    [Fact]
    public async Task Who_looks_for_a_team_finds_those_of_computers()
    {
        var device = await Enter(_world, "Anna");
        var ranking = await device.Ask<ProtocolCmdAppTeamRankingResponse>(
            new ProtocolCmdAppTeamRankingRequest { Type = TeamRankingType.SummaryAll });
        Assert.Equal([12L, 8, 4, 2], ranking.RankingOrders!.Select(order => order.TeamId));
        Assert.All(ranking.RankingDatas!, team => Assert.StartsWith($"{ComputerName.Robot}", team.Name));

        var found = await device.Ask<ProtocolCmdAppTeamSearchResponse>(
            new ProtocolCmdAppTeamSearchRequest { SearchType = TeamSearchType.DefaultSearch, Region = "ALL" });
        Assert.Equal((2, 2), (found.SearchResults!.Length, found.RecommendedTeamId));
        // In league 3 the player lacks the points for team 8 but has enough for team 2, the one
        // recommended.
        Assert.Equal((int)AppResCode.LeaguePtShortage, (await Join(device, 8, "")).ResCode);
        Assert.Equal(1, (await Join(device, 2, "")).ResCode);
        var details = await device.Ask<ProtocolCmdAppGetTeamDetailsResponse>(new ProtocolCmdAppGetTeamDetailsRequest { TeamId = 2 });
        // Three computers and the player make four, counted alike by the member list and by
        // CrntMember.
        Assert.Equal((4, 4, 1), (details.TeamMemberList!.Count, details.TeamData!.CrntMember, details.MyTeamPosition));
        var members = details.TeamMemberDisplayDataCaches!.Select(cache => Records.Unpack<DisplayData>(cache)).ToArray();
        // The ranking's score is the sum of the members' points, the newcomer's included, so it
        // must already follow his joining.
        Assert.Equal(details.TeamRankingOrder!.Score, members.Sum(member => member!.Point));
        Assert.Empty(_world.Faults);
    }
}
