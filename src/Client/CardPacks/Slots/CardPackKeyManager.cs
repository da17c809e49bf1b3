/*
 * Shows the same three kinds of key twice: as a strip of counts, and with names and limits in a
 * balloon above or below it that a tap opens. Init sets the closed state and fills in the numbers,
 * OnClick opens the balloon, and OnUpdate closes it again by time or by a release. The flag _open
 * ties these together, while each update of the user data refreshes both sets of numbers.
 */
namespace Qel.Client.App;

/// <summary>Counts the player's keys beside his card packs. A tap tells for a moment what they are and how many he can carry.</summary>
public sealed class CardPackKeyManager : SingletonBehaviour<CardPackKeyManager>
{
    private const float SecondsOpen = 3;
    /// <summary>
    /// A release this early is ignored, so the tap that opens the balloon doesn't close it too. A
    /// release after 0.05 seconds does nothing, one after 0.5 closes it.
    /// </summary>
    private const float ShortestLook = 0.1f;

    private static readonly CardPackKey[] _keys =
    [
        new(MstItemEnum.OPENTICKET), new(MstItemEnum.OPENTICKET_SILVER), new(MstItemEnum.OPENTICKET_BRONZE),
    ];

    private readonly HeldKeys[] _counts = [.. _keys.Select(key => new HeldKeys(key))];
    private readonly HeldKeys[] _infos = [.. _keys.Select(key => new HeldKeys(key, hasLimit: true))];
    private readonly Animator _anim = new() { States = PartStates.Usual };
    private bool _open;
    private float _opentime;

    public CardPackKeyManager()
    {
        // Zip pairs counts and names by position, which holds because _infos is made from _keys in
        // the same order.
        var info = new Column
        {
            Anchor = Anchor.LowerLeft, Y = 52, Back = Art.Cloth, Padding = new Border(20, 16, 24, 14),
            Gap = 8, IsOutsideLayout = true, With = [_anim],
            Children = [.. _infos.Zip(_keys, (keys, key) => new Row
            {
                Gap = 8, Align = Align.Center,
                Children = [keys, new Label(key.Name) { Font = Fonts.Tag }],
            })],
        };
        View = new OvButton(OnClick)
        {
            Anchor = Anchor.UpperLeft, X = 6, Y = 34, Se = OvButton.SeType.Tap, Width = 344, Height = 44,
            With = [new HitArea(), new Animator { States = ButtonStates.Usual }],
            Children =
            [
                new Row
                {
                    Stretch = 0, Back = Art.NightTag, Padding = new Border(0, 10, 0, 2), Gap = 16,
                    Pack = Align.Center, Align = Align.Center, Children = _counts,
                },
                info,
            ],
        };
    }

    /// <summary>The counter as the league page shows it.</summary>
    public OvButton View { get; }

    /// <summary>Only the counter shows.</summary>
    public void Init()
    {
        _open = false;
        _anim.Play("wait01");
        UpdateNumber();
    }

    public void OnClick()
    {
        // A further tap must not set _opentime back to zero, or the balloon would stay longer than
        // SecondsOpen.
        if (_open)
            return;

        (_open, _opentime) = (true, 0);
        _anim.Play("in01", 0);
    }

    public void CloseInfo()
    {
        if (!_open)
            return;

        _open = false;
        _anim.Play("out01", 0);
    }

    protected override void OnSingletonAwake() => DataManager.Instance.OnUpdateUserData += UpdateNumber;

    protected override void OnSingletonDestroy()
    {
        // Instance is asked only while the manager exists, as it may be gone first when everything
        // is torn down.
        if (DataManager.Exists)
            DataManager.Instance.OnUpdateUserData -= UpdateNumber;
    }

    protected override void OnUpdate()
    {
        if (!_open)
            return;

        _opentime += Time.Delta;
        if (_opentime >= SecondsOpen || (_opentime > ShortestLook && Input.WasReleased))
            CloseInfo();
    }

    private void UpdateNumber()
    {
        // The balloon's numbers are refreshed even while it is closed, so OnClick needn't do it.
        foreach (var keys in _counts.Concat(_infos))
            keys.Refresh();
    }
}
