/*
 * Runs the result screen from made-up settings, with no battle before it. Each test describes its
 * battle in a ResultDebug and hands it to Play, which starts the routine on the Result and has it
 * set _isOver at its end. The tests then let frames pass or tap, and read the running elements
 * through Shown and Texts. Time is counted in frames, so seconds are multiplied by Second.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Results;

/// <summary>The result screen without a battle, hurried on by taps.</summary>
public sealed class ResultTests : World
{
    private const int Second = 30;

    /// <summary>Away from all buttons.</summary>
    private static readonly System.Numerics.Vector2 _aside = new(20, 700);

    /// <summary>
    /// Set by the callback that Play hands to the routine. xUnit makes a new instance for each
    /// case, so it starts out false.
    /// </summary>
    private bool _isOver;

    public ResultTests()
    {
        Startup.Run(NewPlayer.Create());
        MasterdataManager.Fill(MasterTables.Load().Get);
        DataManager.Instance.InitSettingId();
    }

    /// <summary>
    /// A panel that is placed but not running is missing here, and the set drops repeats.
    /// </summary>
    private static HashSet<string> Shown =>
        [.. Components.All<Element>().Where(part => part.IsRunning).Select(part => part.GetType().Name)];

    private static IEnumerable<string> Texts =>
        Components.All<TextElement>().Cast<TextElement>().Where(text => text.IsRunning).Select(text => text.Text);

    /// <summary>What each kind of battle tells, and how one leaves it.</summary>
    [Theory]
    [InlineData(BattleType.Masters, GAME_MODE.Normal, VS_STATE.Vs_Pvp, "ResultUserInfo ResultScore ResultMastery", true)]
    [InlineData(BattleType.Masters, GAME_MODE.Normal, VS_STATE.Vs_Pvc, "ResultUserInfo", false)]
    [InlineData(BattleType.Masters, GAME_MODE.Replay, VS_STATE.Vs_Pvp, "ResultUserInfo", false)]
    [InlineData(BattleType.Masters, GAME_MODE.Watching, VS_STATE.Vs_Pvp, "ResultUserInfo", true)]
    [InlineData(BattleType.Room, GAME_MODE.Normal, VS_STATE.Vs_Pvp, "ResultUserInfo", true)]
    [InlineData(BattleType.Rival, GAME_MODE.Normal, VS_STATE.Vs_Pvp, "ResultUserInfo ResultScoreRival", true)]
    [InlineData(BattleType.Toubatsu, GAME_MODE.Normal, VS_STATE.Vs_Pvp, "ResultUserInfoRaid ResultScoreRaid", true)]
    [InlineData(BattleType.Toubatsu, GAME_MODE.Replay, VS_STATE.Vs_Pvp, "ResultUserInfoRaid", false)]
    [InlineData(BattleType.TriArena, GAME_MODE.Normal, VS_STATE.Vs_Pvp, "ResultUserInfo ResultTriArena", true)]
    public void Each_kind_of_battle_has_its_panels(BattleType type, GAME_MODE mode, VS_STATE state, string panels, bool hasButton)
    {
        Play(new() { DebugBattleType = type, DebugGameMode = mode, DebugVsState = state, DebugPlayerData = new() { BreakTowerCount = 1 } });
        Step(20 * Second);
        string[] all =
        [
            "ResultUserInfo", "ResultUserInfoRaid", "ResultScore", "ResultScoreRival", "ResultScoreRaid",
            "ResultMastery", "ResultTriArena", "ResultBet", "ResultSupport",
        ];
        // Intersecting drops the other elements on the screen but keeps each panel named above, so
        // one too many fails as much as one missing. Both sides are sorted since a set has no
        // order.
        Assert.Equal(panels.Split(' ').Order(), Shown.Intersect(all).Order());

        // Without a button a tap anywhere ends the routine, so _isOver is already true here; with
        // one, this tap must leave it false and the tap at (640, 66) ends it.
        Tap(_aside);
        Assert.Equal(!hasButton, _isOver);
        Tap(new(640, 66));
        Assert.True(_isOver);
    }

    /// <summary>The towers decide, whatever the card; only spectators and friends aren't shone at when the first side loses.</summary>
    [Theory]
    [InlineData(BattleType.Masters, 2, 1, "しょうり！", true)]
    [InlineData(BattleType.Masters, 0, 1, "またこんど！", true)]
    [InlineData(BattleType.Room, 0, 1, "またこんど！", false)]
    [InlineData(BattleType.Room, 1, 1, "ひきわけ！", true)]
    public void The_towers_decide_who_has_won(BattleType type, int own, int other, string word, bool hasLight)
    {
        Play(new()
        {
            DebugBattleType = type,
            DebugPlayerData = new() { BreakTowerCount = own },
            DebugEnemyData = new() { BreakTowerCount = other },
        });
        Step(4 * Second);
        // The pieces are joined first, so the word is found even if its letters are spread over
        // several text elements.
        Assert.Contains(word, string.Concat(Texts));
        // The light counts as shown when exactly two running images carry the rays.
        Assert.Equal(hasLight, Components.All<Image>().Cast<Image>().Count(image => image.IsRunning && image.Sprite == Art.Rays) == 2);
    }

    /// <summary>Only who has won before starts again.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_run_of_wins_that_ends_is_told(int wins, bool isTold)
    {
        Play(new()
        {
            DebugBattleType = BattleType.TriArena,
            DebugEnemyData = new() { BreakTowerCount = 2 },
            DebugTriArenaResult = new() { Day = 1, LastWinStreak = wins, LastHighScore = wins },
        });
        Step(20 * Second);
        Assert.Equal(isTold, Texts.Contains(Message.Get(MstMessageEnum.TriArenaLose)));
    }

    /// <summary>Taps lead over what there is to see, but not over the word that a battle doesn't count.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 5)]
    public void Taps_hurry_on(bool isError, float leastSeconds)
    {
        Play(new() { DebugBattleType = BattleType.Room, DebugResultError = new() { IsError = isError } });
        var frames = 0;
        // One Tap takes 2 + 3 = 5 frames, so frames grows by 5 each time round. With an error the
        // word may appear after 5 / 2 = 2.5 to 6.5 seconds, that is 75 to 195 frames; without one
        // after 0.5 to 2.5 seconds, 15 to 75 frames.
        for (; !Texts.Contains("つぎへ"); frames += 5)
            Tap(_aside);
        Assert.InRange(frames / (float)Second, leastSeconds / 2, leastSeconds + 1.5f);
    }

    private void Play(ResultDebug settings)
    {
        Place(new Result());
        // Switched off before it is placed, so it comes into the world disabled and the routine is
        // started by the call below.
        settings.Enabled = false;
        Place(settings);
        Result.Instance.StartRoutine(settings.DebugPlayEnumerator(() => _isOver = true));
    }

    private static void Tap(System.Numerics.Vector2 place)
    {
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = place });
        Step(2);
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = place });
        Step(3);
    }
}
