/*
 * Shows a card as a rendered model, with a picture, its cost, its rarity and tags for its kinds.
 * Show is the entry: it sets the plain fields, rebuilds the tags from TypesOf and NameOf, asks for
 * the picture and lastly hands the id to ShowModel. That method keeps one model studio at a time,
 * whose render target feeds the raw image. The studio is replaced when another id comes and closed
 * when the element is destroyed.
 */
namespace Qel.Client.App;

/// <summary>The card in person: its model on a glade, its page of the picture book, price, rarity and kind.</summary>
public sealed class UnitInfoPortrait : Element
{
    private const float FadeSeconds = 1;

    private readonly RawImage _3Drenderer = new() { Stretch = new Border(4, 30, 4, 4), Alpha = 0 };
    private readonly Image _image = new() { Stretch = 5, Alpha = 0 };
    private readonly Label _cost = new() { Font = Fonts.Title, Stretch = new Border(0, 0, 0, 8), Alignment = Anchor.MiddleCenter };
    private readonly Image _enableCostView;
    private readonly Image _rarityTitle = new()
    {
        Anchor = Anchor.UpperRight, X = -10, Y = -10, Width = 62, Height = 44, PreserveAspect = true,
    };
    private readonly Row _typeDisplaySets = new() { Anchor = Anchor.LowerCenter, Y = 12, Height = 36, Gap = 8 };
    private ModelStudio? _modelStudio;
    /// <summary>
    /// The id whose model was asked for last. It starts at 0, so an id of 0 would count as shown
    /// already.
    /// </summary>
    private long _shownModel;

    /// <param name="enlarge">Shows the model in a large picture.</param>
    public UnitInfoPortrait(Action enlarge)
    {
        _enableCostView = new Image(Art.IconDrop)
        {
            Anchor = Anchor.UpperLeft, X = -8, Y = 10, Width = 68, Height = 68, Children = [_cost],
        };
        Children =
        [
            new Image(Art.GladeTall) { Stretch = 0 },
            _3Drenderer,
            new Image(Art.Slip)
            {
                Anchor = Anchor.LowerLeft, X = 14, Y = 60, Width = 84, Height = 98, Children = [_image],
                Transform = { LocalEulerAngles = new(0, 0, 6) },
            },
            _typeDisplaySets, _enableCostView, _rarityTitle,
            new OvButton(Art.IconFind, ButtonLook.RoundSky, enlarge)
            {
                Anchor = Anchor.LowerRight, X = -10, Y = 56, Width = 52, Height = 52,
            },
        ];
    }

    public enum CardType
    {
        DRAW,
        UNIT,
        TOWER,
        TEAM,
        BUILD,
    }

    public void Show(MstCardRecord card)
    {
        _cost.Text = $"{card.Cost}";
        // A tower shows neither cost nor rarity. Its cost text is still set, but it is a child of
        // this view and hides with it.
        _enableCostView.IsShown = !card.IsTower();
        _rarityTitle.IsShown = !card.IsTower();
        if (SpriteManager.Exists)
            _rarityTitle.Sprite = SpriteManager.Instance.GetRarityIcon(card.Rarity);
        ShowTypes(card);
        SpriteManager.GetCardBook(card.ImageName ?? "", picture =>
        {
            // The picture may come after the element is gone, so the callback checks before it
            // touches the image.
            if (!_image.IsAlive())
                return;

            _image.Sprite = picture;
            // The fade begins at the present alpha. The first picture goes from 0 to 1 in one
            // second; for a card shown after that the alpha is already 1, so the picture changes
            // without a visible fade.
            _ = new Tween<float>(_image.Alpha, 1, FadeSeconds, alpha => _image.Alpha = alpha) { Owner = _image };
        });
        ShowModel(card.Id);
    }

    /// <summary>
    /// The studio comes from ModelStudioManager and is not among the Children, so it is closed here
    /// by hand.
    /// </summary>
    protected override void OnDestroyed() => CloseStudio();

    /// <summary>
    /// The main kind comes first, then team, then draw, and the tags keep that order: a UNIT card
    /// with bonds that also draws gives UNIT, TEAM, DRAW. INVALID adds no main kind, and a value
    /// without an arm throws.
    /// </summary>
    private static List<CardType> TypesOf(MstCardRecord card)
    {
        var types = new List<CardType>();
        if (card.CardType != MstCardTypeEnum.INVALID)
        {
            types.Add(card.CardType switch
            {
                MstCardTypeEnum.UNIT => CardType.UNIT,
                MstCardTypeEnum.BUILDING => CardType.BUILD,
                MstCardTypeEnum.TOWER => CardType.TOWER,
                _ => throw new ArgumentOutOfRangeException(nameof(card), card.CardType, "There is no such kind of card."),
            });
        }

        if (card.IsBonds())
            types.Add(CardType.TEAM);
        if (card.IsDraw())
            types.Add(CardType.DRAW);
        return types;
    }

    /// <summary>
    /// BUILD takes the last arm, and so would any kind that is added to the enum without an arm of
    /// its own.
    /// </summary>
    private static string NameOf(CardType type) => type switch
    {
        CardType.DRAW => Words.Of("ドロー"),
        CardType.UNIT => Words.Of("ユニット"),
        CardType.TOWER => Words.Of("タワー"),
        CardType.TEAM => Words.Of("チーム"),
        _ => Words.Of("建物"),
    };

    private void ShowTypes(MstCardRecord card)
    {
        // The children are copied first, because destroying one may change the collection that the
        // loop walks through.
        foreach (var old in _typeDisplaySets.SceneObject.Children.ToArray())
            old.DestroyNow();
        foreach (var type in TypesOf(card))
        {
            _typeDisplaySets.Add(new Row
            {
                Back = Art.Amount, Padding = new Border(16, 2), Align = Align.Center,
                Children = [new Label(NameOf(type)) { Font = Fonts.Tag }],
            });
        }
    }

    /// <summary>The same card at another level stays where it is.</summary>
    private void ShowModel(long id)
    {
        if (_shownModel == id)
            return;

        CloseStudio();
        _shownModel = id;
        // The raw image stays transparent until the load reports back, so the new render target
        // isn't seen before its model is there.
        _3Drenderer.Alpha = 0;
        _modelStudio = ModelStudioManager.CreateStudio(new(_3Drenderer) { Type = ModelStudioOption.DispType.UnitInfo });
        _modelStudio.LoadAsync(id, 1, () => _3Drenderer.Alpha = 1);
        _3Drenderer.Picture = _modelStudio.GetRenderTarget().RenderTexture;
    }

    private void CloseStudio() => CommonUtil.SafeDestroySceneObject(ref _modelStudio);
}
