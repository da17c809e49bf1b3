/*
 * Turns each fallen tower into a point and a sequence of effects. `DestroyEvent` filters by team
 * and lane, then marks the place, announces a first break, raises the count, plays the large
 * score, handles the balloon and sends an emblem. The small score and the crowns follow only when
 * that emblem lands and calls `Arrive`, so they lag behind the counts kept here. `Init` has to run
 * first, since it loads the mode's rule and creates the first-break banner. Independently,
 * `OnUpdate` fades other notes while the large score is read.
 */
using static Qel.Client.App.Audio;
using static Qel.Client.App.BattleUiManager;

namespace Qel.Client.App.Sequence.Game.UI.Score;

/// <summary>Counts the towers that each side has broken, and makes a show of each.</summary>
public sealed partial class ScoreManager : SingletonBehaviour<ScoreManager>
{
    /// <summary>How far the banner hangs over an own tower.</summary>
    private const float BannerRise = 2;

    /// <summary>
    /// `ScoreBg.IsRead` turns true this long before the board's entrance, at 0.8 - 0.15 = 0.65 s,
    /// so at normal speed the notes are gone when the numbers appear.
    /// </summary>
    internal const float FadeSeconds = 0.15f;

    /// <summary>Warnings, timers, hints, names and figures: they would lie beside and below the large score.</summary>
    private static readonly CanvasLayer[] _notes =
        [CanvasLayer.Unit1Layer2, CanvasLayer.Unit2Layer2, CanvasLayer.PlayerLayer2];

    private readonly List<TowerDestroy> _towerDestroyList = [];

    /// <summary>Towers that are counted already.</summary>
    private readonly HashSet<(TeamType Team, int Lane)> _destroyTowerKeyList = [];

    private readonly Template<TowerDestroy> _towerDestroy = new(() => new());
    private readonly Template<TowerFirstBreak> _towerFirstBreak = new(() => new());
    private MstModeRuleRecord _mstModeRuleRecord = new();
    private TowerFirstBreak _firstBreak = null!; // made by Init, before anything can fall
    private int _playerCount;
    private int _enemyCount;
    /// <summary>
    /// The opacity last written to the layers; `OnUpdate` moves it towards 0 or 1.
    /// </summary>
    private float _notesAlpha = 1;

    /// <summary>The first tower of the battle has fallen.</summary>
    public event Action? FirstBreakEvent;

    public required Score Score { get; init; }

    public required ScoreBg ScoreBg { get; init; }

    public required ScoreTower ScoreTower { get; init; }

    public required ScoreBallon ScoreBallon { get; init; }

    /// <summary>
    /// Stays true until the large score's routine has ended and no emblem is active any more.
    /// </summary>
    public bool IsAnimation => ScoreBg.IsAnimation || _towerDestroyList.Exists(emblem => emblem.SceneObject.IsActive);

    private static TeamType MyTeam => GameManager.Instance.MyTeam;

    public void Init()
    {
        // Without a rule there is no number of towers to win by, so the battle's score can't
        // start.
        _mstModeRuleRecord = GameManager.Instance.GetMstModeRuleRecord()
            ?? throw new InvalidDataException("The battle's mode rule doesn't exist.");
        // Turns the field marks for the visiting side; `PlaceOnGround` negates their positions to
        // match.
        if (MyTeam == TeamType.TType_Visitor)
            ScoreBg.Transform.LocalEulerAngles = new Vector3(0, 0, 180);
        Score.Init();
        _firstBreak = _towerFirstBreak.Create(BattleUiManager.Instance.GetCanvasLayer(CanvasLayer.PlayerLayer2));
        _firstBreak.Init();
        ScoreTower.Init(_mstModeRuleRecord.WinBreakTower);
        SetActiveUi(true);
    }

    /// <summary>
    /// Even with true, the large score and the balloon stay hidden until their own `Play` shows
    /// them. Crowns belong to normal mode only, which is why `Score.Init` shortens the plates in
    /// the others.
    /// </summary>
    public void SetActiveUi(bool value)
    {
        Score.IsShown = value;
        ScoreBg.IsShown = ScoreBg.Board.IsShown = false;
        ScoreBallon.IsShown = false;
        ScoreTower.IsShown = value && GameManager.Instance.GameMode == GAME_MODE.Normal;
    }

    /// <summary>Something on the field was destroyed. A tower counts once.</summary>
    public void DestroyEvent(BattleObjectBase bob)
    {
        // `Add` returns false for a team and lane already in the set, so a repeated event for the
        // same tower ends here.
        if (bob is not TowerBase tower || !_destroyTowerKeyList.Add((tower.Teamtype, tower.LaneId)))
            return;

        // The other side has scored when an own tower falls.
        var isPlayer = tower.Teamtype != MyTeam;
        ScoreBg.PlayCircle(isPlayer, PlaceOnGround(tower.Transform.LocalPosition));
        // Read before the announcement, because playing the banner sets `IsEnd`.
        var isFirst = !_firstBreak.IsEnd;
        if (isFirst)
            AnnounceFirstBreak(tower, isPlayer);
        Se.Play(isPlayer ? "se_crowd_01" : "se_crowd_03");

        // Kept as a local, because the emblem lands later, when another fall may have raised the
        // field.
        var count = isPlayer ? ++_playerCount : ++_enemyCount;
        ScoreBg.Play(_playerCount, _enemyCount, isFirst && isPlayer, isFirst && !isPlayer);
        // With 3 towers to win, the second break brings the balloon, unless guides are off or
        // overtime runs, and the third hides it.
        if (count >= _mstModeRuleRecord.WinBreakTower)
            ScoreBallon.IsShown = false;
        else if (GameSetting.EnableBattleGuide && !LimitTimeManager.Instance.IsOverTime && count == _mstModeRuleRecord.WinBreakTower - 1)
            ScoreBallon.Play(isPlayer);
        SendEmblem(tower, isPlayer, () => Arrive(isPlayer, count, isFirst));
    }

    /// <summary>While the large score is read there are no notes and notices; the last seconds are counted only by the clock.</summary>
    protected override void OnUpdate()
    {
        // A full fade takes `FadeSeconds`: a frame of 0.03 s moves the opacity by 0.2. The clamp
        // makes it stop exactly at 0 or 1, so the comparison below ends the writes to the layers.
        var alpha = Math.Clamp(_notesAlpha + (ScoreBg.IsRead ? -1 : 1) * Time.Delta / FadeSeconds, 0, 1);
        if (alpha == _notesAlpha)
            return;

        _notesAlpha = alpha;
        foreach (var layer in _notes)
            BattleUiManager.Instance.CanvasLayers[(int)layer].Alpha = alpha;
        BattleUiManager.Instance.Notices.Alpha = alpha;
    }

    private static Vector2 PlaceOnGround(Vector3 position)
    {
        var place = Ground.GetGroundPosFFromUnitPos(position);
        // For the visiting side (3, 5) becomes (-3, -5), which the half turn of `ScoreBg` brings
        // back to (3, 5) on the field.
        return MyTeam == TeamType.TType_Visitor ? -place : place;
    }

    private void AnnounceFirstBreak(TowerBase tower, bool isPlayer)
    {
        var place = tower.Transform.LocalPosition + (isPlayer ? Vector3.Zero : new Vector3(0, BannerRise, 0));
        _firstBreak.Transform.LocalPosition =
            new Vector3(BattleUiManager.Instance.ScreenPointToLocalPointInRectangle(CanvasLayer.Unit1Layer1, place), 0);
        if (isPlayer)
        {
            _firstBreak.PlayPlayerAnimation();
            Voice.Play(VoiceConstants.voice_btl_tower_break);
        }
        else
        {
            _firstBreak.PlayEnemyAnimation();
        }

        // Raised for a break by either side, before `DestroyEvent` has raised the count or started
        // the large score.
        FirstBreakEvent?.Invoke();
    }

    private void SendEmblem(TowerBase tower, bool isPlayer, Action arrived)
    {
        var emblem = _towerDestroy.Create(BattleUiManager.Instance.GetCanvasLayer(CanvasLayer.PlayerLayer3));
        _towerDestroyList.Add(emblem);
        // Both ends of the flight are world positions read once at launch; the emblem doesn't
        // follow a number that moves later.
        emblem.Play(
            BattleUiManager.Instance.ScreenPointToWorldPointInRectangle(CanvasLayer.Unit1Layer1, tower.Transform.LocalPosition),
            isPlayer ? Score.GetPlayerPos() : Score.GetEnemyPos(),
            () =>
            {
                arrived();
                emblem.IsShown = false;
            });
    }

    /// <summary>The numbers change when the emblem has reached them.</summary>
    private void Arrive(bool isPlayer, int count, bool isFirst)
    {
        var side = isPlayer ? ScoreTower.State.Player : ScoreTower.State.Enemy;
        if (isFirst)
            ScoreTower.SetFirstTower(side);
        // The crowns use the count of this very break, so each clip is queued for its own tower
        // even when two emblems are under way.
        if (count == 1)
            ScoreTower.PlayWin01Animation(side);
        else if (count == 2)
            ScoreTower.PlayWin02Animation(side);
        // The totals are the current ones: if a second tower fell during the flight, the first
        // emblem already brings a 2.
        Score.Set(_playerCount, _enemyCount);
    }
}
