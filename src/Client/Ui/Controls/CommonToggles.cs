/*
 * Builds one toggle per label in a shared row and group, and reports the index when the choice
 * changes. Each toggle that goes on calls back into OnValueChanged, which compares its index with
 * the current one and passes on only a real change. The current index is set before the toggles
 * are made, so building them with a valid initial choice raises no callback.
 */
using System.Globalization;

/// <summary>Several answers side by side, of which one is chosen.</summary>
public sealed class CommonToggles : QelElement
{
    private readonly ToggleGroup _toggleGroup = new();
    private readonly Row _content = new() { Align = Align.Stretch };
    private CommonToggle[] _toggleList = [];
    private Action<int>? _onValueChanged;
    private int _currentIndex;

    public CommonToggles()
    {
        With = [_toggleGroup, new Image(Art.Hollow) { IsTarget = true }];
        Layout = _content;
    }

    /// <summary>Answers of one width in a row that is as wide as this.</summary>
    public CommonToggles(int initialOn, string[] labels, Action<int> onValueChanged) : this()
    {
        MakeToggles(initialOn, labels, width: null);
        _onValueChanged = onValueChanged;
    }

    /// <summary>
    /// An object initializer runs after the constructor, so a prototype given there serves the
    /// toggles made by Init, not those the constructor with labels makes.
    /// </summary>
    public Template<CommonToggle> ItemPrototype { get; init; } = new(() => new CommonToggle());

    /// <summary>Each answer gets that size.</summary>
    public void Init(int initialOn, string[] labels, float width, float height)
    {
        (Width, Height) = (width * labels.Length, height);
        MakeToggles(initialOn, labels, width);
    }

    public void SetOnValueChanged(Action<int> onValueChanged) => _onValueChanged = onValueChanged;

    public void OnValueChanged(int index)
    {
        if (index == _currentIndex)
            return;

        _currentIndex = index;
        _onValueChanged?.Invoke(index);
    }

    /// <summary>
    /// The id must be an index into the labels; before the toggles are made every id is out of
    /// range.
    /// </summary>
    public void SetActiveToggle(int id) => _toggleList[id].SetOnOff(true);

    /// <summary>
    /// FindIndex gives -1 when no toggle is on or none exist, which becomes 0 here.
    /// </summary>
    public int GetActiveToggleIndex() => Math.Max(0, Array.FindIndex(_toggleList, toggle => toggle.IsOn));

    private void MakeToggles(int initialOn, string[] labels, float? width)
    {
        // Has to precede the loop: the toggle that starts on reports its index during its Init,
        // and OnValueChanged drops it as already current.
        _currentIndex = initialOn;
        _toggleList = new CommonToggle[labels.Length];
        for (var i = 0; i < labels.Length; i++)
        {
            var toggle = ItemPrototype.Create(_content.SceneObject);
            // Without a given width the toggles share the row's width by growing equally.
            if (width is { } wide)
                toggle.Width = wide;
            else
                toggle.Grow = 1;
            toggle.Name = i.ToString(CultureInfo.InvariantCulture);
            _toggleList[i] = toggle;
            toggle.Init(i, initialOn == i, labels[i], _toggleGroup, this);
        }
    }
}
