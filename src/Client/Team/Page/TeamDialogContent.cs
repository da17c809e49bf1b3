/*
 * Builds a window with tabs, whose number and names follow from the dialog type, around pages that
 * the caller supplies. The constructor pairs the tab kinds of the type with the pages by position,
 * and Current and OnChangeTab pass through to the tab list. A tag for the rank of the player's own
 * team is made along with them but stays hidden until SetMyTeamRank is called.
 */
namespace Qel.Client.App;

/// <summary>The windows in which teams are found: a page for each way to look at them.</summary>
public sealed class TeamDialogContent : DialogContents
{
    /// <summary>
    /// The order here is the order of the tabs, and the pages given to the constructor must follow
    /// it. A type without an entry makes the constructor throw.
    /// </summary>
    private static readonly Dictionary<DialogType, TabButtonSettingKind[]> _kinds = new()
    {
        [DialogType.Create] =
        [
            TabButtonSettingKind.Initiation, TabButtonSettingKind.Ranking,
            TabButtonSettingKind.Search, TabButtonSettingKind.Offer,
        ],
        [DialogType.Create_ApplyingOffer] =
        [
            TabButtonSettingKind.Initiation, TabButtonSettingKind.Ranking,
            TabButtonSettingKind.Search, TabButtonSettingKind.Offer,
        ],
        [DialogType.MyRank] = [TabButtonSettingKind.MyTeamRanking, TabButtonSettingKind.Ranking, TabButtonSettingKind.Search],
    };

    private readonly TabListManager _tabs;
    private readonly Label _myTeamRank = new()
    {
        Font = Fonts.Label, Width = 170, Height = 40, Fit = (15, 26), Alignment = Anchor.MiddleCenter,
    };
    /// <summary>
    /// Holds the rank label together with its caption, so that both appear at once.
    /// </summary>
    private readonly Row _ownPlace;

    /// <param name="type">Says which tabs there are.</param>
    /// <param name="pages">What stands on them, in their order.</param>
    public TeamDialogContent(DialogType type, params IReadOnlyList<Element> pages)
    {
        (Width, Height) = (1160, 660);
        // Zip stops at the shorter list: three pages for the four kinds of Create would leave out
        // the Offer tab without an error.
        _tabs = new()
        {
            Pages = [.. _kinds[type].Zip(pages, (kind, page) => (NameOf(kind), page))],
            RoomAtEnd = type == DialogType.MyRank ? 424 : 18,
        };
        _ownPlace = new Row
        {
            Anchor = Anchor.UpperRight, X = -64, Y = -30, Back = Art.NightTag, Height = 56,
            Padding = new Border(20, 2, 20, 4), Gap = 8, Align = Align.Center, IsShown = false,
            Children = [new Words("じぶんの チーム") { Font = Fonts.Tag }, _myTeamRank],
        };
        Children = [new Column { Stretch = WindowLook.Page, Align = Align.Stretch, Children = [_tabs] }, _ownPlace];
    }

    /// <summary>Gets the tab whose page shows now.</summary>
    public EventArg<int> OnChangeTab => _tabs.OnChangeTab;

    public enum DialogType
    {
        Create,
        Create_ApplyingOffer,
        MyRank,
    }

    /// <summary>
    /// These values aren't tab indexes. MyTeamRanking is 3 here, but its tab in MyRank is the
    /// first, with its place 0 in the array.
    /// </summary>
    public enum TabButtonSettingKind
    {
        Initiation,
        Ranking,
        Search,
        MyTeamRanking,
        Offer,
    }

    /// <summary>Shows the page of a tab.</summary>
    public void Current(int index) => _tabs.ChangeTab(index);

    /// <summary>Tells where the player's own team stands; below 1 it stands nowhere.</summary>
    public void SetMyTeamRank(int rank)
    {
        // Shown for whatever type the window has, and also when there is no rank, since the text
        // then says so.
        _ownPlace.IsShown = true;
        _myTeamRank.Text = rank < 1 ? Message.Get(MstMessageEnum.OutOfRange) : Message.GetPlace(rank);
    }

    /// <summary>
    /// A kind without a case here gets its bare enum name as the tab's title, so a new kind needs a
    /// line of its own.
    /// </summary>
    private static string NameOf(TabButtonSettingKind kind) => kind switch
    {
        TabButtonSettingKind.Initiation => Message.Get(MstMessageEnum.TeamCreateConfirmTitle),
        TabButtonSettingKind.Ranking => Words.Of("ランキング"),
        TabButtonSettingKind.Search => Words.Of("さがす"),
        TabButtonSettingKind.MyTeamRanking => Words.Of("じぶんの まわり"),
        TabButtonSettingKind.Offer => Words.Of("もうしこみ"),
        _ => kind.ToString(),
    };
}
