using System.Text;

namespace Qel.Client.App;

/// <summary>A row of places, each of which shows a sign as a picture. The caller puts the number into words.</summary>
public sealed class SpriteCounter : Graphic
{
    private const string Signs = "0123456789+-,.%";

    private readonly StringBuilder _sb = new();
    private Sprite[] _spriteSheet = [];
    private string _formatText = "";

    /// <summary>The places from left to right.</summary>
    public List<SpriteCounterData> FrameList { get; } = [];

    /// <summary>The distances between them.</summary>
    public List<SpriteCounterBetweenData> BetweenList { get; } = [];

    /// <summary>The text shown last, a character for each place.</summary>
    public string MainText { get; private set; } = "";

    public override Texture Texture => _spriteSheet.Length > 0 ? _spriteSheet[0].Texture : base.Texture;

    /// <summary>Pictures of the ten digits, then of plus, minus, comma, dot and percent; all from one texture.</summary>
    public void SetSpriteSheet(Sprite[] sprites)
    {
        _spriteSheet = sprites;
        MarkAll();
    }

    /// <summary>Adds a place on the right.</summary>
    public void AddFormatFream()
    {
        if (_spriteSheet.Length == 0)
            return;

        var size = _spriteSheet[0].Size;
        FrameList.Add(new SpriteCounterData { Sprite = _spriteSheet[0], DefaultScale = size, Color = Color });
        if (FrameList.Count > 1)
            BetweenList.Add(new(size with { Y = 0 }));
        MainText += '0';
        FitFrames();
    }

    public void RemoveFormatFrame()
    {
        if (FrameList.Count == 0)
            return;

        var size = FrameList[0].DefaultScale;
        FrameList.RemoveAt(FrameList.Count - 1);
        if (BetweenList.Count > 0)
            BetweenList.RemoveAt(BetweenList.Count - 1);
        MainText = WithoutLast(MainText);
        _formatText = WithoutLast(_formatText);
        FitFrames();
        if (FrameList.Count == 0)
            Rect.SizeDelta = size with { X = 0 };
    }

    /// <summary>Shows a character in each place. One that has no picture ends it there.</summary>
    public void ChangeText(string text)
    {
        for (var i = 0; i < text.Length; i++)
        {
            var sign = Signs.IndexOf(text[i], StringComparison.Ordinal);
            if ((sign < 0 && text[i] != ' ') || sign >= _spriteSheet.Length)
                return;
            if (i >= FrameList.Count)
                continue;

            (FrameList[i].Text, FrameList[i].Sprite) = (text[i], sign < 0 ? null : _spriteSheet[sign]);
        }

        MarkMesh();
        MainText = text;
    }

    /// <summary>Zeros under the number signs of the format are left blank.</summary>
    public void ChangeText(string text, string format)
    {
        _sb.Clear();
        for (var i = 0; i < format.Length; i++)
            _sb.Append(format[i] == '#' && text[i] == '0' ? ' ' : text[i]);
        ChangeText(_sb.ToString());
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        for (var i = 0; i < FrameList.Count; i++)
        {
            var frame = FrameList[i];
            if (frame.Sprite is not { } sprite)
                continue;

            var middle = new Vector2(frame.DefaultScale.X * (i - (FrameList.Count - 1) / 2f), 0) + frame.RelativePosition;
            var size = sprite.Size * frame.Scale;
            mesh.AddQuad(Area.Between(middle - size / 2, middle + size / 2), sprite.Uv, frame.Color.ToBytes());
        }
    }

    private static string WithoutLast(string text) => text.Length > 0 ? text[..^1] : text;

    private void FitFrames()
    {
        if (FrameList.Count > 0)
            Rect.SizeDelta = FrameList[0].DefaultScale * new Vector2(FrameList.Count, 1);
        MarkAll();
    }
}

/// <summary>From one place of a <see cref="SpriteCounter"/> to the next.</summary>
public sealed record SpriteCounterBetweenData(Vector2 Size);

/// <summary>A place of a <see cref="SpriteCounter"/>.</summary>
public sealed class SpriteCounterData
{
    public char Text { get; set; } = '0';

    public float Scale { get; set; } = 1;

    /// <summary>Null is blank.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>The counter's colour when the place was made.</summary>
    public Color Color { get; init; }

    public Vector2 RelativePosition { get; set; }

    /// <summary>Size of the place.</summary>
    public Vector2 DefaultScale { get; init; }
}
