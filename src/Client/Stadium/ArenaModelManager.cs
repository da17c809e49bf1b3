namespace Qel.Client.App;

/// <summary>
/// Shows the stadium of the player's league, or of a group of rivals, behind home's pages, with the deck in work standing in
/// it. Callers name the stadium and mark what has changed; everything is loaded from the next frame on.
/// </summary>
public sealed class ArenaModelManager : SingletonBehaviour<ArenaModelManager>
{
    private readonly ArenaScreen _screen = new();
    private readonly ArenaMonitor _monitor = new();
    private readonly ArenaDeck _deck;
    private readonly SceneObject _arenaRoot = new("Arena");

    /// <summary>What all stadiums of a kind share.</summary>
    private readonly SceneObject[] _arenaCommonList = [.. Enum.GetNames<ModelType>().Select(StadiumTemplates.CreateCommon)];

    private ModelType _currentModelType;
    private long _currentLeagueID;
    private MstRivalGroupEnum _currentRivalGroupID;
    private string _standing = "";
    private bool _lastEnableStadiumModel;
    private RoutineHandle? _routineCardTower;
    private RoutineHandle? _routineArena;

    public ArenaModelManager()
    {
        foreach (var part in new[] { _screen.SceneObject, _monitor.SceneObject, _arenaRoot }.Concat(_arenaCommonList))
            part.SetParent(SceneObject);
        SceneObject.Add<GameLight>();
        _deck = new ArenaDeck(SceneObject);
    }

    public enum ModelType
    {
        League,
        Rival,
    }

    /// <summary>Whatever moves while models come would stutter.</summary>
    public Func<bool> MayLoad { get; init; } = () => true;

    /// <summary>What has to be loaded anew.</summary>
    public DirtyFlag IsDirty { get; } = new();

    public bool IsCardModelLoaded { get; private set; }

    public bool IsArenaModelLoaded { get; private set; }

    /// <summary>The flat picture covers the view.</summary>
    public bool IsActiveArenaImage => _screen.IsPictureShown;

    /// <summary>The last wish of the pages.</summary>
    public bool IsActiveArenaModel { get; private set; }

    public bool CanDisplayModel => IsCardModelLoaded && IsArenaModelLoaded && _lastEnableStadiumModel;

    /// <summary>Names the stadium to show: a league's, or with -1 that of a group of rivals.</summary>
    public void SetDirty(ModelType type, long leagueID, MstRivalGroupEnum rivalGroupID)
    {
        (_currentLeagueID, _currentRivalGroupID) = (leagueID, rivalGroupID);
        SetDirty(type);
    }

    public void SetDirty(ModelType type)
    {
        _currentModelType = type;
        SetArenaDirty();
        SetCardDirty();
    }

    public void SetCardDirty() => (IsDirty.IsCardModelDirty, IsCardModelLoaded) = (true, false);

    public void SetArenaDirty() => (IsDirty.IsArenaModelDirty, IsArenaModelLoaded) = (true, false);

    public void SetActive(bool flag)
    {
        IsActiveArenaModel = flag;
        var isShown = flag && GameSetting.EnableStadiumModel;
        // A battle may have left it turned. Cards and chests stand in it too, on all pages.
        GameLight.Init(TeamType.TType_Home);
        ShowRoots(isShown);
        _deck.Show(isShown);
        if (isShown)
            _deck.RestartAnimation();
    }

    /// <summary>The camera stands before the monitor at once.</summary>
    public void SetArenaCameraAnimator() => _arenaRoot.GetBelow<ArenaModel>()?.SetCameraAnimator();

    /// <summary>Ends when the picture of a stadium is there, or is known to be missing.</summary>
    public IEnumerator LoadArenaImage(long leagueID, MstRivalGroupEnum rivalGroupID) => _screen.LoadPicture(leagueID, rivalGroupID);

    protected override void OnSingletonAwake() => _lastEnableStadiumModel = GameSetting.EnableStadiumModel;

    protected override void OnSingletonDestroy() => InstancingManager.ShowToAll();

    protected override void OnUpdate()
    {
        if (_lastEnableStadiumModel != GameSetting.EnableStadiumModel)
        {
            _lastEnableStadiumModel = !_lastEnableStadiumModel;
            SetDirty(_currentModelType);
        }

        if (IsDirty.IsDirty)
            CheckDirty();
        _screen.ShowPicture(!CanDisplayModel, _currentModelType == ModelType.Rival);
    }

    private void CheckDirty()
    {
        ShowRoots(IsActiveArenaModel && _lastEnableStadiumModel);
        if (_currentLeagueID <= 0 && _currentRivalGroupID == MstRivalGroupEnum.INVALID)
            return;

        var (isArenaDirty, isCardDirty) = (IsDirty.IsArenaModelDirty, IsDirty.IsCardModelDirty);
        (IsDirty.IsArenaModelDirty, IsDirty.IsCardModelDirty) = (false, false);
        if (isArenaDirty || !_lastEnableStadiumModel)
            StartRoutine(LoadArenaImage(_currentLeagueID, _currentRivalGroupID));
        if (!_lastEnableStadiumModel)
            return;

        if (isArenaDirty)
            LoadArena(ArenaHomeModelLoader.NameOf(_currentLeagueID, _currentRivalGroupID));
        if (isCardDirty)
            LoadDeck();
    }

    /// <summary>One that stands already stays.</summary>
    private void LoadArena(string name)
    {
        _routineArena?.Stop();
        if (name == _standing && _deck.IsForRivals == (_currentModelType == ModelType.Rival))
            IsArenaModelLoaded = true;
        else
            _routineArena = StartRoutine(LoadAllArenaModel(name));
    }

    private void LoadDeck()
    {
        _routineCardTower?.Stop();
        if (_deck.IsStanding)
            IsCardModelLoaded = true;
        else
            _routineCardTower = StartRoutine(LoadAllCardModel());
    }

    private IEnumerator LoadAllArenaModel(string name)
    {
        yield return Wait.Until(MayLoad);
        _standing = "";
        for (var type = 0; type < _arenaCommonList.Length; type++)
            _arenaCommonList[type].SetActive(type == (int)_currentModelType);
        foreach (var old in _arenaRoot.Children.ToArray())
            old.DestroyNow();
        _screen.Prepare();
        yield return new ArenaHomeModelLoader().Load(_currentLeagueID, _currentRivalGroupID, _arenaRoot);
        ConnectCamera();
        _deck.IsForRivals = _currentModelType == ModelType.Rival;
        _deck.Rearrange();
        yield return ShowOneByOne([.. _arenaRoot.GetAllBelow<Renderer>().Select(part => part.SceneObject)]);
        (_standing, IsArenaModelLoaded) = (name, true);
        SetActive(IsActiveArenaModel);
    }

    /// <summary>What a device draws for the first time costs it a while. The flat picture covers that.</summary>
    private static IEnumerator ShowOneByOne(SceneObject[] parts)
    {
        foreach (var part in parts)
            part.SetActive(false);
        foreach (var part in parts)
        {
            yield return null;
            part.SetActive(true);
        }
    }

    /// <summary>Also while everything is hidden: the page may come back before anything else is loaded.</summary>
    private void ConnectCamera()
    {
        if (_arenaRoot.GetBelow<Camera>(withInactive: true) is not { } camera)
            return;

        _screen.Watch(camera);
        InstancingManager.Get().Cameras = [camera];
        if (_arenaRoot.GetBelow<ArenaModel>(withInactive: true) is { } model)
            _monitor.ShowOn(model.GetMonitorMesh());
        if (HomeCameraActiveManager.Exists && _arenaRoot.GetBelow<Animator>(withInactive: true) is { } animator)
            HomeCameraActiveManager.Instance.SetCamera(camera, animator);
    }

    private IEnumerator LoadAllCardModel()
    {
        yield return Wait.Until(MayLoad);
        yield return _deck.Load(() => IsCardModelLoaded = true);
    }

    private void ShowRoots(bool isShown)
    {
        _arenaRoot.SetActive(isShown);
        _monitor.SceneObject.SetActive(isShown);
    }

    public sealed class DirtyFlag
    {
        public bool IsArenaModelDirty { get; set; }

        public bool IsCardModelDirty { get; set; }

        public bool IsDirty => IsArenaModelDirty || IsCardModelDirty;

        public void SetDirty() => (IsArenaModelDirty, IsCardModelDirty) = (true, true);
    }
}
