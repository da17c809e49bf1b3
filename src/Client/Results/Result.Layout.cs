/*
 * Builds the result screen once, in the constructor: the canvas with its panels, a main timeline
 * for each of win, loss and draw, and the smaller timelines that these drive or that a panel plays
 * later. The constants set the stages one after another on the main timelines. The track names
 * given here are the keys by which the playing half of the class mutes and binds tracks, so both
 * must change together. Players start inactive and panels are hidden before use; a result then
 * switches on what it needs.
 */
namespace Qel.Client.App;

public sealed partial class Result
{
    // A main timeline in seconds: first a word about battles that don't count, then who has won, then what it has brought.
    private const double ErrorStart = 0.41666666;
    /// <summary>
    /// Also the time to jump to when there is no error to tell, so the outcome's word, flash and
    /// sound start exactly here.
    /// </summary>
    private const double ErrorEnd = 5;
    private const double UsersStart = 5.5;
    /// <summary>
    /// A twelfth of a second before PanelsStart, so a result that stops here has shown both sides
    /// but no board. Support with a bet also goes back here to let a second panel slide in.
    /// </summary>
    private const double PreStop = 7.416666507720947;
    private const double PanelsStart = 7.5;
    /// <summary>
    /// Leaves a panel one second, 8.5 - 7.5, to come in. Points are counted after that, outside the
    /// main timeline.
    /// </summary>
    private const double End = 8.5;

    private readonly Canvas _screen;
    private readonly ResultUserInfo _resultUserInfo = new();
    private readonly ResultUserInfoRaid _resultUserInfoRaid = new();
    private readonly ResultScore _resultScore = new();
    private readonly ResultScoreRival _resultScoreRival = new();
    private readonly ResultScoreRaid _resultScoreRaid = new();
    private readonly ResultMvpBackGround _resultMvpBackGround = new();
    private readonly ResultBet _resultBet = new();
    private readonly ResultSupport _resultSupport = new();
    private readonly ResultMastery _resultMastery = new();
    private readonly ResultTriArena _resultTriArena = new();
    private readonly ResultError _resultError = new();

    /// <summary>
    /// All three are built, as the winner isn't known yet; InitTimeline later shows one and takes
    /// its director as the main one.
    /// </summary>
    private readonly ResultOutcome _win;
    private readonly ResultOutcome _lose;
    private readonly ResultOutcome _draw;
    private readonly TimelinePlayer _towerCountPlayableDirector;
    private readonly TimelinePlayer _leaguePlayableDirector;
    private readonly TimelinePlayer _betPlayableDirector;
    /// <summary>
    /// No main timeline drives this one: PlayTimeline runs the mastery panel once the points are
    /// done.
    /// </summary>
    private readonly TimelinePlayer _masteryPlayableDirector;
    private readonly TimelinePlayer _triArenaPlayableDirector;
    private readonly TimelinePlayer _errorPlayableDirector;

    /// <summary>Light on the first side.</summary>
    private readonly Image _playerBg = new(Art.Rays)
    {
        X = -410, Y = 62, Width = 640, Height = 640, Color = new(1, 1, 1, 0.4f),
        With = [new ClipPlayer { Clips = [Motions.Spin(-24)] }],
    };

    /// <summary>Stands in the middle where nobody has done most.</summary>
    private readonly Image _noMvp = new(Art.IconRival) { Y = 50, Width = 230, Height = 230 };

    /// <summary>
    /// Shares its place with the tap hint. WaitForTap hides the hint before it returns, so the two
    /// don't stand there together.
    /// </summary>
    private readonly OvButton _closeButton;
    private readonly Words _tapHint = new("タップして つぎへ")
    {
        Font = Fonts.Title, Y = ResultBoard.Below, Width = 600, Height = 44, Alignment = Anchor.MiddleCenter, Wraps = true,
        With = [new ClipPlayer { Clips = [Motions.Pulse()] }],
    };

    /// <summary>All that isn't there from the start.</summary>
    private readonly Element[] _panels;

    public Result()
    {
        // The players have to exist before Make runs, because its control clips take their scene
        // objects at once; a player assigned later would still be null there.
        _towerCountPlayableDirector = Player(ResultUserInfoBase.MakeTimeline());
        _leaguePlayableDirector = Player(MakePanelTimeline("Score", ResultScoreRival.MakeIconTracks()));
        // Serves the bet panel and the support panel alike. Its tracks have no target yet;
        // BindBetTimeline gives them one under the names Bet_Active and Bet_Animator.
        _betPlayableDirector = Player(MakePanelTimeline("Bet", []));
        _masteryPlayableDirector = Player(_resultMastery.MakeTimeline(_resultScore));
        _triArenaPlayableDirector = Player(_resultTriArena.MakeTimeline());
        _errorPlayableDirector = Player(_resultError.MakeTimeline());
        (_win, _lose, _draw) = (Make(OutcomeLook.Win), Make(OutcomeLook.Lose), Make(OutcomeLook.Draw));
        _closeButton = new OvButton(Words.Of("つぎへ"), ButtonLook.Gold, OnClose)
        {
            Y = ResultBoard.Below, Width = 290, Height = 84, States = ButtonStates.Inviting,
        };
        // Init hides what is listed here, so a new panel that must not be seen from the start
        // belongs in it. The outcomes stay out, since InitTimeline sets for each whether it is
        // shown.
        _panels =
        [
            _playerBg, _noMvp, _resultMvpBackGround, _resultUserInfo, _resultUserInfoRaid,
            _resultScore, _resultScoreRival, _resultScoreRaid,
            _resultBet, _resultSupport, _resultMastery, _resultTriArena, _resultError, _tapHint, _closeButton,
        ];
        _screen = new Canvas
        {
            Name = "Result", IsShown = false, With = [new OvCanvasScaler()],
            Children = [.. Outcomes, .. _panels, .. Outcomes.Select(outcome => outcome.Word), .. Outcomes.Select(outcome => outcome.Flash)],
        };
        _screen.SceneObject.SetParent(SceneObject);
    }

    private ResultOutcome[] Outcomes => [_win, _lose, _draw];

    /// <summary>There are only the two sides and the figure, which take its room.</summary>
    private void LeaveOutBoard()
    {
        // Nothing moves these back, so this is only for a result that does without a board to its
        // end.
        _playerBg.Y = _noMvp.Y = _resultUserInfo.Y = _resultUserInfoRaid.Y = ResultBoard.MiddleWithout;
        _noMvp.Width = _noMvp.Height = 300;
        _resultMvpBackGround.Enlarge();
    }

    /// <summary>A player for something that the main timeline drives, or a panel plays.</summary>
    private TimelinePlayer Player(Timeline timeline)
    {
        // Each result switches on what it needs.
        var player = new TimelinePlayer { Name = timeline.Name, Timeline = timeline, PlaysWhenActivated = false, EndMode = EndMode.Hold };
        // The clips that Drives makes don't switch their source on. A player left inactive, such
        // as the bet's in a room battle, therefore adds nothing, although its clip stays in the
        // main timeline.
        player.SceneObject.SetActive(false);
        player.SceneObject.SetParent(SceneObject);
        return player;
    }

    /// <summary>The panel that is bound comes up from below.</summary>
    private static Timeline MakePanelTimeline(string name, IReadOnlyList<Track> more) => new()
    {
        Name = name,
        Tracks =
        [
            Tracks.Show(name + "_Active", null, 0, End - PanelsStart),
            Tracks.Move(name + "_Animator", null, 0, Motions.SlideIn(y: ResultBoard.Away, seconds: 0.3f).Then(Motions.Hop(10, 0.25f))),
            Tracks.Sound("", Audio.SeConstants.se_slide_02),
            .. more,
        ],
    };

    /// <summary>Win, loss and draw run alike, each with its own word and sound.</summary>
    private ResultOutcome Make(OutcomeLook look)
    {
        // The figure and the icon for no best card both get tracks at the same time, and
        // InitTimeline mutes one of the two. The feast gets a track only where the look has one.
        var outcome = new ResultOutcome(look);
        outcome.Director.Timeline = new()
        {
            Tracks =
            [
                Drives("Error", _errorPlayableDirector, ErrorStart, ErrorEnd),
                Shows("Word", outcome.Word, ErrorEnd), Tracks.Move("Word", outcome.Word, ErrorEnd, outcome.Word.Entrance),
                Shows("Flash", outcome.Flash, ErrorEnd), Tracks.Move("Flash", outcome.Flash, ErrorEnd, Motions.FadeOut(0.4f)),
                .. look.IsFeast ? [Shows("Feast", outcome.Feast, ErrorEnd)] : Array.Empty<Track>(),
                Tracks.Sound("", look.Sound, ErrorEnd), Tracks.Sound("", look.Voice, ErrorEnd + 0.5),
                Shows("Battle_GameResultBG", _resultMvpBackGround, ErrorEnd),
                Tracks.Move("Battle_GameResultBG", _resultMvpBackGround, ErrorEnd, look.Entrance),
                Shows("Battle_GameResultBG_NotCharacter", _noMvp, ErrorEnd),
                Tracks.Move("Battle_GameResultBG_NotCharacter", _noMvp, ErrorEnd, Motions.Grow(0.4f)),
                Shows("PlayerBG_Active", _playerBg, UsersStart),
                Tracks.Move("PlayerBG_Animator", _playerBg, UsersStart, Motions.FadeIn(0.5f)),
                Drives("TowerCount", _towerCountPlayableDirector, UsersStart),
                Drives("League", _leaguePlayableDirector, PanelsStart),
                Drives("Bet", _betPlayableDirector, PanelsStart),
                Drives("Tri", _triArenaPlayableDirector, PanelsStart),
                Shows("Tri_Active", _resultTriArena, PanelsStart),
            ],
        };
        return outcome;
    }

    private static ActivationTrack Shows(string name, Element part, double start) => Tracks.Show(name, part, start, End);

    /// <summary>
    /// A clip takes a length and not an end: League from 7.5 to 8.5 gets 1 second, Error from
    /// 0.41666666 to 5 about 4.58.
    /// </summary>
    private static ControlTrack Drives(string name, TimelinePlayer player, double start, double end = End) => new()
    {
        Name = name, Clips = [new ControlClip { Source = player.SceneObject, Start = start, Duration = end - start, IsSwitching = false }],
    };
}
