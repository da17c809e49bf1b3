/*
 * Tests the wrappers around phone services (Kesto, push messages, reminders and attribution)
 * against a recorded fake. Phone stands in for every native class and writes each call as a line
 * of text, so the tests compare those lines and their order. Answers from the phone's side are
 * played by calling KestoHandler directly with JSON, and waiting work goes on only when the world
 * is stepped. The services keep static state, which is why the constructor and Dispose set and
 * clear it around each test.
 */
using KestoBinding;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Client.Native;
using Qel.Engine;
using Qel.Shared.User;
using Qel.Shared.Master;

namespace Qel.Client.Tests;

/// <summary>Services that only phones have, played by a phone of paper.</summary>
public sealed class ServiceTests : World
{
    private readonly Phone _phone = new();

    public ServiceTests()
    {
        // Any class name gives the same phone. This must come before KestoAndroid.Find, so that
        // the lookup meets the fake.
        NativeClasses.Find = _ => _phone;
        Kesto.KestoInstance = KestoAndroid.Find();
    }

    /// <summary>
    /// These hooks are static and would otherwise lead the next test to this test's phone.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        NativeClasses.Find = static _ => null;
        Kesto.KestoInstance = null;
        AttributionUtil.Stop();
    }

    [Fact]
    public void A_connection_that_fails_is_tried_again_three_times()
    {
        var handler = Start();
        // Five failures but four connects: the first attempt and three repeats. The fifth answer
        // starts nothing more.
        for (var i = 0; i < 5; i++)
            handler.OnConnect("""{"result":"901"}""");
        Assert.Equal(4, _phone.Calls.Count(static call => call == "connect key, secret, action"));
        Assert.Equal((false, Kesto.ResultState.Failure), (QelKestoPlugin.IsConnectResult(), QelKestoPlugin.GetConnectResult()));

        // The result may be a number as well as a string. The two answers after it, one that isn't
        // JSON and one without "result", must leave the success as it is.
        handler.OnConnect("""{"result":900}""");
        handler.OnConnect("no table");
        handler.OnConnect("""{"other":1}""");
        Assert.Equal((true, Kesto.ResultState.Success), (QelKestoPlugin.IsConnectResult(), QelKestoPlugin.GetConnectResult()));
    }

    [Fact]
    public void What_needs_the_connection_waits_for_it_and_only_the_last_of_a_kind_is_done()
    {
        Start();
        QelKestoPlugin.SetGUID("1");
        // Replaces the waiting call of the same kind, so only "setGUID 2" reaches the phone later.
        // The banner is another kind and keeps its own place.
        QelKestoPlugin.SetGUID("2");
        QelKestoPlugin.ShowBannerView(Kesto.BannerSize.SizeWide, 123.9f, 4.5f);
        // Before the connection the answer is false at once, without asking the phone or queueing
        // the question.
        Assert.False(QelKestoPlugin.GetOfferFlag());
        Step(3);
        Assert.DoesNotContain("getOfferFlag", _phone.Calls);

        _phone.Answers["isConnect"] = true;
        Step(3);
        // The banner's size goes out as 102, and its position loses the fractions: 123.9 becomes
        // 123 and 4.5 becomes 4.
        Assert.Equal(
            ["setGUID 2", "getBannerView 102, 123, 4"],
            _phone.Calls.Where(static call => call.StartsWith("setGUID") || call.StartsWith("getBanner")));
    }

    [Fact]
    public void Actions_are_told_one_after_another_and_a_failure_three_times_again()
    {
        var handler = Start();
        _phone.Answers["isConnect"] = true;
        var answers = 0;
        QelKestoPlugin.Commit("first", _ => answers++);
        // An empty action is dropped without an answer; had it been called, its 100 would show in
        // the totals of 1 and 2 below.
        QelKestoPlugin.Commit("", _ => answers += 100);
        QelKestoPlugin.Commit("second", _ => answers++);
        // Each round sees one more "commit first" and answers it with a failure: the first attempt
        // and three repeats make four. Until the last has failed nobody is answered, and "second"
        // has to wait.
        for (var i = 0; i < 4; i++)
        {
            Step(3);
            Assert.Equal((0, i + 1), (answers, _phone.Calls.Count(static call => call == "commit first")));
            Assert.DoesNotContain("commit second", _phone.Calls);
            handler.OnCommit("""{"result":"901"}""");
        }

        Step(3);
        // After the fourth failure the caller is answered all the same, which frees the way for
        // the second action.
        Assert.Equal(1, answers);
        handler.OnCommit("""{"result":"900"}""");
        Step(3);
        Assert.Equal((2, 1), (answers, _phone.Calls.Count(static call => call == "commit second")));
    }

    [Fact]
    public void A_reminder_counts_its_time_on_the_device_and_comes_only_to_who_wants_it()
    {
        // Puts the server two minutes ahead of the device. A reminder for server time + 60 s must
        // still ring in 60 s; measured against the device's clock it would be 180 s.
        TimeUtil.SetServerTime(TimeUtil.LocalTime.AddSeconds(120));
        GameSetting.EnableNotification = false;
        Notification.Schedule(Notification.Type.CraftMachine, TimeUtil.ServerTime.AddSeconds(60), "Done");
        Assert.Empty(_phone.Calls);

        GameSetting.EnableNotification = true;
        Notification.Schedule(Notification.Type.CraftMachine, TimeUtil.ServerTime.AddSeconds(60), "Done");
        Notification.CancelAll();
        // The offset is static, so it is taken back before an assertion can end the test.
        TimeUtil.SetServerTime(TimeUtil.LocalTime);
        // The delay is in milliseconds, with a second of play either way for the clock that runs
        // on during the test. The last value, 301, is the id of this kind of reminder and is among
        // those that CancelAll cancels.
        Assert.Matches("^localPush , Done, normal, ic_small, , 0, , (59|60|61)000, 301$", _phone.Calls[0]);
        Assert.Equal(["101", "102", "201", "202", "301"], _phone.Calls.Skip(1).Select(static call => call.Split(' ')[1]));
    }

    [Fact]
    public void Who_may_not_consent_starts_no_service()
    {
        var gdpr = Place(new GdprManager());
        ServiceKeys.Current = new()
        {
            ProjectNumber = "1", DatabaseAddress = "2", ProjectId = "3", StorageBucket = "4", ApplicationId = "5", ApiKey = "6",
            PushApplication = "7", PushToken = "8", ConsumerKey = "9", SecretKey = "10", ActionId = "11",
        };
        // The restriction is checked first with all keys in place, so that it alone explains the
        // silence of the phone.
        GdprManager.FunctionalRestriction = true;
        gdpr.OtherFunctionStart();
        Assert.Empty(_phone.Calls);

        GdprManager.FunctionalRestriction = false;
        gdpr.OtherFunctionStart();
        ServiceKeys.Current = null;
        // Compares only method names, in order: the messaging setup has to come before
        // messagingInitialize. Calls named "initialize" are left out of the comparison.
        Assert.Equal(
            ["setMessagingInitializeInfo", "createChannel", "setNotificationChannelID", "setNotificationSmallIconName", "messagingInitialize", "setOfferWebViewOrientation"],
            _phone.Calls.Select(static call => call.Split(' ')[0]).Where(static call => call is not "initialize"));
    }

    [Fact]
    public void Marketing_hears_of_each_milestone_once()
    {
        var data = Place(new DataManager());
        AttributionUtil.Service = _phone;
        AttributionUtil.Start("jp", registUser: true);
        // Without parameters from the server there is no token to start with, so the call does
        // nothing and may be repeated later.
        Assert.False(AttributionUtil.Started);

        data.AttributionParam = new()
        {
            PurchaseToken = "bought",
            AttributionDtaList =
            [
                new()
                {
                    // The entry "Other" serves "jp" too, as no entry has that name. In TokenCommon
                    // the first token is for a new user and the second for a login.
                    CountryName = "Other", AppToken = "app", TokenCommon = ["new", "login"], TokenLeagueWin = ["w1", "w5", "w10", "w15", "w20"],
                    TokenTutorial = [.. Enumerable.Range(1, 16).Select(static step => $"t{step}")],
                },
            ],
        };
        AttributionUtil.Start("jp", registUser: true);
        AttributionUtil.Start("jp", registUser: false);
        // An older value in Store is taken over into Prefs, so the first win counts as told. Of
        // the wins below, 3 and 12 are no milestones, the second 5 is a repeat, and 10 comes after
        // 12 was already remembered; only w5 and w20 are left.
        Config.Store.SetInt("App.Attribution.MastersLeagueWin", 1);
        foreach (var wins in new[] { 1, 3, 5, 5, 12, 10, 20 })
            AttributionUtil.EventTrackingMastersLeagueWin(wins);
        // Four steps give two tokens, the first and the last of the sixteen; Invalid gives none.
        foreach (var step in new[] { TutorialStep.Invalid, TutorialStep.Init, TutorialStep.SetName, TutorialStep.Complete })
            AttributionUtil.EventTrackingTutorial(step);
        Assert.Equal(["app", "new", "login", "login", "w5", "w20", "t1", "t16"], _phone.Calls);
        Assert.Equal(
            (20, 0),
            (Config.Prefs.GetInt("App.Attribution.MastersLeagueWin"), Config.Store.GetInt("App.Attribution.MastersLeagueWin")));

        // The row must carry the platform the test runs on, or the purchase wouldn't find its
        // product.
        MasterdataManager.Get<MstShopPurchaseItemRecord>()
            .Initialize([new() { Id = 1, PurchaseBaseId = 7, OsType = Native.Device.GetPlatform(), ProductId = "p", PriceYen = 120 }], "");
        // Without a price text nothing is tracked: the count of 9 is the eight calls above and the
        // one purchase that follows.
        AttributionUtil.EventTrackingPurchase(7, "receipt", static _ => null);
        AttributionUtil.EventTrackingPurchase(7, "receipt", static _ => "¥120");
        Assert.Equal("bought 120 JPY receipt", _phone.Calls[^1]);
        Assert.Equal(9, _phone.Calls.Count);
    }

    private static KestoHandler Start()
    {
        QelKestoPlugin.Initialize("key", "secret", "action");
        // The handler is made by Initialize and gets its first step here, so that the tests can
        // find it and answer it.
        Step();
        return Components.Find<KestoHandler>()!; // just made
    }

    /// <summary>Writes down what it is asked for.</summary>
    private sealed class Phone : INativeObject, IAttributionService
    {
        public List<string> Calls { get; } = [];

        public Dictionary<string, object> Answers { get; } = [];

        public object? Call(string method, params object?[] arguments)
        {
            // isConnect is asked again and again while work waits, so it would flood the list.
            // TrimEnd removes the blank that a call without arguments leaves; a method without a
            // prepared answer gives null.
            if (method != "isConnect")
                Calls.Add($"{method} {string.Join(", ", arguments)}".TrimEnd());
            return Answers.GetValueOrDefault(method);
        }

        public void Start(string appToken) => Calls.Add(appToken);

        public void Track(AttributionEvent milestone) =>
            Calls.Add(milestone.Revenue == 0
                ? milestone.Token
                : $"{milestone.Token} {milestone.Revenue} {milestone.Currency} {milestone.TransactionId}");
    }
}
