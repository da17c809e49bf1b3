/*
 * Shows the computer's side of a raid by wrapping an ordinary MatchingUser and laying a panel with
 * a balloon, an emblem and the battle rule around it. Show turns the raid's master data into a
 * UserData for the inner user, then hands the raid's id to DataView for the rest. ShowSearch hides
 * the panel and lets the inner user run its search display.
 */
namespace Qel.Client.App;

/// <summary>The computer's side in a raid. What he says and what the battle is about stands around his figure.</summary>
public sealed class MatchingRaid : QelElement
{
    private readonly MatchingUser _user = new(Art.ClothRed, isOpponent: true);
    private readonly Panel _raid;

    public MatchingRaid()
    {
        var emblem = new Image { Width = 92, Height = 92, Enabled = false };
        var icon = new Image { Width = 40, Height = 40, Enabled = false };
        var message = new PlainLabel
        {
            Font = Fonts.Strong, Stretch = new Border(20, 10, 20, 14),
            Fit = (15, 21), Wraps = true, Alignment = Anchor.MiddleCenter,
        };
        var rule = new Label { Font = Fonts.Tag };
        _raid = new()
        {
            Stretch = 0, IsOutsideLayout = true, IsShown = false,
            Children =
            [
                new Image(Art.Balloon) { Anchor = Anchor.UpperLeft, X = -50, Y = 50, Width = 290, Height = 84, Children = [message] },
                new Column
                {
                    Anchor = Anchor.UpperRight, Y = 40, Gap = 8, Align = Align.Center,
                    Children =
                    [
                        emblem,
                        new Row
                        {
                            Back = Art.NightTag, Height = 48, Padding = new Border(10, 2, 16, 4),
                            Gap = 8, Align = Align.Center, Children = [icon, rule],
                        },
                    ],
                },
            ],
        };
        Layout = _user;
        Add(_raid);
        // The name label belongs to the inner user, so his controller and this one share it; the
        // other targets lie in the raid panel.
        DataView = new() { Name = _user.DataView.Name, Message = message, DifficultyIcon = emblem, BattleRule = new(rule, icon) };
    }

    public RaidUserDataViewController DataView { get; }

    public Animator Animator => _user.Animator;

    /// <summary>Shows him as he looks among players, and what only raids have.</summary>
    public void Show(long raidDetailsId)
    {
        // The details lead to the opponent through ComId, and both records are needed. If either
        // is missing, nothing is touched: a search that is running goes on and the raid panel
        // stays as it was.
        if (MasterdataManager.Get<MstSubjugationDetailsRecord>(raidDetailsId) is not { } details
            || MasterdataManager.Get<MstSubjugationComRecord>(details.ComId) is not { } opponent)
        {
            return;
        }

        _raid.IsShown = true;
        // The opponent has no account, so his record is put into the form of a player's display
        // data, which lets MatchingUser draw him without knowing about raids.
        _user.Show(new UserData
        {
            DisplayData = new()
            {
                UserId = opponent.Id, IconId = opponent.ComProfileiconId,
                Level = opponent.ComPlayerLv, LeagueId = opponent.ComLeagueId,
            },
        });
        DataView.Init(raidDetailsId);
    }

    public void ShowSearch()
    {
        _raid.IsShown = false;
        _user.ShowSearch();
    }
}
