/*
 * Restarts a world with changed options and checks what a device is told under them. xUnit makes a
 * new instance, and with it a new World, for each test case, so a setting does not reach the next
 * one. InitializeAsync starts the world as it is, and Restart takes a callback that replaces its
 * options. Players stay known over a restart, which lets a test bring somebody in under one
 * setting and see them again under another.
 */
using System.Net;
using Qel.Content.Master;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.ServerDef;
using Qel.Shared.User;

namespace Qel.Server.Tests;

/// <summary>The server's settings, with which every way through the title can be tried.</summary>
public sealed class ServiceTests : IAsyncLifetime
{
    private readonly World _world = new();

    public Task InitializeAsync() => _world.InitializeAsync();

    public Task DisposeAsync() => _world.DisposeAsync();

    [Theory]
    [InlineData(ServiceState.Open, null, 1)]
    [InlineData(ServiceState.Open, "2.0", (int)ServiceResCode.ClientVersionUpdate)]
    [InlineData(ServiceState.UpdateNeeded, null, (int)ServiceResCode.ClientVersionUpdate)]
    [InlineData(ServiceState.Ended, null, (int)AppResCode.ServiceClosed)]
    public async Task The_title_is_told_how_things_are(ServiceState service, string? version, int code)
    {
        await _world.Restart(() => _world.Options = _world.Options with { Service = service, ClientVersion = version });
        // The device has not entered, so the answer has to come before any login.
        Assert.Equal(code, (await new Device(_world).Ask<ProtocolCmdResponse>(new ProtocolCmdRequest())).ResCode);
    }

    [Fact]
    public async Task Maintenance_comes_as_a_notice_in_both_languages()
    {
        await _world.Restart(() => _world.Options = _world.Options with { Service = ServiceState.Maintenance });
        // The notice is plain JSON and not a packed reply, so the request is posted by hand
        // instead of through Ask, and the body is read as it is.
        using var content = new ByteArrayContent(new Device(_world).Pack(new ProtocolCmdRequest()));
        using var reply = await _world.Http.PostAsync("/", content);
        var notice = Records.FromJson<MaintenanceMassages>(await reply.Content.ReadAsByteArrayAsync());
        Assert.Equal(["ja", "en"], notice!.Messages!.Select(message => message.Lang));
    }

    [Fact]
    public async Task The_log_tells_why_a_page_of_the_server_failed()
    {
        var clock = new BrittleClock();
        await _world.Restart(() => _world.Options = _world.Options with { Time = clock });
        var device = await Device.Enter(_world);
        clock.IsBroken = true;
        using var request = new HttpRequestMessage(HttpMethod.Get, "/store/orders") { Headers = { { "SessionId", device.SessionId } } };
        using var reply = await _world.Http.SendAsync(request);
        Assert.Equal(HttpStatusCode.InternalServerError, reply.StatusCode);
        // The message of the exception does not name the clock, so the name can only come from a
        // fuller text such as its stack trace. Single also demands that the failure is logged just
        // once.
        Assert.Contains(nameof(BrittleClock), Assert.Single(_world.Faults), StringComparison.Ordinal);
    }

    [Fact]
    public async Task Gifts_come_when_the_tutorial_ends()
    {
        var gift = new Dictionary<MstItemEnum, int> { [MstItemEnum.CRYSTAL] = 30 };
        await _world.Restart(() => _world.Options = _world.Options with { StartStep = TutorialStep.Init, StartGifts = gift });
        var device = await Device.Enter(_world);
        (TutorialStep Step, TutorialStep Now, int Gifts, long? Points)[] steps =
        [
            (TutorialStep.BattleEnd, TutorialStep.BattleEnd, 0, 5), // as its result shows
            (TutorialStep.ComicView, TutorialStep.BattleEnd, 0, null), // never back
            (TutorialStep.BattleEnd, TutorialStep.BattleEnd, 0, null),
            (TutorialStep.SetName, TutorialStep.Complete, 1, 5),
            (TutorialStep.SetName, TutorialStep.Complete, 0, null), // never again
        ];
        // Each row holds the step that is sent, the step that the player then stands at, the
        // number of rewards and the points. Points are null where the reply carries no updated
        // user data. From BattleEnd, SetName leads to Complete and hands out the one gift.
        foreach (var (step, now, gifts, points) in steps)
        {
            var reply = await device.Ask<ProtocolCmdAppTutorialCompleteResponse>(new ProtocolCmdAppTutorialCompleteRequest { Step = step });
            Assert.Equal((now, gifts, points), (reply.NowCompStep, reply.RewardItems!.Count, reply.UpdatedUserData?.DisplayData?.Point));
        }

        // 30 crystals, not 60, show that the repeated SetName paid nothing.
        var last = await device.Ask<ProtocolCmdAppEndGetUserDataResponse>(new ProtocolCmdAppEndGetUserDataRequest());
        Assert.Equal((30L, (int)device.UserId), (last.RemainPayedCrystal, last.FriendCode));
    }

    [Fact]
    public async Task Who_is_spared_the_tutorial_on_the_way_gets_its_gifts_once()
    {
        var gift = new Dictionary<MstItemEnum, int> { [MstItemEnum.CRYSTAL] = 30 };
        await _world.Restart(() => _world.Options = _world.Options with
        {
            StartStep = TutorialStep.Init,
            StartGifts = gift,
            NewPlayer = NewPlayer.CreateBeginner,
        });
        var device = await Device.Enter(_world);
        Assert.Empty((await device.Fetch()).Gyms!);
        // The player exists already, with the tutorial unfinished and no lessons, so the new
        // setting has to work on somebody who entered before it was made.
        await _world.Restart(() => _world.Options = _world.Options with { EndsTutorial = true });
        await device.LogIn();
        // The second visit would show 60 crystals if the gifts came with each visit.
        for (var visit = 0; visit < 2; visit++)
        {
            var reply = await device.Ask<ProtocolCmdAppUserDataResponse>(new ProtocolCmdAppUserDataRequest());
            Assert.Equal((TutorialStep.Complete, 10), (reply.TutorialStep, reply.UserData!.Gyms!.Length));
            Assert.Equal(30, Assert.Single(reply.UserData.Items!, item => item.ItemId == (int)MstItemEnum.CRYSTAL).ItemCount);
        }
    }

    [Fact]
    public async Task Lessons_are_taken_one_after_another_and_pay_once()
    {
        await _world.Restart(() => _world.Options = _world.Options with { NewPlayer = NewPlayer.CreateBeginner });
        var device = await Device.Enter(_world);
        (long Lesson, WinState Result, int Passed, bool IsTaken)[] battles =
        [
            (2, WinState.Win, 0, false), // not before the first one
            (1, WinState.Invalid, 0, true), // broken off
            (1, WinState.Draw, 0, true), // most have to be won
            (1, WinState.Win, 1, true),
            (1, WinState.Win, 1, false), // never again
            .. Enumerable.Range(2, 7).Select(lesson => ((long)lesson, WinState.Win, lesson, true)),
            (9, WinState.Lose, 9, true), // this one has only to be played
            (10, WinState.Win, 10, true),
            (11, WinState.Win, 10, false),
        ];
        // Lessons passed up to the battle before. A reward is due only if the count grows: a draw
        // in lesson 1 is accepted but leaves it at 0, so nothing is paid, while lesson 9 raises it
        // from 8 to 9 even when lost.
        var passed = 0;
        foreach (var (lesson, result, now, isTaken) in battles)
        {
            var reply = await device.Ask<ProtocolCmdAppGymCompleteResponse>(
                new ProtocolCmdAppGymCompleteRequest { GymId = lesson, WinStatus = result });
            Assert.Equal((isTaken, now > passed), (reply.ResCode == CommonResCode.Success, reply.RewardItems!.Count > 0));
            if (isTaken)
                Assert.Equal(now, reply.UpdatedUserData!.Gyms!.Length);
            passed = now;
        }
    }

    /// <summary>
    /// Fails on demand, but only for GetTimestamp; the time of day still comes from the system
    /// through the base class.
    /// </summary>
    private sealed class BrittleClock : TimeProvider
    {
        public bool IsBroken { get; set; }

        public override long GetTimestamp() => IsBroken ? throw new InvalidOperationException() : base.GetTimestamp();
    }
}
