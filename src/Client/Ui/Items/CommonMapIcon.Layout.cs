public sealed partial class CommonMapIcon
{
    private const int MostGimmicks = 3;

    /// <summary>Each map has a colour of its own, which a white line sets off from the picture.</summary>
    private static readonly Font _titleFont = Fonts.Tag with { Outline = 3, OutlineColor = Color.White, ShadowColor = Color.White };

    private readonly Image _mapImage = new() { Stretch = 6 };
    private readonly Image _selectRoot = new(Art.SlipChosen) { Stretch = -4, IsFrameOnly = true };
    private readonly Label _mapText = new()
    {
        Anchor = Anchor.LowerCenter, Y = 8, Width = 132, Height = 50,
        Font = _titleFont, Fit = (19, 21), Wraps = true, Alignment = Anchor.LowerCenter,
    };
    private readonly Row _gimmickRoot = new() { Anchor = Anchor.UpperRight, X = -10, Y = -10, Gap = 4 };
    private readonly Image[] _gimmickIcon = new Image[MostGimmicks];
    private readonly OvButton _btnSelect;

    public CommonMapIcon()
    {
        (Width, Height) = (150, 190);
        _btnSelect = new OvButton(OnSelectMap) { Se = OvButton.SeType.Tap };
        for (var i = 0; i < MostGimmicks; i++)
            _gimmickIcon[i] = new Image { Width = 34, Height = 34 };
        foreach (var icon in _gimmickIcon)
            _gimmickRoot.Add(icon);
        With = [new Image(Art.Slip) { IsTarget = true }, _btnSelect];
        Children = [_mapImage, _selectRoot, _gimmickRoot, _mapText];
    }

    /// <summary>Nobody could read it on one that is made smaller.</summary>
    public bool ShowsName { init => _mapText.IsShown = value; }

    /// <summary>Pictures of what grows on stages, by name.</summary>
    public Func<string, Sprite?> GimmickIcons { get; init; } = name => Assets.Find<SpriteSheet>("2D/Interface/StageFeatures")?.Find(name);

    /// <summary>One without a picture keeps its place.</summary>
    private void SetGimmicks(IEnumerable<string?> names)
    {
        Array.ForEach(_gimmickIcon, icon => icon.IsShown = false);
        var count = 0;
        foreach (var name in names.Take(MostGimmicks))
        {
            var icon = _gimmickIcon[count++];
            if (string.IsNullOrEmpty(name))
                continue;

            icon.Sprite = GimmickIcons(name);
            icon.IsShown = true;
        }

        _gimmickRoot.IsShown = count > 0;
    }
}
