namespace Qel.Client.App;

/// <summary>A page of a comic with a frame for each card. Who has come out of the box is drawn into his frame.</summary>
public sealed class CardPackBgCommic : QelElement
{
    /// <summary>How far the lines between frames lean to each side.</summary>
    private const float Lean = 26;

    /// <summary>Outer edges of the page lie off the screen.</summary>
    private const float Beyond = 60;

    private const float Stagger = 0.07f;

    private readonly Panel[] _mains;
    private readonly Image[] _images;
    private readonly Image[] _colors;

    /// <summary>The whole page, and what rains on it.</summary>
    private readonly Element[] _subs;

    public CardPackBgCommic(int count)
    {
        (Stretch, IsShown) = (0, false);
        _images = [.. Enumerable.Range(0, count)
            .Select(_ => new Image
            {
                Name = "Figure", Anchor = Anchor.MiddleCenter, Y = 76,
                Width = 370, Height = 370, PreserveAspect = true, Enabled = false,
            })];
        _colors = [.. Enumerable.Range(0, count)
            .Select(_ => new Image(Art.PrintedPaper) { Name = "Color", Stretch = new Border(-Beyond, 0), Kind = ImageKind.Tiled })];
        _mains = [.. Enumerable.Range(0, count).Select(place => MakeFrame(place, count))];
        var page = Add(new Panel { Stretch = 0, Children = _mains });
        _subs = [page, Add(new Confetti { IsShown = false })];
        Arrival = new()
        {
            Tracks = [.. _mains.Select((frame, place) => Tracks.Move(
                $"Frame{place}", frame, 0,
                Motions.Together(Motions.SlideIn(y: place % 2 == 0 ? 1000 : -1000, seconds: 0.32f), _blank).Delay(Stagger * place)))],
        };
    }

    /// <summary>Drawn with a stroke, and the figure jumps in.</summary>
    internal static Clip Draw { get; } = new(
        (pose, t) =>
        {
            pose["Color"].Scale(1, Ease.Out(Ease.Within(t, 0, 0.3f)));
            pose["Figure"].Move(y: -260 * (1 - Ease.Out(t)));
            pose["Figure"].Scale(MathF.Max(0, Ease.Spring(t)));
        },
        0.34f);

    /// <summary>The frames fly onto the screen.</summary>
    internal Timeline Arrival { get; }

    private static readonly Clip _blank = Motions.Together(Motions.Hidden.On("Color"), Motions.Hidden.On("Figure"));

    public void SetCard(long cardId, int count)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is { } card)
            SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, picture => SetSprite(picture, count));
    }

    public void SetSprite(Sprite sprite, int count)
    {
        if (_images[count].IsAlive())
            _images[count].Reveal(sprite);
    }

    /// <summary>Tells how rare the card is.</summary>
    public void SetRarity(int rarity, int count) => _colors[count].Color = ColorManager.Instance.GetColor("Rarity", rarity);

    public void Bind(TimelinePlayer player, int count) => player.BindObject("BGComic01", _mains[count]);

    /// <summary>The last card moves more than its own frame.</summary>
    public void BindLast(TimelinePlayer player)
    {
        for (var i = 0; i < _subs.Length; i++)
            player.BindObject($"BGComic0{i + 2}", _subs[i]);
    }

    private Panel MakeFrame(int place, int count)
    {
        var (isFirst, isLast) = (place == 0, place == count - 1);
        _images[place].X = isFirst == isLast ? 0 : isFirst ? Beyond / 2 : -Beyond / 2;
        var window = new Image(Inks.PaperLow)
        {
            Stretch = 0, With = [new Mask(), Slant(isFirst ? 0 : Lean, isLast ? 0 : Lean)],
            Children = [_colors[place], _images[place]],
        };
        var frame = new Panel { Name = $"Frame{place}", Children = [window, .. isFirst ? [] : Edge(0), .. isLast ? [] : Edge(1)] };
        (frame.Rect.AnchorMin, frame.Rect.AnchorMax) = (new((float)place / count, 0), new((place + 1f) / count, 1));
        (frame.Rect.OffsetMin, frame.Rect.OffsetMax) = (new(isFirst ? -Beyond : 0, 0), new(isLast ? Beyond : 0, 0));
        return frame;
    }

    /// <summary>An ink line, and the white of the page beside it.</summary>
    /// <param name="side">0 for the left one, 1 for the right one.</param>
    private static Image[] Edge(float side) => [.. new[] { (Inks.Ink, 9), (Inks.Paper, 5) }.Select(line =>
    {
        var (color, width) = line;
        var edge = new Image(color) { With = [Slant(Lean, Lean)] };
        (edge.Rect.AnchorMin, edge.Rect.AnchorMax) = (new(side, 0), new(side, 1));
        edge.Rect.Pivot = new(side, 0.5f);
        edge.Rect.SizeDelta = new(width, 0);
        return edge;
    })];

    private static UIVertexMove Slant(float left, float right) => new()
    {
        VertexTopLeftPos = new(left, 0, 0), VertexBottomLeftPos = new(-left, 0, 0),
        VertexTopRightPos = new(right, 0, 0), VertexBottomRightPos = new(-right, 0, 0),
    };
}
