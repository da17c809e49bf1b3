/*
 * Creates the short-lived elements of the HUD from templates and places them on canvas layers.
 * Draw-break infos and minion timers are also kept in lists, so that they can be hidden or moved
 * on in time together; their entries may die at any time, hence the IsAlive filters. The notice is
 * a single reused element. CreatePopups has to run first, as it puts the notice, the finish and
 * the cut-ins on their layers.
 */
namespace Qel.Client.App;

/// <summary>Makes what appears for a moment.</summary>
public sealed partial class BattleUiManager
{
    private const float DrawBreakSeconds = 2;

    /// <summary>
    /// Lifts the notice 50 units above the position that the caller gave.
    /// </summary>
    private static readonly Vector3 _infoTextOffset = new(0, 50, 0);

    private readonly Template<DrawBreakInfo> _goDrawBreakInfo = new(() => new());
    private readonly Template<MinionTimer> _goMinionTimer = new(() => new());
    private readonly Template<UiUnitDrawCount> _goUiUnitDrawCount = new(() => new());
    private readonly Template<UiIconMinionCap> _goUiIconMinionCap = new(() => new());
    private readonly Template<UiGameStartPlayerName> _gameStartPlayerName = new(() => new());
    /// <summary>
    /// Holds the speed controls rather than the infos, because resets go through them; SceneObject
    /// is reached from there.
    /// </summary>
    private readonly List<AnimationSpeedCtrl> _goDrawBreakInfoList = [];
    private readonly List<SceneObject> _minionTimerList = [];
    private readonly Modeless _infoText = new();

    /// <summary>Loads the picture of a stage's map.</summary>
    public static void LoadMapSprite(long stageMapId, Action<Sprite>? callback) => SpriteManager.GetSprite(
        StageTemplates.MapPictures + MasterdataManager.Get<MstStageMapRecord>(stageMapId)?.TemplatePath, callback);

    /// <summary>Shows a notice until it is hidden.</summary>
    public void SetIntoText(string value, Vector3 position) => ShowIntoText(value, position, isClose: false);

    /// <summary>Shows a notice for a moment.</summary>
    public void PlayIntoText(string value, Vector3 position) => ShowIntoText(value, position, isClose: true);

    public void SetActiveIntoText(bool value) => _infoText.IsShown = value;

    /// <summary>A draw was broken there.</summary>
    public void CreateDrawBreakInfo(Vector3 pos)
    {
        var info = Create(_goDrawBreakInfo, CanvasLayer.PlayerLayer2, pos);
        // The info removes itself when its time is up, and nobody tells the list. Dead entries are
        // therefore swept out here, before the new one is added, which keeps the list from growing
        // through the battle.
        info.Speed.DestroyReservation(DrawBreakSeconds);
        _goDrawBreakInfoList.RemoveAll(other => !other.IsAlive());
        _goDrawBreakInfoList.Add(info.Speed);
    }

    public void SetActiveDrawBreakInfo(bool value)
    {
        foreach (var info in _goDrawBreakInfoList.Where(info => info.IsAlive()))
            info.SceneObject.SetActive(value);
    }

    public void ResetDrawBreakInfo(float dt)
    {
        // Passes the time that the simulation has jumped to each info still alive, so that its
        // remaining life follows the battle.
        foreach (var info in _goDrawBreakInfoList.Where(info => info.IsAlive()))
            info.ResetBattleObject(dt);
    }

    /// <summary>A timer for a tower's minions; null where the player wants no guides.</summary>
    public SceneObject? CreateMinionTimer(Vector3 pos)
    {
        // Callers have to expect null when the guide setting is off; nothing is created or listed
        // then.
        if (!GameSetting.EnableBattleGuide)
            return null;

        var timer = Create(_goMinionTimer, CanvasLayer.PlayerLayer2, pos).SceneObject;
        _minionTimerList.RemoveAll(other => !other.IsAlive());
        _minionTimerList.Add(timer);
        return timer;
    }

    /// <summary>A unit got or has used draws.</summary>
    public void CreateUiUnitDrawCount(Vector3 pos, TeamType teamType, int mp)
    {
        // The same layer serves as parent and for the conversion of the world position, so the two
        // must not be chosen separately.
        var layer = FieldPlace.LayerOf(teamType);
        var count = _goUiUnitDrawCount.Create(GetCanvasLayer(layer));
        count.Init(mp, GameManager.Instance.GetColor(teamType));
        count.SetWorldPos(pos, layer);
    }

    /// <summary>A minion has begun to rush.</summary>
    public void CreateUiIconMinionCap(UnitBase ub)
    {
        var layer = FieldPlace.LayerOf(ub.Teamtype);
        var icon = _goUiIconMinionCap.Create(GetCanvasLayer(layer));
        icon.Init(GameManager.Instance.GetColor(ub.Teamtype), layer);
        // The icon is handed to the unit, and no list here keeps it.
        ub.AddUnitObject(icon);
    }

    /// <summary>Shows who fights whom, and answers for how many seconds.</summary>
    public float CreateGameStartPlayerName(string p1name, string p2name) =>
        _gameStartPlayerName.Create(GetCanvas(CanvasType.Game)).Init(p1name, p2name);

    private T Create<T>(Template<T> template, CanvasLayer layer, Vector3 position) where T : Component
    {
        var copy = template.Create(GetCanvasLayer(layer));
        // The position is converted for the very layer that is the parent, since LocalPosition
        // counts from there. Depth is set to 0.
        copy.Transform.LocalPosition = new Vector3(ScreenPointToLocalPointInRectangle(layer, position), 0);
        return copy;
    }

    private void CreatePopups()
    {
        Notices.Add(_infoText);
        _finish.PutOn(GetCanvasLayer(CanvasLayer.GameLayer1));
        _cutIns.PutOn(GetTerrainLayer(TerrainLayer.Layer2));
        // Hiding comes last, when the elements have been placed, so they start unseen.
        HidePopups();
    }

    private void HidePopups()
    {
        _cutIns.Hide();
        _infoText.IsShown = false;
        _finish.Hide();
    }

    private void SetActiveMinionTimer(bool value)
    {
        foreach (var timer in _minionTimerList.Where(timer => timer.IsAlive()))
            timer.SetActive(value);
    }

    private void ShowIntoText(string value, Vector3 position, bool isClose)
    {
        SetActiveIntoText(true);
        _infoText.Open(value, isClose);
        // Keeps the text inside the layer. With a layer 1000 wide and a text of 400, room is 300,
        // so an X of 450 becomes 300. Width is read after Open has received the text. The text
        // must not be wider than the layer, because Math.Clamp throws when the lower bound exceeds
        // the upper.
        var room = (LayerOf(CanvasLayer.GameLayer1).Rect.Size.X - _infoText.Width) / 2;
        _infoText.Transform.LocalPosition = position with { X = Math.Clamp(position.X, -room, room) } + _infoTextOffset;
    }
}
