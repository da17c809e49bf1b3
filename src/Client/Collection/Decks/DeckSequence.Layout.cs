/*
 * Lays out the deck page around one DeckEditManager, which the deck viewer, the list of own cards
 * and the button groups share. The constructor makes the number labels first, then the manager
 * with its viewer, then the buttons that need the manager, and last the Body that holds them.
 * After that the page's routines drive it: Come calls ShowCount once the cards are loaded, and
 * SetDark sets a target that OnLateUpdate fades the shade towards.
 */
namespace Qel.Client.App;

public sealed partial class DeckSequence
{
    private const float Safe = 20;
    /// <summary>
    /// Used for the viewer's height and for the upper border of the own cards, so a change moves
    /// both. The viewer ends at header + 206 and the cards start at header + 208, which leaves a
    /// gap of 2.
    /// </summary>
    private const float DeckHeight = 208;

    private readonly Image _dark = new(Inks.Ink) { Stretch = 0, Alpha = 0 };
    private readonly DeckButtonManager _ownButtons;
    private readonly RecommendDeckButtonController _recommendButton;
    private readonly DeckListButtonManager _listButtons;
    private readonly Label _count = new() { Font = Fonts.Caption };
    private float _darkness;

    public DeckSequence()
    {
        // The same label objects go to the viewer, which writes them, and into the rows, which
        // show them.
        var (average, draws, bonds) = (MakeNumber(), MakeNumber(), MakeNumber());
        // The viewer gets the whole pair as BondUnitRoot, so icon and number vanish together where
        // the league's bond limit is 0.
        var bondShare = MakePair(Art.IconHeart, bonds);
        var viewer = new DeckViewer { AvgCostText = average, DrawUnitText = draws, BondUnitText = bonds, BondUnitRoot = bondShare };
        PlayerDeckEditManager = new()
        {
            DeckListViewer = new(viewer)
            {
                Rect =
                {
                    AnchorMin = Vector2.UnitY, AnchorMax = Vector2.One,
                    Pivot = new(0.5f, 1), SizeDelta = new(-2 * Safe, DeckHeight),
                    AnchoredPosition = new(0, 2 - HeaderManager.Height),
                },
            },
            UnitViewController = new() { Stretch = new Border(18, 14, 18, 58) },
        };
        // These need the manager and must exist before Body is built, because MakeOwnCards reads
        // _listButtons and the manager's UnitViewController.
        _ownButtons = new(PlayerDeckEditManager);
        _recommendButton = new(PlayerDeckEditManager);
        _listButtons = new(PlayerDeckEditManager) { Anchor = Anchor.UpperRight, X = -24, Y = -12, Height = 46 };
        var rules = new Row
        {
            Gap = 16, Align = Align.Center,
            Children = [MakePair(Art.IconDrop, average), MakePair(Art.IconPencil, draws), bondShare],
        };
        var mastery = new MasteryDailyNumUI { IsShown = false };
        // The rules and the mastery number share one place in the row, so exactly one of them is
        // shown after a switch.
        PlayerDeckEditManager.OnToggleMasteryMode += isMastery =>
        {
            (rules.IsShown, mastery.IsShown) = (!isMastery, isMastery);
            mastery.Init();
        };
        var numbers = new Row
        {
            Anchor = Anchor.UpperRight, X = -Safe - 8, Y = -HeaderManager.Height + 6, Height = 42, Gap = 16, Align = Align.Center,
            Children = [rules, mastery, _ownButtons],
        };
        // Later children lie over earlier ones: the shade comes after the own cards and before the
        // deck, so it darkens the list and leaves the deck bright.
        Body = new Panel
        {
            Stretch = 0,
            Children =
            [
                new Image(Art.PageGround) { Stretch = 0, IsTarget = true },
                MakeOwnCards(),
                _dark, PlayerDeckEditManager.DeckListViewer, numbers, _recommendButton,
            ],
        };
        SceneObject.Add(PlayerDeckEditManager);
        // The picture behind a card's cost lies on a large sheet, which would hold up the first card.
        Device.Prepare(BattleArt.CostBase.Texture);
    }

    protected override Element Body { get; }

    /// <summary>
    /// Each frame covers a quarter of what is left, so towards 0.45 the alpha goes 0, 0.11, 0.20,
    /// 0.26. The step ignores frame time, so the fade's pace follows the frame rate.
    /// </summary>
    protected override void OnLateUpdate() => _dark.Alpha = float.Lerp(_dark.Alpha, _darkness, 0.25f);

    private static Label MakeNumber() => new() { Font = Fonts.Label };

    private static Row MakePair(Sprite icon, Label number) =>
        new() { Gap = 2, Align = Align.Center, Children = [new Image(icon) { Width = 38, Height = 38 }, number] };

    private Panel MakeOwnCards() => new()
    {
        Stretch = new Border(Safe, FooterManager.Height, Safe, HeaderManager.Height + DeckHeight),
        Children =
        [
            new Image(Art.Window) { Stretch = 0, IsTarget = true },
            new Row
            {
                Anchor = Anchor.UpperLeft, X = 32, Y = -15, Height = 40, Gap = 16, Align = Align.Center,
                Children = [new Words("もっている カード") { Font = Fonts.Head }, _count],
            },
            _listButtons,
            PlayerDeckEditManager.UnitViewController,
        ],
    };

    /// <summary>How many of the cards that there are the player owns.</summary>
    private void ShowCount()
    {
        // Cards at level 0 are in the list but not owned: levels 2, 0 and 1 give "2 / 3".
        var cards = PlayerDeckEditManager.UnitList;
        _count.Text = $"{cards.Count(card => card.Level > 0)} / {cards.Count}";
    }

    /// <summary>Whoever holds a card of his own looks for its place in the deck.</summary>
    private void SetDark(bool isDark) => _darkness = isDark ? 0.45f : 0;
}
