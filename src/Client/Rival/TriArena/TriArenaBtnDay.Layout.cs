/*
 * Puts together the fixed parts of a day's row: five backgrounds, the day label, three stars, the
 * tag of the current challenge and the button for another try. The constructor ties that button to
 * OnTapChallengeAgain and gives the animator its three states. What shows is decided later, when
 * Init and SetDayState toggle these parts and play those states.
 */
namespace Qel.Client.App;

public sealed partial class TriArenaBtnDay
{
    internal const float Wide = 334;
    /// <summary>
    /// TriArenaDailyInfo stacks its rows by this height plus its gap of 4, so the second row rests
    /// at -82 and the third at -164.
    /// </summary>
    internal const float Tall = 78;

    private static readonly Color _again = Color.Rgb(0xFFED59);

    private readonly Label _txtDay = new()
    {
        Anchor = Anchor.MiddleLeft, X = 18, Y = 2, Width = 84, Height = 40,
        Font = Fonts.Label, Fit = (15, 26), Alignment = Anchor.MiddleLeft,
    };
    /// <summary>
    /// The index of a star is its battle's place in the streak, from 0, and the length of the array
    /// bounds the loops over it.
    /// </summary>
    private readonly TriArenaScoreItem[] _scoreItems = [Make(), Make(), Make()];
    private readonly OvButton _btnChallengeAgain;
    private readonly Label _txtCurChallenge = new()
    {
        Stretch = new Border(2, 4, 2, 6), Font = Fonts.Tag with { Size = 16 },
        Wraps = true, Alignment = Anchor.MiddleCenter,
    };
    private readonly Panel _nullRetryIcon;
    private readonly Animator _animChallengeState = new();

    /// <summary>One for each display; only one of them shows.</summary>
    private readonly Element[] _itemTypeRoot =
    [
        new Panel { Stretch = 0, Children = [new Image(Art.Shine) { Stretch = -3 }, new Image(Art.ClothRed) { Stretch = 0 }] },
        new Image(Art.ClothRed) { Stretch = 0 },
        new Image(Art.Cloth) { Stretch = 0 },
        new Panel { Stretch = 0, Children = [new Image(Art.Shine) { Stretch = -3 }, new Image(Art.Cloth) { Stretch = 0 }] },
        new Image(Art.Cloth) { Stretch = 0, Color = Color.Rgb(0xB4B4C8) },
    ];

    public TriArenaBtnDay()
    {
        (Width, Height) = (Wide, Tall);
        _btnChallengeAgain = new OvButton(Art.IconAgain, ButtonLook.RoundGold, OnTapChallengeAgain)
        {
            Anchor = Anchor.MiddleRight, X = -14, Width = 60, Height = 60, Se = OvButton.SeType.None,
        };
        _nullRetryIcon = new Panel
        {
            Anchor = Anchor.MiddleRight, X = -6, Width = 108, Height = 58,
            Children = [new Image(Art.NightTag) { Stretch = 0 }, _txtCurChallenge],
        };
        var content = new Panel
        {
            Stretch = 0, With = [_animChallengeState],
            Children =
            [
                .. _itemTypeRoot, _txtDay,
                new Row { Anchor = Anchor.MiddleLeft, X = 108, Y = 2, Gap = 0, Align = Align.Center, Children = _scoreItems },
                _nullRetryIcon, _btnChallengeAgain,
            ],
        };
        Children = [content];
        // Set here rather than at the field, since the tag that AnimRetryIn moves exists only by
        // now. Both entrances share this one animator, so playing one replaces the other.
        _animChallengeState.States = new()
        {
            Start = AnimRetryOut, [AnimRetryOut] = Motions.Still,
            [AnimRetryIn] = Motions.Grow(0.3f).On(_nullRetryIcon),
            [AnimTodayIn] = Motions.Pop(0.3f),
        };
    }

    private static TriArenaScoreItem Make() => new(TriArenaScoreItem.ScoreItemType.Score_S);
}
