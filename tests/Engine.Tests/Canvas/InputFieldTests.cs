/*
 * Types into a text field through Hand and raw input events and checks the text that results. Show
 * places the field and steps once, and a click then selects it, since typing goes nowhere before
 * that. Text from an input method arrives in two ways: as a composition, which is only shown, and
 * as typed text, which goes in.
 */
namespace Qel.Engine.Tests;

public class InputFieldTests : World
{
    [Fact]
    public void A_field_takes_typing_while_it_is_selected()
    {
        var heard = new List<string>();
        var field = Show(new InputField { Hint = "なまえ", OnChange = text => heard.Add($"change {text}") });
        field.EditEnded += text => heard.Add($"end {text}");

        // Neither this nor the typing after Enter may show up in what was heard, as the field
        // isn't selected at either time.
        Hand.Type("not yet");
        Hand.Click(field);
        Hand.Type("ねこ");
        Hand.Press(Key.Left);
        Hand.Type("a");
        Hand.Press(Key.Enter);
        Hand.Type("no more");
        Assert.Equal(["change ねこ", "change ねaこ", "end ねaこ"], heard);
    }

    /// <summary>
    /// A plus holds shift and a caret holds control. In the third case the cursor goes before d,
    /// two shifted steps select bc, and Backspace removes both, which leaves ad.
    /// </summary>
    [Theory]
    [InlineData("Left Left Delete", "abd")]
    [InlineData("Home Delete", "bcd")]
    [InlineData("Left +Left +Left Backspace", "ad")]
    [InlineData("+Home ^X End ^V ^V", "abcdabcd")]
    [InlineData("^A ^C Right ^V", "abcdabcd")]
    [InlineData("Escape", "")] // gives up what was typed
    public void Keys_edit_the_text(string keys, string text)
    {
        var field = Show(new InputField());
        Hand.Click(field);
        Hand.Type("abcd");
        foreach (var key in keys.Split(' '))
            Hand.Press(Enum.Parse<Key>(key.TrimStart('+', '^')), shift: key[0] == '+', control: key[0] == '^');
        Assert.Equal(text, field.Text);
    }

    /// <summary>
    /// A limit of 0 lets any length in. A minus counts only at the very start and a point only
    /// once, so -1-2a.3 becomes -123.
    /// </summary>
    [Theory]
    [InlineData(InputContent.Any, 4, "a🐱b\ncd", "a🐱b")] // a pair counts as two, line feeds are dropped
    [InlineData(InputContent.Any, 2, "a🐱", "a")] // no half of a pair stays
    [InlineData(InputContent.WholeNumber, 0, "-1-2a.3", "-123")]
    [InlineData(InputContent.Number, 0, "1.2.3", "1.23")]
    [InlineData(InputContent.Alphanumeric, 0, "ab_1あ", "ab1")]
    public void Content_and_limit_decide_what_goes_in(InputContent content, int limit, string typed, string text)
    {
        var field = Show(new InputField { Content = content, Limit = limit });
        Hand.Click(field);
        Hand.Type(typed);
        Assert.Equal(text, field.Text);
    }

    [Fact]
    public void A_validator_sees_each_character_and_may_change_or_drop_it()
    {
        // Returning a zero character drops what was typed, and any other character goes in instead
        // of it.
        var field = Show(new InputField { Validator = (_, _, typed) => typed == 'x' ? '\0' : char.ToUpperInvariant(typed) });
        Hand.Click(field);
        Hand.Type("axb");
        Assert.Equal("AB", field.Text);
    }

    [Fact]
    public void What_an_input_method_puts_together_shows_but_is_not_typed_yet()
    {
        var field = Show(new InputField());
        Hand.Click(field);
        Input.Feed(new InputEvent(InputKind.Composition) { Text = "ねk" });
        Step();
        Hand.Press(Key.Backspace); // meant for the input method
        Assert.Equal("", field.Text);
        Assert.Contains(field.SceneObject.GetAllBelow<PlainLabel>(), label => label.Text == "ねk");
        Hand.Type("猫");
        Assert.Equal("猫", field.Text);
    }

    [Fact]
    public void What_an_input_method_still_puts_together_stays_when_the_player_goes_on()
    {
        var field = Show(new InputField { Limit = 3 });
        Hand.Click(field);
        Hand.Type("ミ");
        Input.Feed(new InputEvent(InputKind.Composition) { Text = "ーちゃん" });
        Step();
        // Losing the selection types in the open composition, but the limit still holds: one
        // character and four more are cut to three.
        Selection.Select(null);
        Assert.Equal("ミーち", field.Text);
    }

    [Fact]
    public void Passwords_show_dots_and_stay_out_of_the_clipboard()
    {
        // A known content shows that copying left the clipboard alone.
        Platform.Clipboard = "before";
        var field = Show(new InputField { Content = InputContent.Password, Width = 400 });
        Hand.Click(field);
        Hand.Type("ab");
        Hand.Press(Key.A, control: true);
        Hand.Press(Key.C, control: true);
        Assert.Equal("before", Platform.Clipboard);

        field.Text = "iiii";
        Step();
        // The letters i and W differ in width but dots don't, so equal widths show that the real
        // letters aren't drawn.
        var narrow = field.SceneObject.GetAllBelow<PlainLabel>()[0].PreferredWidth;
        field.Text = "WWWW";
        Assert.Equal(narrow, field.SceneObject.GetAllBelow<PlainLabel>()[0].PreferredWidth);
    }

    private static InputField Show(InputField field)
    {
        field.Height = 50;
        Place(new Canvas { Children = [field] });
        Step();
        return field;
    }
}
