/*
 * Lays three score items in a row with arrows between them, above a message that names the price
 * and the day. The constructor only builds the elements; Init fills them from the record of the
 * day.
 */
namespace Qel.Client.App;

/// <summary>Asks whether another try on a past day is worth its crystals, and shows what there still is to win.</summary>
public sealed class TriArenaRetryDialog : DialogContents
{
    private readonly TriArenaScoreItem[] _scoreItem = [Make(), Make(), Make()];
    private readonly Image[] _imgArrow = [Arrow(), Arrow()];
    private readonly Label _txtMessage = new()
    {
        Font = Fonts.Lead, Width = 560, Height = 72, Wraps = true, Alignment = Anchor.MiddleCenter,
    };

    public TriArenaRetryDialog() => Layout = new Column
    {
        Padding = WindowLook.PageWithButtons, Gap = 24, Align = Align.Center,
        Children =
        [
            new Row { Gap = 8, Align = Align.Center, Children = [_scoreItem[0], _imgArrow[0], _scoreItem[1], _imgArrow[1], _scoreItem[2]] },
            _txtMessage,
        ],
    };

    public void Init(TriArenaDailyRecord record, long crystalNum)
    {
        for (var i = 0; i < _scoreItem.Length; i++)
            _scoreItem[i].SetData(i, record.Day, record);
        // The arrow after the last win in the best streak is coloured: a streak of 1 marks the
        // first, 2 the second, and 0 or 3 neither. White is set again for the others, so a second
        // Init leaves no old mark.
        for (var i = 0; i < _imgArrow.Length; i++)
            _imgArrow[i].Color = record.HighScoreWinStreak == i + 1 ? TriArenaColorManager.ArrowColor : Color.White;
        _txtMessage.Text = Message.Get(MstMessageEnum.TriArenaRetryMessage, crystalNum, record.Day);
    }

    private static TriArenaScoreItem Make() => new(TriArenaScoreItem.ScoreItemType.Score_L);

    private static Image Arrow() => new(Art.IconNext) { Width = 34, Height = 34 };
}
