namespace Qel.Client.App;

/// <summary>Opens the windows of the whole game, one over the other, and counts them.</summary>
public sealed partial class DialogManager : SingletonBehaviour<DialogManager>
{
    /// <summary>The first canvas order of each type. Windows are two apart: the effect behind them lies between.</summary>
    public static readonly IReadOnlyDictionary<DialogType, int> MinSortOrder = new Dictionary<DialogType, int>
    {
        [DialogType.System] = 2000,
        [DialogType.App] = 800,
    };

    /// <summary>What is behind windows of each type gets this colour.</summary>
    public static readonly IReadOnlyDictionary<DialogType, Color> BackColor = new Dictionary<DialogType, Color>
    {
        [DialogType.System] = new(0.6f, 0.6f, 0.6f, 0),
        [DialogType.App] = new(0.6f, 0.6f, 0.6f, 0),
    };

    private bool _disableScreenShotAlready;

    /// <summary>Grows when all windows are given up: those still closing don't count any more.</summary>
    private int _generation;

    public enum DialogType
    {
        /// <summary>The app reports that something failed. Only a button closes it.</summary>
        System,
        App,
    }

    public enum DialogTemplateType
    {
        Common,
        Team,
        Rival,
    }

    /// <summary>Layer of everything in windows.</summary>
    public static int Layer { get; } = Layers.Find("Dialog");

    /// <summary>The number of open windows has changed: type of the first one, and the number.</summary>
    public EventArg<DialogType, int> OnUpdateDialogNum { get; } = new();

    /// <summary>A window opens that leaves the background in its colours.</summary>
    public EventArg<int> OnDialogNoSaturation { get; } = new();

    public int NowOpenDialogNum { get; private set; }

    public int NowOpenSystemDialogNum { get; private set; }

    /// <summary>These lie below all of the system, whichever came first.</summary>
    public int NowOpenAppDialogNum => NowOpenDialogNum - NowOpenSystemDialogNum;

    /// <summary>Type of the window that opened while none was open.</summary>
    public DialogType NowFirstDialogType { get; private set; }

    /// <summary>A window of this type lies over all that are open.</summary>
    public static DialogType TopType => Instance.NowOpenSystemDialogNum > 0 ? DialogType.System : DialogType.App;

    public static bool IsOpen() => Instance.NowOpenDialogNum > 0;

    /// <summary>A routine for the caller to wait for: it ends when the window has closed.</summary>
    public static IEnumerator OpenModal(
        Dialog.Element element,
        DialogType type = DialogType.App,
        bool useSpecialDesign = false,
        Action? onEndProcess = null,
        bool pushBackKeyStack = true,
        DialogTemplateType templateType = DialogTemplateType.Common)
    {
        var manager = Instance;
        var generation = manager._generation;
        if (pushBackKeyStack)
            BackKey.Bans.AddReference(manager);
        yield return manager.OpenAndWaitForClose(element, type, useSpecialDesign, templateType);
        if (pushBackKeyStack && generation == manager._generation)
            BackKey.Bans.RemoveReference(manager);
        onEndProcess?.Invoke();
    }

    public static IEnumerator OpenModal(Dialog.Element element, DialogType type, DialogTemplateType templateType) =>
        OpenModal(element, type, useSpecialDesign: false, templateType: templateType);

    /// <summary>A message that the player can only take note of. Ends when he has.</summary>
    public static IEnumerator Tell(MstMessageEnum title, string message, DialogType type = DialogType.App) =>
        OpenModal(new Dialog.Element(Message.Get(title), message).Ok(), type);

    public static IEnumerator Tell(MstMessageEnum title, MstMessageEnum message, DialogType type = DialogType.App) =>
        Tell(title, Message.Get(message), type);

    /// <summary>Opens a window and goes on; <paramref name="onEndProcess"/> runs when it has closed.</summary>
    public static void OpenModeless(
        Dialog.Element element,
        DialogType type = DialogType.App,
        bool useSpecialDesign = false,
        Action? onEndProcess = null,
        DialogTemplateType templateType = DialogTemplateType.Common) =>
        Instance.StartRoutine(OpenModal(element, type, useSpecialDesign, onEndProcess, templateType: templateType));

    public static void OpenModeless(Dialog.Element element, DialogType type, DialogTemplateType templateType) =>
        OpenModeless(element, type, useSpecialDesign: false, templateType: templateType);

    /// <summary>Closes all windows. Each still shows its closing, and its callers go on.</summary>
    public static void ForceCloseAll()
    {
        foreach (var window in Instance._dialogRoot.Children.ToArray())
            window.Get<OvDialog>()?.RequestForceClose();
        Instance.ForgetCounts();
    }

    /// <summary>Removes all windows at once. Whoever waits for one waits for ever.</summary>
    public static void EmergencyDestroyAll()
    {
        foreach (var window in Instance._dialogRoot.Children.ToArray())
            window.DestroyNow();
        Instance._disableScreenShotAlready = false; // the window that hid the button is gone and can't show it again
        Instance.ForgetCounts();
    }

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    private IEnumerator OpenAndWaitForClose(
        Dialog.Element element, DialogType type, bool useSpecialDesign, DialogTemplateType templateType)
    {
        var window = DialogTemplates.First(each => each.Key == templateType).Value.Create(_dialogRoot);
        if (type == DialogType.System)
        {
            (element.EnableCloseButton, element.EnableCloseCollision) = (false, false);
            window.Look = WindowLook.System;
        }

        if (element.Look is { } look)
            window.Look = look;
        var (generation, hidesScreenShot) = (_generation, false);
        window.Setup(element);
        window.OnDialogBegin += () => hidesScreenShot = Begin(window, element, type, generation == _generation);
        window.OnDialogEnd += () => End(type, hidesScreenShot, generation == _generation);
        if (useSpecialDesign)
            window.DisableDesign();
        yield return window.WaitForEndState();
    }

    /// <summary>Answers whether this window has hidden the button that shares the screen, and so shows it again.</summary>
    private bool Begin(OvDialog window, Dialog.Element element, DialogType type, bool isCounted)
    {
        if (NowOpenDialogNum == 0)
            NowFirstDialogType = type;

        var hidesScreenShot = TutorialManager.IsFinished() && !element.EnableScreenShotButton && !_disableScreenShotAlready;
        if (hidesScreenShot)
            ShowScreenShotButton(false);

        SnsButtonManager.Covers.AddReference(window);
        window.Destroyed += () => SnsButtonManager.Covers.RemoveReferenceAll(window);
        if (isCounted)
            Count(type, 1);
        window.Camera = Camera;
        window.SortingOrder = MinSortOrder[type] + 2 * (type == DialogType.System ? NowOpenSystemDialogNum : NowOpenAppDialogNum);
        if (!element.EnableSaturation)
            OnDialogNoSaturation.Invoke(NowOpenDialogNum);
        OnUpdateDialogNum.Invoke(NowFirstDialogType, NowOpenDialogNum);
        return hidesScreenShot;
    }

    private void End(DialogType type, bool hidesScreenShot, bool isCounted)
    {
        if (hidesScreenShot)
            ShowScreenShotButton(true);

        if (isCounted)
            Count(type, -1);
        OnUpdateDialogNum.Invoke(NowFirstDialogType, NowOpenDialogNum);
    }

    private void Count(DialogType type, int change)
    {
        NowOpenDialogNum += change;
        if (type == DialogType.System)
            NowOpenSystemDialogNum += change;
    }

    private void ShowScreenShotButton(bool isShown)
    {
        SnsButtonManager.SetActiveButton(isShown);
        _disableScreenShotAlready = !isShown;
    }

    private void ForgetCounts()
    {
        _generation++;
        BackKey.Bans.RemoveReferenceAll(this);
        (NowOpenDialogNum, NowOpenSystemDialogNum) = (0, 0);
        OnUpdateDialogNum.Invoke(DialogType.System, 0);
    }
}
