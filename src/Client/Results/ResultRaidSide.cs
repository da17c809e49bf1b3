/*
 * Lays out a raid boss's icon, name and message above the towers. Show fills them from master
 * data, going from the raid's details to the boss and from the boss to its icon.
 */
namespace Qel.Client.App;

/// <summary>The boss of a raid, who is no player.</summary>
public sealed class ResultRaidSide : ResultSide
{
    private readonly Label _name = new() { Font = Fonts.Title, Fit = (18, 31), Height = 40, Alignment = Anchor.MiddleLeft };
    private readonly Label _message = new() { Font = Fonts.Tag, Fit = (14, 21), Height = 34, Alignment = Anchor.MiddleLeft };
    private readonly Image _icon = new() { Width = 78, Height = 78, IsTarget = false, Enabled = false };

    public ResultRaidSide() => Layout = new Column
    {
        Back = Art.ClothRed, Padding = new Border(20, 16, 20, 16), Gap = 6,
        Children =
        [
            new Row { Gap = 14, Height = 80, Align = Align.Center, Children = [_icon, new Column { Pack = Align.Center, Width = 270, Children = [_name, _message] }] },
            Towers,
        ],
    };

    public void Show(long raidDetailsId)
    {
        var details = MasterdataManager.Get<MstSubjugationDetailsRecord>(raidDetailsId);
        // Missing details give the id 0. If no boss is found, labels and icon stay as they were.
        if (MasterdataManager.Get<MstSubjugationComRecord>(details?.ComId ?? 0) is not { } boss)
            return;

        _name.Text = boss.ComName;
        _message.Text = boss.ComMessage;
        // The icon starts disabled and gets its picture through Reveal, so without an icon record
        // it is left alone.
        if (MasterdataManager.Get<MstProfileiconRecord>(boss.ComProfileiconId)?.Image is { } picture)
            SpriteManager.GetProfileIcon(picture, _icon.Reveal);
    }
}
