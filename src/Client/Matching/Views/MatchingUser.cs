/*
 * Shows one side's figure and name plate, either for a known player or as a search. ShowSearch
 * blanks the plate and starts a routine that changes the shadow every half second; Show stops that
 * routine, fills the plate through DataView and loads the player's own figure. Both ways end in
 * ShowFigure, which keeps a single pending load in _loader, so the latest request decides what
 * appears.
 */
namespace Qel.Client.App;

/// <summary>One side of the matching screen: the player's figure on his half, with his name plate below.</summary>
public sealed class MatchingUser : QelElement
{
    private const float PlateWidth = 430;
    private const float FigureSize = 1.5f;
    private const float SecondsOfShadow = 0.5f;

    private readonly Image _figure = new() { Stretch = new Border(0, 70, 0, 84), PreserveAspect = true, Enabled = false };
    private readonly PlainLabel _name = new()
    {
        Anchor = Anchor.UpperLeft, X = 92, Y = -8, Width = 216, Height = 38,
        Font = Fonts.Label, Fit = (15, 27), Alignment = Anchor.MiddleLeft,
    };

    private readonly Label _level = new()
    {
        Stretch = new Border(6, 10, 6, 4), Font = Fonts.Tag, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };
    private readonly TeamTag _team = new(Fonts.Tag, 30) { Anchor = Anchor.LowerLeft, X = 128, Y = 12, Width = 194 };

    private readonly Image _face = new() { Anchor = Anchor.MiddleLeft, X = 17, Width = 58, Height = 58 };
    private readonly Image _emblem = new()
    {
        Anchor = Anchor.MiddleRight, X = -16, Width = 70, Height = 70, PreserveAspect = true, Enabled = false,
    };
    private readonly Panel _title = new() { Anchor = Anchor.LowerCenter, X = 64, Y = -26, Width = 200, Height = 43 };
    private readonly bool _isOpponent;
    private LoadState<object>? _loader;
    /// <summary>
    /// Kept so that Show can end the search, which doesn't stop by itself while there are figures
    /// to show.
    /// </summary>
    private RoutineHandle? _search;

    /// <param name="cloth">In the colour of the side.</param>
    /// <param name="isOpponent">He looks to the left, and wears red.</param>
    public MatchingUser(Sprite cloth, bool isOpponent)
    {
        (_isOpponent, Width, Height) = (isOpponent, PlateWidth, 440);
        // The pictures have room for arms and hats.
        _figure.Rect.Pivot = new Vector2(0.5f, 0);
        // A negative width mirrors the figure: the opponent gets (-1.5, 1.5, 1), the player (1.5,
        // 1.5, 1). With the pivot at the bottom centre it grows upwards and evenly to both sides,
        // so its feet stay in place.
        _figure.Transform.LocalScale = new Vector3(isOpponent ? -FigureSize : FigureSize, FigureSize, 1);
        DataView = new UserDataViewController
        {
            Name = _name, Rank = _level, Icon = _face, LeagueRank = _emblem, Team = _team.Label,
            TeamIcon = _team.Emblem, TeamRoot = _team, AchieveRoot = _title, IsOpponent = isOpponent,
        };
        Animator = SceneObject.Add(new Animator());
        Children =
        [
            _figure,
            new Image(cloth)
            {
                Name = "Plate", Anchor = Anchor.LowerCenter, Width = PlateWidth, Height = 92,
                Children =
                [
                    _face, _name, _team, _emblem, _title,
                    new Image(Art.LevelStar) { Anchor = Anchor.LowerLeft, X = 84, Y = 6, Width = 42, Height = 42, Children = [_level] },
                ],
            },
        ];
    }

    public UserDataViewController DataView { get; }

    public Animator Animator { get; }

    public void Show(UserData user)
    {
        // Has to come before the figure is set, or the search's next turn would put a shadow in
        // the player's place.
        StopRoutine(_search);
        DataView.SetUserData(user, checkIsChange: false);
        // Missing display data counts as icon 0, and an icon without an image becomes an empty
        // name, for which ShowFigure loads nothing.
        ShowFigure(UserIconManager.ImageOf(user.DisplayData?.IconId ?? 0, _isOpponent) ?? "", Color.White);
    }

    /// <summary>Nobody is known yet: shadows of all who might come take turns.</summary>
    public void ShowSearch()
    {
        _name.Text = "???";
        _level.Text = "?";
        _team.IsShown = false;
        _title.IsShown = false;
        _emblem.Enabled = false;
        _face.IsShown = false;
        _figure.Enabled = false;
        _search = StartRoutine(Searching());
    }

    private IEnumerator Searching()
    {
        // Icons that share an image give one shadow, so no figure gets more turns than another.
        var figures = MasterdataManager.All<MstProfileiconRecord>().Select(icon => icon.Image ?? "").Distinct().ToArray();
        // With three figures the index runs 0, 1, 2, 0 and so on. The length check also guards the
        // remainder: without figures the routine ends before it would divide by zero.
        for (var i = 0; figures.Length > 0; i = (i + 1) % figures.Length)
        {
            ShowFigure(figures[i], Inks.Ink with { A = 0.8f });
            yield return Wait.Seconds(SecondsOfShadow);
        }
    }

    /// <summary>The picture that a player has chosen is the face of one of the figures. A shadow stays one until it is there.</summary>
    private void ShowFigure(string name, Color color)
    {
        // A picture still on its way is dropped first; arriving late, it would cover the newer
        // one.
        _loader?.Cancel();
        // An empty name only cancels the load and leaves the figure as it stands. Otherwise the
        // colour is set together with the picture, so the old picture doesn't take on the new
        // one's colour while loading.
        _loader = name.Length == 0 ? null : SpriteManager.GetSprite("2D/Character/Whole/Cha_Whole01_" + name, picture =>
        {
            _figure.Color = color;
            _figure.Reveal(picture);
        });
    }
}
