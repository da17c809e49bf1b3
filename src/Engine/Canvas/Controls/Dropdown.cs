namespace Qel.Engine;

/// <summary>Shows one of several options and opens a list of them.</summary>
public class Dropdown : Control, IPointerClickHandler, ISubmitHandler
{
    /// <summary>An open list lies over all other canvases.</summary>
    private const int ListOrder = 30000;

    private int _value;

    public event Action<int>? Changed;

    /// <summary>What the layout wants to happen on a change.</summary>
    public Action<int>? OnChange { get; init; }

    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    } = [];

    /// <summary>Index of the chosen option; -1 for none, as long as the player hasn't chosen.</summary>
    public int Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, -1, Math.Max(0, Options.Count - 1));
            if (_value == value)
                return;

            _value = value;
            ShowValue();
            OnChange?.Invoke(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shows the chosen option. It must stand among the children.</summary>
    public Label? Caption
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    /// <summary>Makes the row of an option; the dropdown listens to its clicks.</summary>
    public Func<string, Toggle> MakeRow { get; set; } = option => new Toggle
    {
        Height = 48, Tints = ControlTints.Usual,
        With = [new Image(Color.White) { IsTarget = true }],
        Children = [new Label(option) { Font = Font.Default with { Color = Color.Black }, Stretch = new Border(16, 0), Wraps = true }],
    };

    /// <summary>Makes the frame of the list, to which the dropdown adds its scroll view.</summary>
    public Func<Element> MakeFrame { get; set; } = () => new Image(Color.White) { IsTarget = true };

    /// <summary>Space between the frame and the rows.</summary>
    public Border ListPadding { get; set; } = 4;

    public float LongestList { get; set; } = 300;

    public bool IsOpen => List.IsAlive();

    /// <summary>The open list with its canvas, or null.</summary>
    public SceneObject? List { get; private set; }

    public virtual void OnPointerClick(PointerEvent pointer) => Open();

    public virtual void OnSubmit() => Open();

    public void Open()
    {
        if (!IsOpen && IsRunning && IsInteractable && Options.Count > 0)
            List = CreateList();
    }

    public void Close()
    {
        if (List.IsAlive())
            List.Destroy();
        List = null;
    }

    /// <summary>Makes the list that has just been opened.</summary>
    protected virtual SceneObject CreateList()
    {
        var rows = new Column();
        for (var i = 0; i < Options.Count; i++)
            AddRow(rows, i);

        var view = new ScrollView { Content = rows, Stretch = ListPadding, Movement = ScrollMovement.Clamped };
        var frame = MakeFrame();
        frame.Add(view);
        var canvas = new Canvas
        {
            Name = "Dropdown List", Stretch = 0, IsOutsideLayout = true, HasOwnOrder = true, SortingOrder = ListOrder,
            // A press anywhere else closes the list.
            Children = [new HitArea { Width = 10000, Height = 10000, With = [new Button(Close)] }, frame],
        };
        Add(canvas);
        Layouts.Rebuild(rows);
        PlaceFrame(frame, rows.Height + ListPadding.Height);
        view.VerticalPosition = (Options.Count - Value - 1) / (float)Options.Count;
        return canvas.SceneObject;
    }

    protected internal override void OnDisabled() => Close();

    private void AddRow(Column rows, int index)
    {
        var row = MakeRow(Options[index]);
        row.IsOn = index == Value;
        row.Changed += _ =>
        {
            Close();
            Value = index;
        };
        rows.Add(row);
    }

    /// <summary>Below the control, or above it where the screen ends.</summary>
    private void PlaceFrame(Element frame, float height)
    {
        height = Math.Min(height, LongestList);
        var root = SceneObject.GetAbove<Canvas>()!.Root.Rect; // an open dropdown stands on a canvas
        var lowest = root.ToLocal(Rect.ToWorld(new(0, Rect.Area.Y - height, 0))).Y;
        var isAbove = lowest < root.Area.Y;
        frame.Rect.AnchorMin = new(0, isAbove ? 1 : 0);
        frame.Rect.AnchorMax = new(1, isAbove ? 1 : 0);
        frame.Rect.Pivot = new(0.5f, isAbove ? 0 : 1);
        frame.Rect.AnchoredPosition = default;
        frame.Rect.SizeDelta = new(0, height);
    }

    private void ShowValue()
    {
        if (Caption is { } caption)
            caption.Text = _value >= 0 && _value < Options.Count ? Options[_value] : "";
    }
}
