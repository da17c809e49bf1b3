namespace Qel.Client.App;

/// <summary>A page of the picture book, below which somebody walks home while the game loads.</summary>
public sealed partial class Tips
{
    private const string Title = "しってた？";
    private const float Way = 900;

    /// <summary>The whole way takes a third of a second at least.</summary>
    private const float Speed = 3;

    /// <summary>One of them stands beside a tip that has no picture.</summary>
    private static readonly string[] _teachers = ["StargazerCat", "MushroomKnight", "FrogPrince", "MoonRabbit", "BabyDragon"];

    private readonly Image _charaImage = new() { Width = 300, Height = 300, PreserveAspect = true, IsShown = false };
    private readonly Label _nameText = new() { Font = Fonts.Head };
    private readonly UnitInfoDialogFeatureInfo _feature = new();
    private readonly Label _simpleMessage = new() { Font = Fonts.Lead with { Size = 33 }, Wraps = true };
    private readonly Column _words;
    private readonly Board _page;
    private readonly QelUIGauge _gauge = new(Art.GaugeGold) { Width = Way, Height = 34, Y = -257 };
    private readonly Image _walker = new()
    {
        Width = 96, Height = 96, PreserveAspect = true,
        With = [new ClipPlayer { Clips = [Motions.Hop(10, 0.4f) with { Wrap = WrapMode.Loop }] }],
    };
    private readonly Label _loadingText = new() { Font = Fonts.Label };

    /// <summary>Lies over the curtain's cord.</summary>
    private readonly Row _loadingTag;

    private LoadState<object>? _picture;

    public Tips()
    {
        _words = new Column
        {
            Grow = 1, Gap = 8, Align = Align.Stretch,
            Children = [_nameText, _feature, _simpleMessage],
        };
        _page = new Board(Title)
        {
            Width = 980, Height = 476, Y = 86,
            Page = new Row
            {
                Gap = 32, Align = Align.Center, Pack = Align.Center,
                Children = [new Image(Art.Glade) { Width = 300, Height = 290, Children = [_charaImage] }, _words],
            },
        };
        _loadingTag = new Row
        {
            Y = -312, Width = 136, Height = 42, Back = Art.NightTag, Align = Align.Center, Pack = Align.Center,
            Children = [_loadingText],
        };
        Stretch = 0;
        Children =
        [
            _page,
            _gauge,
            new Image(Art.IconTower) { X = Way / 2 + 10, Y = -235, Width = 84, Height = 84 },
            new Panel { Y = -206, Children = [_walker] },
            _loadingTag,
        ];
    }

    protected override void OnUpdate()
    {
        _gauge.Value = MathF.Min(_gauge.Value + Speed * Time.UnscaledDelta, Rate);
        var place = _walker.Rect.Parent!; // the panel around it, as its hops move the walker itself
        place.LocalPosition = place.LocalPosition with { X = (_gauge.Value - 0.5f) * Way };
    }

    private void HideViews()
    {
        _gauge.Value = 0;
        SetGauge(0);
        _walker.Sprite = Assets.Find<Sprite>("2D/Character/Whole/Cha_Whole01_CookieSoldier");
        _page.IsShown = false;
    }

    /// <summary>For players before the tutorial, to whom tips would say nothing yet.</summary>
    private void ShowTutorial() => ShowSimple(Words.Of("げきじょうの じゅんび中です。もう少し 待ってね！"), BeforeTutorialEnd);

    private void ShowSimple(string text, string? picture)
    {
        Show("");
        text = text.Replace("。", "。\n", StringComparison.Ordinal).TrimEnd();
        _simpleMessage.Text = text;
        // A picture without words stands in the middle, and nothing asks about it.
        _words.IsShown = text.Length > 0;
        if (!_words.IsShown)
            _page.Title = "";
        _simpleMessage.IsShown = true;
        _feature.IsShown = false;
        _picture = picture.IsNullOrEmpty()
            ? SpriteManager.GetCardWhole(_teachers[_dice.Next(_teachers.Length)], MstCardTypeEnum.UNIT, SetPicture)
            : SpriteManager.GetTipsBg(picture, SetPicture);
    }

    private void ShowChara(MstCardRecord card)
    {
        Show(card.Name ?? "");
        (_words.IsShown, _simpleMessage.IsShown, _feature.IsShown) = (true, false, true);
        _feature.Init(card.Id, anyway: true);
        _picture = SpriteManager.GetCardWhole(card.ImageName ?? "", card.CardType, SetPicture);
    }

    private void Show(string name)
    {
        _page.IsShown = true;
        (_page.Title, _nameText.Text) = (Words.Of(Title), name);
        _nameText.IsShown = name.Length > 0;
    }

    /// <summary>Pictures of cards are large, and the next tip shows another one, so none is kept.</summary>
    private void ReleasePicture()
    {
        if (_picture is null)
            return;

        SetPicture(null);
        _picture.Unload();
        Assets.Forget(_picture.Address.Path);
        _picture = null;
    }

    private void SetPicture(Sprite? picture)
    {
        // It may still have to come from the server.
        if (_charaImage.IsAlive())
            (_charaImage.Sprite, _charaImage.IsShown) = (picture, picture is not null);
    }
}
