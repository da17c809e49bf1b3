/*
 * Joins a TextEditor, which holds the text and the selection, with an EditedLabel that draws them,
 * and feeds the editor from keys, pointer and clipboard. Editing lasts from OnSelect to
 * OnDeselect, and outside it keys and drags are ignored. Typed, pasted and composed text goes
 * through Type, which checks each character and the limit; Edit then applies the change and
 * reports it if the text differs. Whatever changes the editor must be followed by ShowText, or the
 * label and the hint show an old state.
 */
using System.Numerics;
using System.Text;

namespace Qel.Engine;

/// <summary>A line of text, or several, that the player writes.</summary>
public class InputField : Control, IPointerClickHandler, IDragHandler, IKeyHandler
{
    private const double SecondPress = 0.4;

    private readonly TextEditor _editor = new();
    private readonly EditedLabel _label;
    private readonly Label _hint;
    private readonly Crop _frame;
    /// <summary>
    /// The text as it was when editing began; Escape brings it back.
    /// </summary>
    private string _textBefore = "";
    /// <summary>
    /// The lowest value keeps the first press from counting as a second one.
    /// </summary>
    private double _lastPress = double.MinValue;

    public InputField()
    {
        _label = new EditedLabel(_editor) { Stretch = 0 };
        _hint = new Label { Stretch = 0, Alpha = 0.5f };
        _frame = new Crop { Name = "Text", Stretch = new Border(18, 4), Children = [_hint, _label] };
        Add(_frame);
        SceneObject.Add(new HitArea());
    }

    /// <summary>Gets the text with every change, by keys or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Gets the text when the player is done with it.</summary>
    public event Action<string>? EditEnded;

    public Action<string>? OnChange { get; init; }

    public Action<string>? OnEndEdit { get; init; }

    /// <summary>The player has pressed Enter.</summary>
    public Action? OnConfirm { get; init; }

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get => _editor.Text;
        // Text set by code is only cut to the limit; neither Validator nor Content checks it. Null
        // counts as empty, and setting the same text tells nobody.
        set
        {
            value ??= "";
            if (value == _editor.Text)
                return;

            _editor.Reset(Cut(value));
            ShowText();
            TellChange();
        }
    }

    /// <summary>Stands in the field while it is empty.</summary>
    public string Hint { get => _hint.Text; set => _hint.Text = value; }

    public Font Font
    {
        get => _label.Font;
        set => _label.Font = _hint.Font = value;
    }

    /// <summary>Else it is that of the text, half clear.</summary>
    public Color HintColor { set => (_hint.Color, _hint.Alpha) = (value, 1); }

    /// <summary>
    /// A change applies to what is typed from then on; the text already there isn't checked again.
    /// </summary>
    public InputContent Content
    {
        get;
        set
        {
            field = value;
            _label.IsPassword = value == InputContent.Password;
        }
    }

    /// <summary>Most characters that it takes; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>Enter begins a new line.</summary>
    public bool IsMultiline
    {
        get;
        set
        {
            field = value;
            _label.Wraps = _hint.Wraps = value;
            _label.Alignment = _hint.Alignment = value ? Anchor.UpperLeft : Anchor.MiddleLeft;
        }
    }

    /// <summary>Space between the frame and the text.</summary>
    public Border Padding { set => _frame.Stretch = value; }

    /// <summary>
    /// Gets the text, the place and the typed character, and answers what goes in; 0 drops it. It is asked before the
    /// rules of the content.
    /// </summary>
    public Func<string, int, char, char>? Validator { get; set; }

    /// <summary>The player writes in it.</summary>
    public bool IsEditing { get; private set; }

    /// <summary>Types as the player would; answers nothing, as some of it may not be taken.</summary>
    public void Type(string text)
    {
        var taken = new StringBuilder();
        // The selection is left out, because the insertion replaces it.
        var around = Text.Remove(_editor.Start, _editor.SelectedText.Length);
        foreach (var typed in text)
        {
            // Each character is checked against the text as it would stand by then, so "1.2.3"
            // typed into an empty Number field becomes "1.23": the second point meets a text that
            // already has one.
            if (Check(around.Insert(_editor.Start, taken.ToString()), _editor.Start + taken.Length, typed) is not '\0' and var character)
                taken.Append(character);
        }

        // The selection makes room: with a limit of 10, 9 characters and 3 of them selected, 4 may
        // come in. The result is negative if the text is already longer than the limit allows.
        var room = Limit == 0 ? int.MaxValue : Limit - _editor.Text.Length + _editor.SelectedText.Length;
        // A surrogate pair that the limit would split is dropped whole, so that no half of it
        // stays at the end.
        if (taken.Length > room)
            taken.Length = room > 0 && char.IsHighSurrogate(taken[room - 1]) ? room - 1 : Math.Max(0, room);
        if (taken.Length > 0)
            Edit(() => _editor.Insert(taken.ToString()));
    }

    public override void OnSelect()
    {
        if (!IsInteractable || IsEditing)
            return;

        IsEditing = _label.ShowsCaret = true;
        _textBefore = Text;
        Platform.StartTextInput(Rect.OnScreen());
        ShowText();
    }

    /// <summary>
    /// OnDisabled calls this too. The check of IsEditing lets each edit end only once, and the flag
    /// is cleared before the handlers run.
    /// </summary>
    public override void OnDeselect()
    {
        if (!IsEditing)
            return;

        // What the input method still puts together is meant for this field, and can't come later.
        var composed = _label.Composition;
        // Cleared before typing, or the label would show the same characters twice, once from the
        // editor and once as composition.
        _label.Composition = "";
        Type(composed);
        IsEditing = _label.ShowsCaret = false;
        Platform.StopTextInput();
        ShowText();
        OnEndEdit?.Invoke(Text);
        EditEnded?.Invoke(Text);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        pointer.UsesThreshold = false;
        // Checked after the base call, so if that call selects the field, the same press already
        // places the caret.
        if (!IsEditing)
            return;

        if (Time.RealNow - _lastPress < SecondPress)
            _editor.SelectAll();
        else
            _editor.MoveTo(_label.PlaceAt(pointer));
        _lastPress = Time.RealNow;
        ShowText();
    }

    /// <summary>Keeps the click from what lies behind.</summary>
    public virtual void OnPointerClick(PointerEvent pointer)
    {
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsEditing)
            return;

        _editor.MoveTo(_label.PlaceAt(pointer), selects: true);
        ShowText();
    }

    /// <summary>
    /// While editing, every event counts as handled, even a key that does nothing here. A
    /// composition is only shown; Text and the change events learn of it when it arrives as typed
    /// text.
    /// </summary>
    public virtual bool OnKey(in InputEvent pressed)
    {
        if (!IsEditing)
            return false;

        if (pressed.Kind == InputKind.Text)
        {
            _label.Composition = "";
            Type(pressed.Text);
        }
        else if (pressed.Kind == InputKind.Composition)
        {
            _label.Composition = pressed.Text;
            ShowText();
        }
        else if (_label.Composition.Length == 0)
        {
            // Until a composition is finished, keys belong to the input method.
            Press(pressed);
        }

        return true;
    }

    /// <summary>
    /// The wish depends on the font alone, not on the text: size 24 gives 240 across and 48 in
    /// height.
    /// </summary>
    protected internal override Demand Measure(int axis) =>
        axis == 1 ? new Demand(0, Font.Size * 2) : new Demand(0, Font.Size * 10);

    protected internal override void OnUpdate() => _label.Blink();

    protected internal override void OnDisabled() => OnDeselect();

    private void Press(in InputEvent pressed)
    {
        // A lambda can't capture an in parameter, so the direction is copied here for the erasing
        // below.
        var (selects, forward) = (pressed.HasShift, pressed.Key is Key.Right or Key.Delete);
        switch (pressed.Key)
        {
            case Key.Left or Key.Right:
                _editor.Step(forward, selects);
                break;
            // The cases with a condition must stand before the plain ones: in a single line, Up
            // and Down fall through to the cases of Home and End, and Enter to the one that
            // confirms.
            case Key.Up or Key.Down when IsMultiline:
                _editor.MoveTo(_label.PlaceAcross(pressed.Key == Key.Up ? -1 : 1), selects);
                break;
            case Key.Home or Key.Up:
                _editor.MoveTo(0, selects);
                break;
            case Key.End or Key.Down:
                _editor.MoveTo(Text.Length, selects);
                break;
            case Key.Backspace or Key.Delete:
                Edit(() => _editor.Erase(forward));
                break;
            case Key.Enter when IsMultiline:
                Type("\n");
                break;
            case Key.Escape:
                // The old text is put back before the selection is let go, so that the end of the
                // edit reports the old text.
                Text = _textBefore;
                Selection.Select(null);
                break;
            case Key.Enter:
                Selection.Select(null);
                OnConfirm?.Invoke();
                break;
            case Key.Tab:
                OnMove(pressed.HasShift ? Vector2.UnitY : -Vector2.UnitY);
                break;
            default:
                if (pressed.HasControl)
                    Command(pressed.Key);
                break;
        }

        // Moving the caret doesn't redraw by itself; this does, and lights the caret again.
        ShowText();
    }

    private void Command(Key key)
    {
        if (key == Key.A)
            _editor.SelectAll();
        // A password never reaches the clipboard, though X still removes the selected part.
        if (key is Key.C or Key.X && _editor.HasSelection && Content != InputContent.Password)
            Platform.Clipboard = _editor.SelectedText;
        // Inserting nothing erases the selection. It can't go through Type, which does nothing
        // with an empty text.
        if (key == Key.X && _editor.HasSelection)
            Edit(() => _editor.Insert(""));
        // Pasted text obeys the same rules as typed text: "a", a carriage return, a line feed and
        // "b" become "ab" in a single line, and keep just the line feed in a multiline field.
        if (key == Key.V)
            Type(Platform.Clipboard);
    }

    private void Edit(Action change)
    {
        var before = Text;
        change();
        ShowText();
        // Backspace at the start, or replacing a part with the same characters, changes nothing
        // and so isn't told.
        if (Text != before)
            TellChange();
    }

    private char Check(string text, int place, char typed)
    {
        // A line feed passes only in a multiline field; a carriage return and all other control
        // characters, Tab among them, never do.
        if (typed is '\n' or '\r' ? !IsMultiline || typed == '\r' : char.IsControl(typed))
            return '\0';

        // The validator may answer with another character, which then has to pass the rules of the
        // content itself.
        typed = Validator?.Invoke(text, place, typed) ?? typed;
        return typed == '\0' ? typed : Content.Check(text, place, typed);
    }

    private string Cut(string text) => Limit > 0 && text.Length > Limit ? text[..Limit] : text;

    private void ShowText()
    {
        // The hint also gives way to a composition, which shows in the label while Text is still
        // empty.
        _hint.IsShown = Text.Length == 0 && _label.Composition.Length == 0;
        _label.ShowEdit();
    }

    private void TellChange()
    {
        // Text is read anew for each call, so if OnChange sets another text, Changed gets that
        // one.
        OnChange?.Invoke(Text);
        Changed?.Invoke(Text);
    }
}
