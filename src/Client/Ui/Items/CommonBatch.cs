using System.Globalization;

/// <summary>News hang on things like a berry: with their number, or with a mark.</summary>
public sealed class CommonBatch : QelElement
{
    private readonly Label _label = new()
    {
        Stretch = new Border(2, 2, 2, 0), Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };

    private readonly Image _image = new(Art.Badge);
    private int _num;

    public CommonBatch()
    {
        (Width, Height) = (38, 34);
        (Anchor, X, Y) = (Anchor.UpperRight, 10, 10);
        IsOutsideLayout = true;
        With = [_image];
        Children = [_label];
        Clear();
    }

    public enum Type
    {
        Normal,
        Special,
    }

    public enum Notation
    {
        Number,
        Exclamation,
    }

    /// <summary>For places that only tell of what is new: red.</summary>
    public static IReadOnlyList<Sprite> News { get; } = [Art.Badge, Art.Badge];

    /// <summary>For places that only tell of what is to be taken: gold.</summary>
    public static IReadOnlyList<Sprite> Gifts { get; } = [Art.BadgeGold, Art.BadgeGold];

    /// <summary>The mark of each type.</summary>
    public IReadOnlyList<Sprite> Sprites { get; init; } = [Art.Badge, Art.BadgeGold];

    /// <summary>Numbers of three digits would be too small to read here.</summary>
    public bool IsShort { get; init; }

    /// <summary>Nothing is shown before the player knows all that the badges call to. Answers whether it shows.</summary>
    public bool SetCount(Type type, Notation notation, int num) =>
        SetCount(type, notation, num, TutorialManager.IsFinishedAllGym());

    public bool ForceSetCount(Type type, Notation notation, int num) => SetCount(type, notation, num, isFinishedAllGym: true);

    public bool SetCount(Type type, Notation notation, int num, bool isFinishedAllGym)
    {
        _num = num;
        if (!isFinishedAllGym || num <= 0)
        {
            Clear();
            return false;
        }

        _label.Text = notation == Notation.Exclamation ? "!"
            : IsShort ? UIUtil.GetBadgeNum(num)
            : num.ToString(CultureInfo.InvariantCulture);
        _image.Sprite = Sprites[(int)type];
        Show(true);
        return true;
    }

    public int GetCount() => _num;

    public void Clear() => Show(false);

    private void Show(bool isShown)
    {
        _image.Enabled = isShown;
        _label.IsShown = isShown;
    }
}
