/*
 * Writes the points of the mastery record that holds now, next to the battles left today. Init
 * reads both anew from user data and masterdata; until it is called the labels have no text.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>How much mastery a battle brings, and how many battles of today still bring some.</summary>
public sealed class MasteryDailyNumUI : QelElement
{
    private static readonly Color _empty = new(234 / 255f, 14 / 255f, 71 / 255f);

    private readonly Label _getNum = new() { Font = Fonts.Label };
    private readonly Label _dailyNum = new();

    public MasteryDailyNumUI()
    {
        Height = 40;
        Layout = new Row
        {
            Gap = 8, Align = Align.Center,
            Children = [new Image(Art.IconCrown) { Width = 36, Height = 36 }, new Label("+") { Font = Fonts.Label }, _getNum, _dailyNum],
        };
    }

    public void Init()
    {
        var remaining = UserDataSingleton.Instance.userData.MasteryData?.TodaysRemainCnt ?? 0;
        // A row that isn't the default wins while its period runs, otherwise the default one
        // counts; with neither, "0" is written.
        _getNum.Text = (Find(MstBoolEnum.False) ?? Find(MstBoolEnum.True))?.GetMasteryPt.ToString(CultureInfo.InvariantCulture) ?? "0";
        _dailyNum.Text = Message.Get(MstMessageEnum.MasteryCount, remaining);
        _dailyNum.Font = Fonts.Tag.In(remaining == 0 ? _empty : Color.White);
    }

    /// <summary>What holds on some days goes before what always does.</summary>
    private static MstMasteryBaseRecord? Find(MstBoolEnum isDefault)
    {
        // The periods are compared in UTC by the server's clock, with both ends included. If
        // several rows fit, the first in masterdata is taken.
        var now = TimeUtil.ServerTime.UtcDateTime;
        return MasterdataManager.All<MstMasteryBaseRecord>()
            .FirstOrDefault(row => row.IsDefault == isDefault && row.Start <= now && now <= row.End);
    }
}
