/*
 * Shows a league's name with a message above a row of three map icons, which are made with the
 * dialog. Init fills them in the order of the ids it gets.
 */
namespace Qel.Client.App;

/// <summary>Shows on which maps a league is played from now on.</summary>
public sealed class LeagueMapChangeDialog : DialogContents
{
    private readonly Label _message = new() { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter };
    private readonly MapIcon[] _mapIconList = [MakeIcon(), MakeIcon(), MakeIcon()];

    public LeagueMapChangeDialog()
    {
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center,
            Children = [_message, new Row { Gap = 24, Children = _mapIconList }],
        };
    }

    public void Init(long leagueId, IReadOnlyList<int> mapIds)
    {
        // For a league that isn't found only the message shows, since null adds nothing to a
        // string.
        _message.Text = MasterdataManager.Get<MstLeagueIdRecord>(leagueId)?.GetName()
            + Message.Get(MstMessageEnum.LeagueMapChangeCandidate);
        // With two ids the third icon is hidden; ids after the third aren't shown.
        for (var i = 0; i < _mapIconList.Length; i++)
        {
            if (i < mapIds.Count)
                _mapIconList[i].SetIcon(mapIds[i]);
            else
                _mapIconList[i].IsShown = false;
        }
    }

    private static MapIcon MakeIcon() => new(AnimatorStates.None);
}
