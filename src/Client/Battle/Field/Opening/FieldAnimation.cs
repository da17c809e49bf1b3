namespace Qel.Client.App;

/// <summary>
/// The opening of a battle. While the players wait for each other it shows the stage, both own towers and the rules; then
/// the camera goes to where it stays.
/// </summary>
public sealed partial class FieldAnimation : SingletonBehaviour<FieldAnimation>
{
    private readonly TimelinePlayer _playableDirector01 = new() { Name = "Wait part", PlaysWhenActivated = false };
    private readonly TimelinePlayer _playableDirector02 = new() { Name = "Start part", PlaysWhenActivated = false };
    private readonly GameStart _gameStart = new();
    private readonly GameStartRule _gameStartRule = new();
    private readonly TowerAppeal _towerAppeal = new();
    private readonly StandInTowers _standIns = new();
    private AnimationType _animationType = AnimationType.Default;
    /// <summary>
    /// Checked by the wait loop once a frame. If it is set before the loop begins, the loop ends on
    /// its first pass.
    /// </summary>
    private bool _isForceSkipWaitAnimation;
    /// <summary>
    /// Written by PlayWait and read by PlayStart. The 1 is the middle of the lanes 0 to 2, the same
    /// value LaneOf gives for a missing tower.
    /// </summary>
    private int _ownLane = 1;

    /// <summary>
    /// Decides how PlayWait leaves its loop: None never enters it, Default runs for the timeline's
    /// whole duration, and Skip also listens for a released touch. A forced skip ends both Default
    /// and Skip.
    /// </summary>
    public enum AnimationType
    {
        /// <summary>Straight to the end of the first part.</summary>
        None,
        Default,

        /// <summary>A touch ends it.</summary>
        Skip,
    }

    /// <summary>A player's own tower and its place from the left, as the home side sees it.</summary>
    public readonly record struct SpTowerData(long Id, int Index)
    {
        /// <summary>
        /// An id of zero or less means the player has no own tower, though the record itself is
        /// there.
        /// </summary>
        public bool IsExistSpTower => Id > 0;
    }

    /// <summary>Shows stage, towers and rules, and calls back at the end.</summary>
    public void PlayWaitAnimation(Opening opening, Action? callback = null, AnimationType animationType = AnimationType.Default)
    {
        // Has to be set before the routine starts, because PlayWait reads it for the sound and the
        // loop.
        _animationType = animationType;
        StartRoutine(PlayWait(opening, callback));
    }

    /// <summary>The battle begins: no more waiting.</summary>
    public void ForceSkipWaitAnimation() => _isForceSkipWaitAnimation = true;

    /// <summary>Brings the camera to its place.</summary>
    public void PlayStartAnimation(bool isSkip, Action? callback = null) => StartRoutine(PlayStart(isSkip, callback));

    /// <summary>The real towers appear.</summary>
    public void Destruct() => _standIns.Destroy();

    /// <summary>
    /// Hangs the parts into the layers of the battle's UI. The balloons get a panel of their own on
    /// the player canvas, the same canvas on which TowerAppeal works out their positions.
    /// </summary>
    protected override void OnStart()
    {
        var ui = BattleUiManager.Instance;
        _gameStart.IsShown = false;
        _gameStart.SceneObject.SetParent(ui.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer1));
        _gameStartRule.SceneObject.SetParent(ui.GetCanvasLayer(BattleUiManager.CanvasLayer.GameLayer1));
        var balloons = new Panel { Name = "Tower balloons" };
        balloons.SceneObject.SetParent(ui.GetCanvas(BattleUiManager.CanvasType.Player));
        balloons.SceneObject.Add(_towerAppeal);
        _playableDirector01.SceneObject.SetParent(SceneObject);
        _playableDirector02.SceneObject.SetParent(SceneObject);
    }

    /// <summary>
    /// The timeline is set first, since the steps after it bind objects to its tracks and mute some
    /// of them. The callback comes last, when the end is already on the screen.
    /// </summary>
    private IEnumerator PlayWait(Opening opening, Action? callback)
    {
        var director = _playableDirector01;
        // Lanes count from the viewer's left. A tower with index 0 is in lane 0 for the home side
        // and in lane 2 for a visitor; without a tower the lane is 1.
        _ownLane = LaneOf(opening.Player, opening.Team);
        director.Timeline = CreateWaitPart(_ownLane, LaneOf(opening.Enemy, opening.Team));
        Bind(director, opening.Team);
        _gameStart.IsShown = true;
        if (opening.Team == TeamType.TType_Visitor)
            _gameStart.VisitorMode();
        _gameStart.Init(opening.StageMapId);
        ShowSpTowers(opening);
        _standIns.Create(opening);
        ShowRules();

        director.Play();
        // With None the loop below is passed over, so no sound is started that would outlast the
        // picture.
        var sound = _animationType == AnimationType.None ? null : Audio.Se.Play(Audio.SeConstants.se_btl_start);
        while (_animationType != AnimationType.None && director.Time < director.Duration)
        {
            if (_isForceSkipWaitAnimation || (_animationType == AnimationType.Skip && Input.WasReleased))
            {
                // The sound would go on past the cut. After a full run it is left to end by
                // itself.
                sound?.Stop();
                break;
            }

            yield return null;
        }

        // Reached after a full run, a skip and None alike, so the callback finds the same final
        // state in each case.
        ShowEnd(director);
        callback?.Invoke();
    }

    private IEnumerator PlayStart(bool isSkip, Action? callback)
    {
        var director = _playableDirector02;
        director.Timeline = CreateStartPart(_ownLane, GameManager.Instance.GameMode != GAME_MODE.Normal);
        Bind(director, GameManager.Instance.MyTeam);
        director.Play();
        BattleUiManager.Instance.PlayBattleStartVoiceTimer(isSkip);
        // A skip jumps to the last moment but still passes through the wait and the clearing
        // below, so both ways end alike.
        if (isSkip)
            ShowEnd(director);
        yield return director.WaitForFinished();

        // The wait part and its panels are put away only after the camera's move has ended.
        _playableDirector01.Stop();
        director.Stop();
        foreach (var part in new Component[] { _gameStart, _gameStartRule, _towerAppeal })
            part.SceneObject.SetActive(false);
        // The check comes first because there may be no manager to clear.
        if (TimelineSwitchStateManager.Exists)
            TimelineSwitchStateManager.Instance.Clear();
        PlayerManager.Instance.InitCardAnimation(GameManager.Instance.MyPlayerType);
        callback?.Invoke();
    }

    /// <summary>The lane as the player sees it, from the left.</summary>
    private static int LaneOf(SpTowerData? tower, TeamType viewer) =>
        tower is not { } own ? 1 : viewer == TeamType.TType_Visitor ? 2 - own.Index : own.Index;

    /// <summary>Balloons and rings for the own towers; the camera flies to the enemy's.</summary>
    private void ShowSpTowers(Opening opening)
    {
        // The own side is shown first, then the enemy's. Show returns the lane, or null when there
        // is nothing to show, and that also switches the side's ring on or off.
        var enemy = GameManager.GetOpponent(opening.Team);
        _gameStart.SetPlayerSpTowerActive(Show(opening.Player, opening.Team, isPlayer: true) is not null);
        var lane = Show(opening.Enemy, enemy, isPlayer: false);
        _gameStart.SetEnemySpTowerActive(lane is not null);
        // Exactly the track whose index is the enemy's lane stays audible to the timeline: lane 2
        // mutes 0 and 1. A missing tower falls back to 1.
        for (var i = 0; i < _enemyCameras.Length; i++)
            _playableDirector01.SetMute(_enemyCameras[i], i != (lane ?? 1));

        int? Show(SpTowerData? tower, TeamType side, bool isPlayer)
        {
            // The index is checked against the side's places, so a stage with fewer places shows
            // no balloon instead of failing.
            if (tower is not { IsExistSpTower: true } own || own.Index >= opening.Towers[(int)side].Count)
                return null;

            var place = opening.Towers[(int)side][own.Index];
            // Both towers are counted from the viewer's left, so the enemy's lane also uses the
            // viewer's team and not the tower's side.
            var lane = LaneOf(own, opening.Team);
            var balloon = isPlayer ? _towerAppeal.GetPlayerData((TowerAppeal.Type)lane) : _towerAppeal.GetEnemyData((TowerAppeal.Type)lane);
            balloon.Init(isPlayer, own.Id);
            balloon.SetPosition(place);
            _playableDirector01.BindObject(isPlayer ? "PlayerTowerInfo" : "EnemyTowerInfo", balloon.GetAnimator());
            // A visitor sees the field turned by half, so the ring's ground position changes sign:
            // (3, 5) becomes (-3, -5).
            var ring = Ground.GetGroundPosFFromUnitPos(place) * (opening.Team == TeamType.TType_Visitor ? -1 : 1);
            if (isPlayer)
                _gameStart.SetPlayerSpTowerPos(ring);
            else
                _gameStart.SetEnemySpTowerPos(ring);
            return lane;
        }
    }

    /// <summary>
    /// Gives each rule icon a track of its own and silences the tracks left over.
    /// </summary>
    private void ShowRules()
    {
        var icons = _gameStartRule.Show(GameManager.Instance.GetMstModeRuleRecord());
        _playableDirector01.SetMute("Battle_GameStartRule", icons.Length == 0);
        _playableDirector01.BindObject("Battle_GameStartRule", _gameStartRule.Animator);
        for (var i = 0; i < RuleIcons; i++)
        {
            // Track names count from 1 and icons from 0. With two icons, tracks 1 and 2 are bound
            // and the rest muted. Icons beyond RuleIcons get no track.
            _playableDirector01.SetMute(RuleTrack(i + 1), i >= icons.Length);
            if (i < icons.Length)
                _playableDirector01.BindObject(RuleTrack(i + 1), icons[i].Animator);
        }
    }

    private static void ShowEnd(TimelinePlayer director)
    {
        // Setting the time alone does not count on a next frame to show it; Evaluate applies the
        // last moment at once.
        director.Time = director.Duration;
        director.Evaluate();
    }

    /// <summary>
    /// Points the camera tracks at the game camera and turns them by 180 degrees for a visitor, so
    /// one timeline serves both sides. It has to run after the timeline is set.
    /// </summary>
    private static void Bind(TimelinePlayer director, TeamType team)
    {
        foreach (var track in director.Timeline!.Outputs.OfType<CameraTrack>()) // set by the callers
            (track.Target, track.Turn) = (GameCamera.Instance.Camera, team == TeamType.TType_Visitor ? 180 : 0);
    }
}

/// <summary>What the opening of a battle shows.</summary>
public sealed record Opening(
    TeamType Team, long StageMapId, FieldAnimation.SpTowerData? Player, FieldAnimation.SpTowerData? Enemy,
    IReadOnlyList<Vector3>[] Towers, IReadOnlyList<Vector3>[] Cannons)
{
    /// <summary>The own tower of a side.</summary>
    public FieldAnimation.SpTowerData? SpTowerOf(TeamType side) => side == Team ? Player : Enemy;
}
