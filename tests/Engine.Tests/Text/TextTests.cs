namespace Qel.Engine.Tests;

public class TextTests : World
{
    private static readonly Font _font = new(Typefaces.Body, 20);

    [Theory]
    [InlineData("ああああ、ああ", 4, "あああ|あ、ああ")] // a comma never begins a line
    [InlineData("あああ「ああ」", 4, "あああ|「ああ」")] // an opening bracket never ends one
    [InlineData("あああっと」ああ", 3, "ああ|あっ|と」あ|あ")]
    [InlineData("あのバトルに", 4, "あの|バトルに")] // katakana write a word that is read as a whole
    [InlineData("ふたごの野原", 5, "ふたごの|野原")] // and so do most kanji side by side
    [InlineData("いま いく ところ", 6, "いま いく |ところ")] // a space is the best place
    [InlineData("ま いくところです", 6, "ま いくとこ|ろです")] // but not one that leaves the line empty
    [InlineData("いま\u200Bいく\u200Bところ", 5, "いま\u200Bいく\u200B|ところ")] // also if it has no width
    [InlineData("キーの1から4でも選べます。", 11, "キーの1から4でも|選べます。")] // then the end of a word
    [InlineData("集団に花火をとどける。", 8, "集団に花火を|とどける。")]
    [InlineData("参加を取り消しました", 5, "参加を|取り消し|ました")] // a word may change its kind of signs
    [InlineData("ものにしましょう。", 8, "ものにしま|しょう。")] // the last line isn't left with a sign or two
    [InlineData("one two three", 3, "one |two |three")] // words stay whole, spaces may stick out
    [InlineData("ああ\nあ\n", 9, "ああ\n|あ\n|")] // an empty line follows the last line feed
    [InlineData("ーーーーー", 4, "ーーーー|ー")] // no place is good, so it breaks anywhere
    public void Lines_break_where_they_may(string text, int signsWide, string lines)
    {
        var layout = new TextLayout();
        layout.Read(text, _font, hasTags: false);
        layout.Arrange(signsWide * 20, 20);
        Assert.Equal(lines, string.Join('|', layout.Lines.Select(line => text[At(line.First)..At(line.End)])));

        int At(int sign) => sign < layout.Signs.Length ? layout.Signs[sign].Index : text.Length;
    }

    [Fact]
    public void A_file_that_is_no_font_is_let_go()
    {
        var path = Path.GetTempFileName();
        File.WriteAllText(path, "This is no font.");
        Assert.Throws<InvalidDataException>(() => new OutlineTypeface(path));
        File.Delete(path); // which Windows refuses while it is held
        if (OperatingSystem.IsLinux())
            Assert.DoesNotContain(path, File.ReadAllText("/proc/self/maps"), StringComparison.Ordinal);
    }

    [Fact]
    public void Sizes_are_known_right_after_the_text_was_set()
    {
        var label = Place(new Label { Font = _font });
        label.Text = "あいう";
        Assert.Equal(60, label.PreferredWidth, 0.01f);
        var line = label.PreferredHeight;
        label.Text = "あいう\nえ";
        Assert.Equal(line * 2, label.PreferredHeight, 0.01f);

        // It may wrap.
        label.Text = "あいうえ";
        (label.Width, label.Wraps) = (50, true);
        Assert.Equal((80, line * 2), (MathF.Round(label.PreferredWidth), label.PreferredHeight));
    }

    [Theory]
    [InlineData("a<size=40>あ</size>", 2, 40, false)]
    [InlineData("a<color=#FF0000><i>あ</i></color>", 2, 20, true)]
    [InlineData("a<b>あ", 5, 20, false)] // unknown tags are text, and so is a bare bracket
    [InlineData("1 < 2, あ", 5, 20, false)]
    public void Tags_change_parts_of_a_text(string text, int signs, float size, bool isRed)
    {
        var canvas = Place(new Canvas { Children = [new Label(text) { Font = _font }] });
        Step();
        var vertices = canvas.Mesh.Vertices.AsSpan(0, canvas.Mesh.VertexCount);
        Assert.Equal(signs, vertices.Length / 4);
        Assert.Equal(_font.Face.Find('あ').Place.Height * size, vertices[^3].Position.Y - vertices[^4].Position.Y, 0.01f);
        Assert.Equal(isRed, vertices[^1].Color == Color.Rgb(0xFF0000).ToBytes());
        Assert.Equal(isRed, vertices[^3].Position.X > vertices[^4].Position.X);
    }

    [Fact]
    public void Text_rather_shrinks_than_parts_a_word()
    {
        var canvas = Place(new Canvas
        {
            Children = [new Label("oooooooo 2") { Font = _font, Fit = (15, 60), Wraps = true, Width = 120, Height = 400 }],
        });
        Step();
        Assert.Single(Enumerable.Range(0, 8).Select(sign => canvas.Mesh.Vertices[sign * 4].Position.Y).Distinct());
    }

    [Fact]
    public void Text_shrinks_to_fit_and_goes_no_lower_than_it_may()
    {
        var label = new Label("あいうえおかきくけこ") { Font = _font, Fit = (18, 30), Width = 200, Height = 40 };
        var canvas = Place(new Canvas { Children = [label] });
        Assert.Equal(20, SizeShown(), 0.5f);
        label.Width = 50;
        Assert.Equal(18, SizeShown(), 0.5f);
        label.Fit = (4, 30);
        Assert.Equal(TextElement.SmallestSize, SizeShown(), 0.5f);
        label.Width = 1000;
        Assert.Equal(40 / _font.Face.LineHeight, SizeShown(), 0.5f); // now the height is the limit

        // Distance from sign to sign.
        float SizeShown()
        {
            Step();
            return (canvas.Mesh.Vertices[36].Position.X - canvas.Mesh.Vertices[0].Position.X) / 9;
        }
    }

    [Fact]
    public void Lines_around_words_leave_the_gap_between_them_open()
    {
        Assert.Equal(GapIn(_font), GapIn(_font with { Outline = 3 }) - 2 * 3, 0.01f);

        static float GapIn(Font font) => new Label("a b") { Font = font }.PreferredWidth - new Label("ab") { Font = font }.PreferredWidth;
    }

    [Fact]
    public void Signs_that_a_typeface_lacks_come_from_its_fallback()
    {
        Assert.False(Typefaces.Heading.Has('Ā'));
        Assert.Same(Typefaces.Body.Find('Ā'), Typefaces.Heading.Find('Ā'));
        Assert.False(Typefaces.Body.Has('两'));
        Assert.Same(Typefaces.Heading.Find('两'), Typefaces.Body.Find('两'));
    }

    [Fact]
    public void Painted_numbers_take_the_place_of_signs()
    {
        var sheet = new Texture(32, 32);
        var numbers = new BitmapTypeface(new Dictionary<char, Sprite> { ['1'] = new(sheet, new Area(8, 0, 8, 16)) }, 16);
        var label = new PlainLabel("11") { Font = new Font(numbers, 32) };
        var canvas = Place(new Canvas { Children = [label] });
        Step();
        Assert.Equal(sheet, canvas.Ranges.Single().Texture);
        var (low, high) = (canvas.Mesh.Vertices[4], canvas.Mesh.Vertices[6]);
        Assert.Equal((new(0, -16, 0), new(16, 16, 0)), (low.Position, high.Position));
        Assert.Equal((new(0.25f, 0), new(0.5f, 0.5f)), (low.Uv0, high.Uv0));
    }

    [Fact]
    public void Texts_stay_right_when_others_make_the_atlas_grow()
    {
        // One that isn't in the first row.
        var shown = 0x4E00;
        while (Typefaces.Body.Find(shown).Pixels.Y == 0)
            shown++;
        var texts = new[]
        {
            new Label(char.ConvertFromUtf32(shown)) { Font = _font },
            new Label(char.ConvertFromUtf32(shown)) { Font = _font },
        };
        var canvas = Place(new Canvas { Children = texts });
        Step();
        texts[1].IsShown = false;
        var height = GlyphAtlas.Shared.Height;
        for (var sign = shown; GlyphAtlas.Shared.Height == height; sign++)
            Typefaces.Body.Find(sign);
        Step();
        texts[1].IsShown = true;
        Step();

        Assert.All([1, 5], corner =>
            Assert.Equal(Typefaces.Body.Find(shown).Pixels.Y, (1 - canvas.Mesh.Vertices[corner].Uv0.Y) * GlyphAtlas.Shared.Height, 0.01f));
    }
}
