namespace Qel.Client.App;

/// <summary>The button that shares a picture of the screen. It floats over the game, and isn't in the picture.</summary>
public sealed class SnsButtonManager : SingletonBehaviour<SnsButtonManager>
{
    /// <summary>Over every great moment, but below the stories, which darken it with the rest.</summary>
    private const int Order = 1640;

    private const float Pause = 0.1f;
    private const string FileName = "zuv_ss.png";

    /// <summary>Enough to write down a path.</summary>
    private const float SecondsOfNotice = 6;

    /// <summary>There is just room for it before the first icon of home's footer.</summary>
    private static readonly Spot _corner = new(Anchor.LowerLeft, 8, 16);

    private readonly OvButton _button;
    private Spot _place = _corner;
    private Spot _now = _corner;
    private bool _current;
    private RoutineHandle? _capture;

    public SnsButtonManager()
    {
        _button = new OvButton(Art.IconCamera, ButtonLook.RoundMilk, OnClick)
        {
            Width = 58, Height = 58, IsShown = false, Se = OvButton.SeType.None,
        };
        Stand(_corner);
        SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [_button] });
    }

    /// <summary>What lies over the screen's own place for the button. It waits in the corner until all that is gone.</summary>
    public static ReferenceCounter Covers { get; } = new();

    /// <summary>The next press also tells that the player shares a pack.</summary>
    public static bool SendUserLifeLog { get; set; }

    /// <summary>Shows it to players who have the tutorial behind them and may share.</summary>
    public static void SetActiveButton(bool flag)
    {
        if (!Exists || (flag && !TutorialManager.IsFinished()))
            return;

        Instance._current = flag && !GdprManager.FunctionalRestriction;
        Instance._button.IsShown = Instance._current;
        Instance.Settle();
    }

    /// <summary>Each screen has another free place for it.</summary>
    public static void StandAt(Anchor corner, float x, float y)
    {
        if (Exists)
            Instance._place = new(corner, x, y);
    }

    /// <summary>Where results, celebrations and windows leave room.</summary>
    public static void StandInCorner() => StandAt(_corner.Anchor, _corner.X, _corner.Y);

    public void SetEnable(bool flag)
    {
        _button.SetEnable(flag);
        _current = flag;
    }

    public void OnClick()
    {
        if (_capture is { IsOver: false })
            return;

        _capture = StartRoutine(CaptureScreenShot());
        if (SendUserLifeLog)
            StartRoutine(SendUserLifelog());
    }

    protected override void OnSingletonAwake() => SceneObject.SurvivesSceneLoads = true;

    /// <summary>What has come up in this frame covers its place already.</summary>
    protected override void OnLateUpdate() => Settle();

    private void Settle()
    {
        Covers.RemoveOutOfReference();
        var place = Covers.IsExistsReference ? _corner : _place;
        if (place != _now)
            Stand(place);
    }

    private static IEnumerator SendUserLifelog()
    {
        yield return DataManager.Instance.SendUserLifelog(UserActionType.CardpackShareSns);
        SendUserLifeLog = false;
    }

    private static void TellOfPicture()
    {
        if (SnsSharer.Instance.Picture is { } picture)
            ModelessManager.ShowMessageFor(SecondsOfNotice, $"{Words.Of("しゃしんは ここに あるよ！")}\n{picture}");
        else
            ModelessManager.ShowMessage(Words.Of("しゃしんを のこせませんでした。"));
    }

    private IEnumerator CaptureScreenShot()
    {
        _button.IsShown = false;
        ModelessManager.HideMessages(); // the last one told of the picture before
        yield return Wait.Seconds(Pause);
        Audio.Se.Play(Audio.SeConstants.se_screenshot);
        SnsSharer.Instance.ShareToSns("", "", FileName, _ => TellOfPicture());
        yield return Wait.Seconds(Pause);
        _button.IsShown = _current;
    }

    private void Stand(Spot place) => (_now, _button.Anchor, _button.X, _button.Y) = (place, place.Anchor, place.X, place.Y);

    private readonly record struct Spot(Anchor Anchor, float X, float Y);
}
