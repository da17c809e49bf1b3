/*
 * Walks through the league page's places for card packs: opening by time, key or crystals,
 * refusals, the bonus for three wins, and the texts about times and contents. Enter goes home and
 * then begins to record requests, so a test can compare what was sent with what is shown. Hand
 * presses what a player would, StepUntil waits for windows and requests, and SeeOpening hurries
 * through the opening scene. The last two theories test plain calculations and need no page.
 */
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Shared.Protocol.ProtocolCmdAppCardPackOpenRequest;

namespace Qel.Client.Tests;

/// <summary>The places for card packs on the league page, with a real server.</summary>
public sealed class SlotTests() : HomeWorld(options: options => options with
{
    StartPacks = [(3, true), (4, false), (6, false)],
    StartGifts = new Dictionary<MstItemEnum, int>
    {
        [MstItemEnum.FREECRYSTAL] = 500, [MstItemEnum.OPENTICKET] = 1, [MstItemEnum.OPENTICKET_SILVER] = 1,
    },
})
{
    private readonly List<IProtocolCommonRequest> _sent = [];

    private static CardPackListManager Places => CardPackListManager.Instance;

    private static LeagueBonusCounter Counter => Components.Find<LeagueBonusCounter>()!;

    [Fact]
    public void Ready_pack_opens_with_one_tap_and_leaves_its_place()
    {
        Enter();
        // Ten taps, but only one request may go out and only one pack may leave.
        for (var tap = 0; tap < 10; tap++)
            Hand.Click(Places.GetCardPack(0));
        SeeOpening();
        Assert.Null(Places.GetCardPack(0).Pack);
        Assert.Equal([(0, OpenType.TIME)], Opened);
    }

    /// <summary>What the player presses in the windows until the pack opens. He has a key for silver ones and a gold one.</summary>
    [Theory]
    [InlineData(1, OpenType.TICKET, "ひらきはじめる", "カギを つかう")]
    [InlineData(2, OpenType.TICKET, "金のカギで ひらく", "はい")] // gold ones open any
    [InlineData(2, OpenType.CRISTAL, "ひらきはじめる", "いますぐ ひらく")]
    public void Pack_is_opened_in_each_way(int slot, OpenType type, params string[] presses)
    {
        Enter();
        foreach (var text in presses)
        {
            // The place is tapped only while no window is open. If a press leads from one window
            // to the next, the following text is looked for there.
            if (Title is null)
                Hand.Click(Places.GetCardPack(slot));
            StepUntil(() => Find(text).IsAlive());
            Step(30);
            Hand.Click(Find(text)!);
            Step(30);
            // A press either ends in the opening scene, which keeps the places busy, or leaves
            // them free for the next one.
            StepUntil(() => !Places.IsBusy || Components.Find<CardPackSequence>().IsAlive());
        }

        SeeOpening();
        Assert.Null(Places.GetCardPack(slot).Pack);
        Assert.Equal([(slot, type)], Opened);
    }

    /// <summary>Who leaves before the end hears it again.</summary>
    [Fact]
    public void The_first_key_is_explained_to_the_end_and_never_again()
    {
        Enter();
        // Has to follow Enter, which marks the keys as known.
        Config.Prefs.SetBool(CardPackDialog.KnowsKeys, false);
        // The first round closes the window unread, so the mark must stay unset and the
        // explanation start again in the second. There it is read to the end, which sets the mark.
        foreach (var isRead in new[] { false, true })
        {
            Open();
            StepUntil(() => DramaManager.Instance.Controller is { IsPlaying: true });
            if (isRead)
                StepUntil(() => Read() && Config.Prefs.GetBool(CardPackDialog.KnowsKeys));
            Close();
            // Closing the window must stop the explanation and free the screen for touches, even
            // in the middle.
            Assert.False(DramaManager.Instance.Controller!.IsPlaying);
            Assert.False(TutorialGuide.Instance.TouchBlock.IsBlocking);
        }

        Open();
        // Time enough for an explanation to start if one were still to come.
        Step(100);
        Assert.False(DramaManager.Instance.Controller!.IsPlaying);

        void Open()
        {
            Hand.Click(Places.GetCardPack(1));
            StepUntil(() => Components.Find<CardPackDialog>() is not null);
        }

        void Close()
        {
            Components.Find<CardPackDialog>()!.Close();
            StepUntil(() => Components.Find<CardPackDialog>() is null && !Places.IsBusy);
        }

        // Returns true so that it can stand in the condition: Enter is pressed at each look until
        // the mark is set.
        static bool Read()
        {
            Hand.Press(Key.Enter);
            return true;
        }
    }

    /// <summary>Home has seen that all five are left.</summary>
    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 3)] // it was used elsewhere
    [InlineData(false, 4, 3)]
    public void The_first_pack_that_opens_faster_is_explained_at_home(bool isTold, params int[] counts)
    {
        Enter();
        // Each round stops what was playing, so only the last count decides. With 4 and then 3 the
        // explanation belongs to the step to 4 and must not come again.
        foreach (var count in counts)
        {
            DramaManager.Instance.Controller?.Stop();
            Data.User!.SavingTime = new() { Id = 1, Count = count };
            Data.StartRoutine(HomeDramaManager.CheckPlayCardPackDrama());
            Step(2);
        }

        Assert.Equal(isTold, DramaManager.Instance.Controller is { IsPlaying: true });
    }

    [Fact]
    public void Only_one_pack_counts_down()
    {
        Enter();
        Places.BeginOpen(1);
        StepUntil(() => !Places.IsBusy);
        // Refused by the client itself: the second pack stays unopened and the server hears of one
        // request only.
        Places.BeginOpen(2);
        StepUntil(() => !Places.IsBusy);
        Assert.Equal(
            [EnumCardPackState.Opening, EnumCardPackState.Unopened],
            [Places.GetCardPack(1).Pack!.State, Places.GetCardPack(2).Pack!.State]);
        Assert.Single(_sent.OfType<ProtocolCmdAppCardPackBeginOpenRequest>());
    }

    [Theory]
    [InlineData("")]
    [InlineData("Not today.")]
    public void Refused_pack_stays_and_nothing_is_shown(string reason)
    {
        Enter();
        // Takes the place of the recorder set by Enter, so requests from here on aren't noted in
        // the list.
        Wire.Answer = request => request is ProtocolCmdAppCardPackOpenRequest
            ? new ProtocolCmdAppCardPackOpenResponse { ResCode = -1, Message = reason }
            : null;
        Hand.Click(Places.GetCardPack(0));
        StepUntil(() => Title == Message.Get(MstMessageEnum.Error));
        // A reason from the server is shown as it is; an empty one is replaced by the general
        // error text with the code -1.
        Assert.Contains(
            Components.Find<OvDialog>()!.SceneObject.GetAllBelow<Label>(),
            label => label.Text == (reason.Length > 0 ? reason : Message.Get(MstMessageEnum.ServerError, -1)));
        Assert.NotNull(Places.GetCardPack(0).Pack);
        Assert.False(Components.Find<CardPackSequence>().IsAlive());
        Components.Find<OvDialog>()!.RequestForceClose();
        StepUntil(() => !Places.IsBusy);
    }

    [Fact]
    public void Three_wins_open_a_pack_and_count_anew()
    {
        Enter();
        Hand.Click(Counter);
        SeeOpening();
        // The wins are used up and one bonus is still to be had, but the next tap only opens the
        // window that tells about it.
        Assert.Equal((0, 1), (Data.MastersThreeBonusData!.BattleCount, Data.MastersThreeBonusData.GettableCount));

        Hand.Click(Counter);
        StepUntil(() => Title == Message.Get(MstMessageEnum.LeagueCardPack));
    }

    [Fact]
    public void New_pack_comes_in_front_of_the_player()
    {
        Enter();
        var packs = Data.User!.CardPacks!;
        Data.CheckUpdateUserData(new()
        {
            CardPacks = [.. packs, new() { SlotId = 4, OpenMinutes = -1, MstData = new() { PackId = 3, SettingOpenMinutes = 180 } }],
        });
        // The new pack in slot 4 leaves a request for its animation, and going home uses it up.
        Assert.True(HomeEventManager.Instance.GetRequestPlayCardPackGetAnimation(4));
        GoHome();
        Assert.False(HomeEventManager.Instance.GetRequestPlayCardPackGetAnimation(4));
        Assert.Equal(3, Places.GetCardPack(4).Pack!.MstData!.PackId);
    }

    [Theory]
    [InlineData(26 * 60 + 5, 26, MstMessageEnum.Hours, 5, MstMessageEnum.Minutes)] // all hours count
    [InlineData(119, 1, MstMessageEnum.Hours, 59, MstMessageEnum.Minutes)]
    [InlineData(10.5, 10, MstMessageEnum.Minutes, 30, MstMessageEnum.Seconds)]
    [InlineData(0.5, 30, MstMessageEnum.Seconds, -1, MstMessageEnum.Seconds)]
    [InlineData(-3, 0, MstMessageEnum.Seconds, -1, MstMessageEnum.Seconds)]
    public void Times_are_told_in_their_two_largest_parts(
        double minutes, int first, MstMessageEnum unit, int second, MstMessageEnum smaller)
    {
        // 1565 minutes give 26 hours and 5 minutes, as there are no days. A part of zero isn't
        // told, so half a minute is 30 seconds alone, and a negative time becomes 0 seconds.
        var parts = CardPackTime.PartsOf(TimeSpan.FromMinutes(minutes));
        Assert.Equal((first, unit), (parts.First.Count, parts.First.Unit));
        Assert.Equal(second < 0 ? null : new CardPackTime.PartOfTime(second, smaller), parts.Second);
    }

    [Theory]
    [InlineData("1:5-6 2:3-3 3:0-0", "1-1:5-6 2-2:3-3")] // nothing of the last
    [InlineData("1:5-6 2:3-3 3:1-2 4:0-1", "1-2:8-9 3-3:1-2 4-4:0-1")]
    [InlineData("1:1-1 2:2-2 3:3-3 4:4-4 5:5-5", "1-3:6-6 4-4:4-4 5-5:5-5")]
    public void Cards_are_told_in_three_lines(string counts, string lines)
    {
        // Rarities beyond three lines are merged from the lowest up by adding their bounds: 5-6
        // and 3-3 become 8-9 for rarities 1 to 2. One that can give no card at all is dropped
        // first.
        var told = CardPackContents.LinesOf([.. counts.Split(' ').Select(Read)]);
        Assert.Equal(lines, string.Join(' ', told.Select(line => $"{line.From}-{line.To}:{line.Min}-{line.Max}")));

        static LotteryRarityCardCount Read(string text)
        {
            var numbers = text.Split(':', '-').Select(int.Parse).ToArray();
            return new() { Rarity = numbers[0], Min = numbers[1], Max = numbers[2] };
        }
    }

    // Evaluated at each use, so it covers what has been sent up to then.
    private IEnumerable<(int, OpenType)> Opened =>
        _sent.OfType<ProtocolCmdAppCardPackOpenRequest>().Select(request => (request.SlotId, request.openType));

    // Takes the last active button with this text. "はい" is looked up among the messages, the other
    // texts among the words.
    private static OvButton? Find(string text) => Components.All<OvButton>().Cast<OvButton>()
        .LastOrDefault(button => button.SceneObject.IsActive
            && button.Text == (text == "はい" ? Message.Get(MstMessageEnum.Yes) : Words.Of(text)));

    // Goes home before recording starts, so the requests of the way there aren't in the list. The
    // recorder answers null, which leaves the reply to the server.
    private void Enter()
    {
        Config.Prefs.SetBool(CardPackDialog.KnowsKeys, true);
        GoHome();
        Wire.Answer = request =>
        {
            _sent.Add(request);
            return null;
        };
        Step(20);
    }

    private static void SeeOpening()
    {
        // The scene must be seen first; otherwise the loop below could end before the opening has
        // begun. In there it may vanish while the places are still busy, hence the checks for
        // life.
        StepUntil(() => Components.Find<CardPackSequence>().IsAlive());
        StepUntil(() =>
        {
            Components.Find<CardPackSequence>().IfAlive()?.SkipAll();
            Components.Find<CardPackSequence>().IfAlive()?.Skip();
            return !Places.IsBusy;
        });
        Step(20);
    }
}
