/*
 * Holds the parts of the mastery view and the timetable they follow. MakeTimeline lays out tracks
 * for every outcome at once, and Prepare then mutes those that don't fit the data, so the track
 * names in both must match exactly. Prepare needs the director and data stored by Init, and Play
 * calls it before the director starts.
 */
namespace Qel.Client.App;

public sealed partial class ResultMastery
{
    // In seconds. The points can still be read for a moment.
    private const double Start = 1.75;
    /// <summary>
    /// Here the count of remaining battles changes, and from here until GaugeEnd Play may start the
    /// gauges, which take the 1.25 seconds between the two.
    /// </summary>
    private const double GaugeStart = 2.5;
    private const double GaugeEnd = 3.75;
    /// <summary>
    /// The icons' result clips begin here, and a tap jumps here. The clips last one second, so they
    /// are over at 5.25, before End.
    /// </summary>
    private const double GetStart = 4.25;
    /// <summary>
    /// About 0.17 seconds, just enough for the 0.15 second pop of the closing note, which is all
    /// that moves when there was nothing left to earn.
    /// </summary>
    private const double EndOfLimit = 10 / 60.0;
    private const double End = 5.5;

    /// <summary>
    /// The number of icons fixes the track names Icon01 to Icon08; cards beyond the eighth get no
    /// icon.
    /// </summary>
    private readonly ResultUnitIcon[] _resultUnitIcons = [.. Enumerable.Range(0, 8).Select(_ => new ResultUnitIcon())];
    private readonly ResultBoard _board = new() { Padding = new Border(28, 22, 28, 50), Gap = 2 };
    private readonly TitleRibbon _title = new(WindowLook.Common, Words.Of("マスタリー"));

    /// <summary>How many battles of today can still bring some: before this one, and now.</summary>
    private readonly ResultPlate[] _remainingNumTexts = [Note(), Note()];

    private readonly ResultPlate _noMore = Note("きょうの マスタリーは おしまい");
    private readonly ResultPlate _bonus = new("マスタリーアップ！") { Anchor = Anchor.UpperCenter, Y = 16 };

    public ResultMastery()
    {
        Y = ResultBoard.Place;
        (Width, Height) = (ResultBoard.Wide, ResultBoard.Tall);
        foreach (var icon in _resultUnitIcons)
            _board.Add(icon);
        Children = [_board, _title, _bonus, .. _remainingNumTexts, _noMore];
        // Each part stays hidden until an activation track shows it, so a muted track also keeps
        // its part out of sight.
        foreach (var part in (Element[])[_board, _title, _bonus, .. _remainingNumTexts, _noMore])
            part.IsShown = false;
    }

    /// <summary>The points make room for the cards.</summary>
    internal Timeline MakeTimeline(Element score)
    {
        // The score leaves from 1.5 to 1.75 seconds, so it is gone just when the board appears.
        // The note with the old count has a track in both the Get and the NonGet group, because
        // either ending begins with it.
        var (before, now) = (_remainingNumTexts[0], _remainingNumTexts[1]);
        return new()
        {
            Name = "Mastery",
            Tracks =
            [
                Tracks.Move("Battle_GameResultScore01", score, Start - 0.25, Motions.SlideOut(y: ResultBoard.Away, seconds: 0.25f)),
                Shows("Battle_GameResult_Mastery", _board, Start),
                Tracks.Move("Battle_GameResult_Mastery", _board, Start, Motions.SlideIn(y: ResultBoard.Away, seconds: 0.3f)),
                Shows("MasteryTitle", _title, Start + 0.3), Tracks.Move("MasteryTitle", _title, Start + 0.3, Motions.Pop()),
                Shows("MasteryBonus", _bonus, Start + 0.4), Tracks.Move("MasteryBonus", _bonus, Start + 0.4, Motions.Grow()),
                Shows("MasteryInfo_Get", before, Start + 0.3, GaugeStart),
                Shows("MasteryInfo_Get", now, GaugeStart), Tracks.Move("MasteryInfo_Get", now, GaugeStart, Motions.Pop()),
                Shows("MasteryInfo_NonGet", before, Start + 0.3, GaugeStart),
                Shows("MasteryInfo_NonGet", _noMore, GaugeStart), Tracks.Move("MasteryInfo_NonGet", _noMore, GaugeStart, Motions.Pop()),
                Shows("MasteryInfo_In2", _noMore, 0),
                Tracks.Move("Battle_GameResult_NonMastery", _noMore, 0, Motions.Pop(0.15f)),
                .. _resultUnitIcons.Select((icon, i) => Tracks.Move(
                    $"Icon{i + 1:D2}", icon, GetStart, Motions.Still with { Name = "Icon_Result", Length = 1 })),
                Tracks.Sound("Qel Audio Track", Audio.SeConstants.se_slide_02, Start),
                Tracks.Sound("Card_Se", Audio.SeConstants.se_count_exp_max, GetStart + 0.2),
            ],
        };
    }

    private static ResultPlate Note(string japanese = "") => new(japanese) { Anchor = Anchor.UpperRight, X = -30, Y = 18, Width = 280 };

    private static ActivationTrack Shows(string name, Element part, double start, double end = End) => Tracks.Show(name, part, start, end);

    /// <summary>Chooses what there is to tell.</summary>
    private void Prepare()
    {
        // Three cases follow: nothing left even before the battle, the last one just used up, or
        // some still left.
        var (isLimit, isLast) = (_data.IsLimit, _data.RemainingNum == 0);
        // This battle has used one, so with 4 left the notes read 5 and then 4. At 0 left the
        // first reads 1 and the closing note replaces the second.
        _remainingNumTexts[0].Text = Message.Get(MstMessageEnum.MasteryGetLimit, _data.RemainingNum + 1);
        _remainingNumTexts[1].Text = Message.Get(MstMessageEnum.MasteryGetLimit, _data.RemainingNum);
        foreach (var track in new[] { "Battle_GameResultScore01", "Battle_GameResult_Mastery", "MasteryTitle", "Qel Audio Track" })
            _playableDirector.SetMute(track, isLimit);
        _playableDirector.SetMute("MasteryInfo_Get", isLimit || isLast);
        _playableDirector.SetMute("MasteryInfo_NonGet", isLimit || !isLast);
        // The closing note is also on a NonGet track, which needs isLimit to be false, so its two
        // appearances never run together.
        _playableDirector.SetMute("Battle_GameResult_NonMastery", !isLimit);
        _playableDirector.SetMute("MasteryInfo_In2", !isLimit);
        _playableDirector.SetMute("MasteryBonus", isLimit || !_data.IsBonus);
        _playableDirector.SetMute("Card_Se", isLimit || !_resultUnitIcons.Any(icon => icon.HasCards));
        for (var i = 0; i < _resultUnitIcons.Length; i++)
        {
            // One icon with a reward unmutes the tracks of all eight; those without one get a clip
            // in which nothing moves.
            _playableDirector.SetMute($"Icon{i + 1:D2}", isLimit || !HasResult);
            // Icon_Result is the name MakeTimeline gave the still clip on each icon track, and the
            // icon's own clip takes its place. Init must have given out the rewards by now, since
            // they decide the clip.
            _playableDirector.SetAnimationClip($"Icon{i + 1:D2}", "Icon_Result", _resultUnitIcons[i].GetResultAnimationClip());
        }
    }
}
