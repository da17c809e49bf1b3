namespace Qel.Client.App;

public sealed partial class CardUI
{
    public const float CardWidth = 112;
    public const float CardHeight = 132;

    // Parts that motions find by their names.
    internal const string Progress = "Progress";
    internal const string Count = "Count";

    /// <summary>Room that a cell has below its card.</summary>
    private const float GaugeRoom = 32;

    /// <summary>More copies than that aren't counted to the last one.</summary>
    private const int MostShown = 999;

    /// <summary>An arrow stands at the left end of the gauge.</summary>
    private const float ArrowRoom = 8;

    /// <summary>A cell with all that stands below its card.</summary>
    public const float CellHeight = CardHeight + GaugeRoom;

    /// <summary>The card alone with its number: how a reward shows.</summary>
    /// <param name="name">Stands elsewhere in the layout.</param>
    public static CardUI MakeReward(Label? name = null)
    {
        var (icon, frame) = Pictures();
        var count = Copies(Anchor.LowerRight, -2, -4);
        var (coin, coinText) = CoinBadge();
        return new()
        {
            Width = CardWidth, Height = CardHeight, Icon = icon, Frame = frame,
            CountText = count, NameText = name, Coin = coin, CoinText = coinText,
            Children = [icon, frame, count, (Element)coin.SceneObject.Get<Panel>()!], // made just now
        };
    }

    /// <summary>The card with price, level and its way to the next one: how collections show it.</summary>
    /// <param name="hasProgress">Off leaves out the way to the next level, which stands below the card.</param>
    /// <param name="isWon">Also has the copies that have just come, and the gold for those that can't be kept.</param>
    public static CardUI MakeCell(bool hasProgress = true, bool isWon = false)
    {
        var (icon, frame) = Pictures();
        var (cost, number) = CostBadge();
        var level = new Label { Font = NumberFont };
        var levelBase = new Row
        {
            Anchor = Anchor.LowerRight, X = -10, Y = 20, Height = 28, Align = Align.End,
            Children = [new Label("Lv") { Font = NumberFont }, level],
        };
        var (have, need) = (new Label { Font = NumberFont }, new Label { Font = NumberFont });
        var gauge = new QelUIGauge(Art.GaugeWhite) { Stretch = 0 };
        var count = isWon ? Copies(Anchor.UpperRight, 14, 10) : null;
        var (coin, coinText) = isWon ? CoinBadge() : default;
        var progress = new Panel
        {
            Name = Progress, Anchor = Anchor.LowerCenter, Width = 106, Height = 24, IsShown = hasProgress,
            Children =
            [
                gauge,
                new Row { Stretch = new Border(ArrowRoom, 0, 0, 0), Pack = Align.Center, Align = Align.Center, Children = [have, need] },
            ],
        };
        return new()
        {
            Width = CardWidth, Height = hasProgress ? CellHeight : CardHeight,
            Icon = icon, Frame = frame, Level = level, LevelBase = levelBase,
            NextExp = have, MaxExp = need, ExpGauge = gauge, ProgressBase = progress,
            Cost = number, CostBaseImage = cost, CountText = count, Coin = coin, CoinText = coinText,
            Children =
            [
                new Panel
                {
                    Anchor = Anchor.UpperCenter, Width = CardWidth, Height = CardHeight,
                    Children = [icon, frame, cost, levelBase],
                },
                progress,
                .. isWon ? (Element[])[count!, (Element)coin!.SceneObject.Get<Panel>()!] : [], // made just now
            ],
        };
    }

    /// <summary>The card with its price: how a hand shows it.</summary>
    /// <param name="cover">Lies over the picture and below the price.</param>
    public static CardUI MakeHand(Element cover)
    {
        var (icon, frame) = Pictures();
        var (cost, number) = CostBadge();
        return new()
        {
            Width = CardWidth, Height = CardHeight, Icon = icon, Frame = frame, Cost = number, CostBaseImage = cost,
            Children = [icon, frame, cover, cost],
        };
    }

    /// <summary>It can also be read where a whole collection of small cards shows.</summary>
    internal static Font NumberFont => Fonts.Tag with { Size = 23 };

    private static IReadOnlyList<Sprite> Prices =>
        field ??= [.. Enumerable.Range(0, 11).Select(price => Assets.GetSprite("2D/Battle/Battle01", $"Battle_Num01_01_{price:00}"))];

    private static (Image Icon, Image Frame) Pictures() => (
        new() { Y = 5, Width = 96, Height = 112, Enabled = false },
        new(Art.CardFrameN) { Width = CardWidth, Height = CardHeight });

    private static Label Copies(Anchor corner, float x, float y) =>
        new()
        {
            Name = Count, Font = Fonts.Title with { Size = 34 }, Anchor = corner, X = x, Y = y,
            Width = 104, Height = 40, Alignment = Anchor.MiddleRight,
        };

    private static (Image Badge, NumImageCounter Number) CostBadge()
    {
        var number = new NumImageCounter { Numbers = Prices };
        var digit = new Image { Y = -3, Width = 34, Height = 30, With = [number] };
        return (new(Art.IconDropWhite) { Anchor = Anchor.UpperLeft, X = -12, Y = 12, Width = 48, Height = 48, Children = [digit] }, number);
    }

    private static (Animator Coin, Label Text) CoinBadge()
    {
        var text = new Label { Font = Fonts.Tag };
        var animator = new Animator { States = PartStates.Usual };
        var badge = new Panel
        {
            Anchor = Anchor.UpperCenter, Y = 14, Width = 110, Height = 36, With = [animator],
            Children =
            [
                new Image(Art.Amount) { Stretch = 0 },
                new Row
                {
                    Stretch = 0, Gap = 4, Pack = Align.Center, Align = Align.Center,
                    Children = [new Image(Art.IconCoin) { Width = 30, Height = 30 }, text],
                },
            ],
        };
        badge.IsShown = false;
        return (animator, text);
    }
}
