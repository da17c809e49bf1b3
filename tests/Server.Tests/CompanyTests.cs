/*
 * Plays the life of a team whose other members are computers, from the first request to join up to
 * a year of chat, and the gifts that members send each other. The tests send requests through a
 * Device, mostly by the helpers of TeamTalk, and compare what the chat then shows. Time is the
 * shared state: the server reads the same clock that the test moves, so a test must first move it,
 * then make a request, and only then look. Most tests end by checking that the world has noted no
 * faults.
 */
using Qel.Shared.Chat;
using Qel.Shared.Constants.ChatDef;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;
using Qel.Shared.Rules;
using static Qel.Server.Tests.TeamTalk;

namespace Qel.Server.Tests;

/// <summary>Who plays alone has company in his team all the same.</summary>
public sealed class CompanyTests : IAsyncLifetime
{
    private readonly Clock _clock = new();
    private readonly World _world = new();

    /// <summary>
    /// xUnit constructs the class anew for each test and calls InitializeAsync afterwards, so the
    /// options are in place before the world starts, and no test sees another's clock or players.
    /// </summary>
    public CompanyTests() => _world.Options = _world.Options with
    {
        Time = _clock,
        StartLeague = 3,
        StartGifts = new Dictionary<Shared.Master.MstItemEnum, int> { [Shared.Master.MstItemEnum.FREEGOLD] = 120 },
    };

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Fact]
    public async Task Computers_ask_the_lonely_one_by_one_and_never_again_after_a_refusal()
    {
        var device = await Enter(_world, "Anna");
        await Found(device);
        Assert.Empty(await Read(device));
        // The chat was still empty just before. Time alone isn't relied on here: GetData gives the
        // server a request to act on before the chat is read.
        _clock.Now += TimeSpan.FromSeconds(61);
        await GetData(device);
        var first = await Asking();
        await Answer(device, ((JoinRequestData)first.MsgContentsData!).Idx, TeamOfferStatusDef.Denied);
        // The clock hasn't moved since the refusal, so nobody else may ask yet. The refused
        // request no longer counts either, as FindAsking wants status 0.
        await GetData(device);
        Assert.Null(await FindAsking());

        await NextDay(device);
        var second = await Asking();
        Assert.NotEqual(first.UserId, second.UserId);
        await Answer(device, ((JoinRequestData)second.MsgContentsData!).Idx, TeamOfferStatusDef.Accepted);
        _clock.Now += TimeSpan.FromMinutes(2);
        // Anna was there first, so nobody welcomes her.
        Assert.Contains(
            await Read(device),
            message => message.UserId == second.UserId && message.Msg!.Contains("Anna") && !message.Msg.Contains("Welcome"));

        await NextDay(device);
        var third = await Asking();
        await Answer(device, ((JoinRequestData)third.MsgContentsData!).Idx, TeamOfferStatusDef.Accepted);
        Assert.Equal(1, await Leave(device, second.UserId));
        // The three stand for three ways to have been here: the first was refused, the second was
        // let in and has left, the third is still a member. None of them may ask again.
        var askers = new List<long> { first.UserId, second.UserId, third.UserId };
        for (var day = 0; day < 5; day++)
        {
            await NextDay(device);
            var another = await Asking();
            askers.Add(another.UserId);
            await Answer(device, ((JoinRequestData)another.MsgContentsData!).Idx, TeamOfferStatusDef.Denied);
        }

        // Three earlier askers and five more from the loop make eight ids, which must all differ.
        Assert.Equal(askers.Count, askers.Distinct().Count());
        Assert.Empty(_world.Faults);

        // Checks nothing itself. If nobody asks, the test breaks off where the caller uses the
        // result.
        async Task<MsgData> Asking() => (await FindAsking())!;

        // Answered requests can still be in the chat, so only one with status 0 counts as open.
        // Gives null if there is none.
        async Task<MsgData?> FindAsking() =>
            (await Read(device)).FirstOrDefault(message => message.MsgContentsData is JoinRequestData { Status: 0 });
    }

    [Fact]
    public async Task A_team_of_computers_accepts_after_a_little_while()
    {
        var device = await Enter(_world, "Anna");
        Assert.Equal(1, (await Join(device, 4, "Hello!")).ResCode);
        Assert.Equal(0, (await GetOffer(device)).OfferData!.Status);
        // The offer was still open, with status 0, when no time had passed; 21 seconds later the
        // next look finds it accepted.
        _clock.Now += TimeSpan.FromSeconds(21);
        Assert.Equal((int)TeamOfferStatusDef.Accepted, (await GetOffer(device)).OfferData!.Status);
        var team = (await GetData(device)).TeamData!.BasicData!;
        Assert.Equal((4L, ComputerName.Of("Nap Club")), (team.TeamId, team.Name));
        // The team's name follows the language of the login, so the same team shows another name
        // after logging in again.
        await device.LogIn(LanguageType.Japanese);
        Assert.Equal(ComputerName.Of("ひるね部"), (await device.Fetch()).DisplayData!.TeamName);
    }

    /// <summary>A player who comes every day and writes much, for a year.</summary>
    [Fact]
    public async Task Each_day_brings_something_new_but_nobody_chatters()
    {
        var device = await Enter(_world, "Anna");
        await Join(device, 2, "");
        for (var day = 0; day < 365; day++)
        {
            // Remembers the last message of the day before, or 0 while the chat is empty, so that
            // the checks below look at one day only.
            var before = (await Read(device)).LastOrDefault()?.Idx ?? 0;
            await NextDay(device);
            for (var i = 0; i < 3; i++)
            {
                await Say(device, "Hello!");
                // Moves on by 0, 1 and 2 minutes, so two of the messages of a day are sent at the
                // same moment, and each day takes three minutes more than 24 hours.
                _clock.Now += TimeSpan.FromMinutes(i);
            }

            // Ids below Anna's leave out her own three messages, which would otherwise count as
            // repeated text.
            var today = (await Read(device, before)).Where(message => message.UserId < device.UserId).ToArray();
            Assert.Contains(today, message => message.MsgType is (int)ChatMsgType.GiftSend or (int)ChatMsgType.DeckShare);
            // Messages without text are left out, since several of them would look like
            // repetitions of each other.
            var said = today.Where(message => message.Msg!.Length > 0).ToArray();
            Assert.Equal(said.Length, said.DistinctBy(message => message.Msg).Count());
            Assert.InRange(said.Length, 1, 10);
        }

        var all = await Read(device);
        // Anna alone has written 3 * 365 = 1095 messages, so exactly 200 shows that old ones are
        // dropped.
        Assert.Equal(200, all.Count);
        // OrderBy keeps the order of equal times, so messages of the same moment don't fail this.
        Assert.Equal(all.OrderBy(message => message.SendTime).Select(message => message.Idx), all.Select(message => message.Idx));
        Assert.Empty(_world.Faults);
    }

    [Fact]
    public async Task Gifts_are_opened_once_by_those_who_were_there()
    {
        var (one, other) = (await Enter(_world, "Anna"), await Enter(_world, "Ben"));
        await Found(one, request => request.JoinConditionId = (int)JoinCondition.Anybody);
        var team = (await one.Fetch()).DisplayData!.TeamId;
        var kind = (await one.Fetch()).Gifts!.Single(gift => gift.CrntCnt == 1).GiftId;
        // Nobody else is in the team yet. The refusal must not use up the gift, because the same
        // kind is sent successfully below.
        Assert.Equal((int)AppResCode.NotExistTeamMembers, await Send(one, kind));
        await Join(other, team, "");
        Assert.Equal((int)AppResCode.GiftShortage, await Send(one, kind + 1));
        Assert.Equal(1, await Send(one, kind));
        Assert.Equal((int)AppResCode.GiftShortage, await Send(one, kind));

        var gift = (await Read(other)).Select(message => message.MsgContentsData).OfType<GiftSendData>().Single();
        // Puts Cleo's joining clearly after the sending; at the same moment it would be open
        // whether she was there.
        _clock.Now += TimeSpan.FromSeconds(1);
        var late = await Enter(_world, "Cleo");
        await Join(late, team, "");
        Assert.Equal((int)AppResCode.DisabledGift, (await Open(late, gift.Idx)).ResCode);
        Assert.Equal((int)AppResCode.DisabledGift, (await Open(one, gift.Idx)).ResCode);
        var before = await other.Fetch();
        var opened = await Open(other, gift.Idx);
        // What he had before plus what he earned must be what the reply says he has now.
        Assert.Equal(
            Items.Count(before, (Shared.Master.MstItemEnum)opened.OpenGiftData!.EarnedItemId) + opened.OpenGiftData.EarnedItemCnt,
            Items.Count(opened.UpdateUserData!, (Shared.Master.MstItemEnum)opened.OpenGiftData.EarnedItemId));
        Assert.Equal((int)AppResCode.AlreadyOpenedGift, (await Open(other, gift.Idx)).ResCode);
        // The same message has its own status for each reader: 1 for Ben, who has opened it, and 2
        // for Cleo, who came too late.
        Assert.Equal((1, 2), (await StatusFor(other), await StatusFor(late)));

        // He keeps five, however long he sends none.
        for (var day = 0; day < 9; day++)
            await NextDay(one);
        Assert.Equal(5, (await one.Fetch()).Gifts!.Sum(own => own.CrntCnt));
        Assert.Equal((int)AppResCode.DisabledGift, (await Open(one, gift.Idx)).ResCode);
        Assert.Empty(_world.Faults);

        async Task<int> StatusFor(Device device) =>
            (await Read(device)).Select(message => message.MsgContentsData).OfType<GiftSendData>().Single().Status;

        static async Task<int> Send(Device device, long kind) =>
            (await device.Ask<ProtocolCmdAppTeamSendGiftResponse>(new ProtocolCmdAppTeamSendGiftRequest { GiftId = kind })).ResCode;

        static Task<ProtocolCmdAppTeamOpenGiftResponse> Open(Device device, long id) =>
            device.Ask<ProtocolCmdAppTeamOpenGiftResponse>(new ProtocolCmdAppTeamOpenGiftRequest { Idx = id });
    }

    /// <summary>
    /// LogIn keeps the new session id in the device, so the Fetch after it and all later requests
    /// use it.
    /// </summary>
    private async Task NextDay(Device device)
    {
        _clock.Now += TimeSpan.FromDays(1);
        await device.LogIn();
        await device.Fetch();
    }
}
