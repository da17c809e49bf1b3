/*
 * Lets the player send a stamp by picture or by phrase. Init makes a button for each picture,
 * while the six phrase buttons exist from the start and get new ids as the battle moves on. Both
 * kinds report their id to OnButton, which raises SendEvent and closes the dialog.
 */
namespace Qel.Client.App;

/// <summary>Offers the player's own stamps and six phrases that suit the moment.</summary>
public sealed class ChatWatchDialog : ChatDialogBase
{
    /// <summary>
    /// The phrases of a moment have ids in a row, so each start is 6 above the last: 1006 to 1011
    /// serve the battle and 1012 to 1017 its end.
    /// </summary>
    private const int Phrases = 6;
    private const long BeforeBattle = 1000;
    private const long InBattle = 1006;
    private const long AfterBattle = 1012;
    private const long OfSpectators = 1018;

    private static readonly long[] _usualStamps = [1, 2, 3, 4];

    private readonly Row _chatStampButtonParent;
    private readonly ChatTextButton[] _chatTextButtons;

    public ChatWatchDialog()
        : this(new() { Gap = 8, Pack = Align.Center }, [.. Enumerable.Range(0, Phrases).Select(_ => new ChatTextButton())])
    {
    }

    /// <summary>
    /// A second constructor, because the base needs the row and the buttons before this class can
    /// fill its fields; here both get the same objects.
    /// </summary>
    private ChatWatchDialog(Row stamps, ChatTextButton[] texts) : base(
    [
        stamps, new Engine.Grid { Columns = 3, CellSize = new Vector2(170, 52), Spacing = new Vector2(8), Children = texts },
    ])
    {
        (_chatStampButtonParent, _chatTextButtons) = (stamps, texts);
        foreach (var text in texts)
            text.AddListener(OnButton);
    }

    public event Action<long>? SendEvent;

    private static bool IsWatching => GameManager.Instance.GameMode == GAME_MODE.Watching;

    public override void Init()
    {
        base.Init();
        var own = DataManager.Instance.User?.StampDeck;
        // Without a deck the usual four stand in; an empty deck gives no pictures. The buttons
        // join those already in the row, so Init should run once for a dialog.
        foreach (var stamp in own is null ? _usualStamps : own.Select(stamp => stamp.StampId))
        {
            var button = new ChatStampButton();
            _chatStampButtonParent.Add(button);
            button.Init(stamp);
            button.AddListener(OnButton);
        }

        ShowPhrases(IsWatching ? OfSpectators : BeforeBattle);
    }

    public void ChangeBattleNowStamp() => ChangePhrases(InBattle);

    public void ChangeBattleEndStamp() => ChangePhrases(AfterBattle);

    private void ChangePhrases(long first)
    {
        // Spectators keep their own phrases through the whole battle.
        if (!IsWatching)
            ShowPhrases(first);
    }

    private void ShowPhrases(long first)
    {
        for (var i = 0; i < Phrases; i++)
            _chatTextButtons[i].Init(first + i);
    }

    private void OnButton(long stampId)
    {
        // IsOpenDialog is false once closing has begun, so a second click during the out clip
        // sends nothing.
        if (!IsOpenDialog)
            return;

        SendEvent?.Invoke(stampId);
        PlayOutAnimation();
    }
}

/// <summary>Sends a picture.</summary>
public sealed class ChatStampButton : QelElement
{
    private readonly OvButton _ovButton;
    private readonly Image _icon = new() { Width = 82, Height = 82 };
    private long _stampId;

    public ChatStampButton()
    {
        (Width, Height) = (98, 98);
        _ovButton = new OvButton(ButtonLook.Milk) { Stretch = 0, Contents = _icon };
        Children = [_ovButton];
    }

    public void Init(long stampId)
    {
        _stampId = stampId;
        if (MasterdataManager.Get<MstStampRecord>(stampId)?.Path is not { Length: > 0 } path)
            return;

        SpriteManager.GetStampIcon(path, _icon.Show);
    }

    public void AddListener(Action<long> callback) => _ovButton.Clicked += () => callback(_stampId);
}

/// <summary>Sends a phrase.</summary>
public sealed class ChatTextButton : QelElement
{
    private readonly OvButton _ovButton = new("", ButtonLook.Milk) { Stretch = 0 };
    private long _stampId;

    public ChatTextButton() => Children = [_ovButton];

    public void Init(long stampId)
    {
        _stampId = stampId;
        if (MasterdataManager.Get<MstStampRecord>(stampId) is { } stamp)
            _ovButton.Text = stamp.Comment ?? "";
    }

    /// <summary>
    /// Reads the id at the click: the dialog adds its listener before the first Init, and
    /// ChangePhrases may change the id later.
    /// </summary>
    public void AddListener(Action<long> callback) => _ovButton.Clicked += () => callback(_stampId);
}
