/*
 * Shows one daily chest with the wins it takes, and opens its contents on a tap. Init finds the
 * reward and its card pack in the master data; OnTapReward relies on the pack stored there.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The chest that a day with so many wins brings. A tap tells what is in it.</summary>
public sealed class RivalInfoDialogDailyReward : QelElement
{
    private readonly Label _winCount = new()
    {
        Font = Fonts.Strong, Width = 180, Height = 28, Fit = (15, 21), Alignment = Anchor.MiddleCenter,
    };
    private readonly Image _cardPack = new() { Width = 84, Height = 84, PreserveAspect = true, Enabled = false };
    /// <summary>
    /// Null until Init finds a pack; a tap does nothing then.
    /// </summary>
    private CardPackMstData? _cardPackData;

    public RivalInfoDialogDailyReward()
    {
        (Width, Height) = (206, 148);
        Layout = new Column
        {
            Back = Art.Slip, Padding = new Border(12, 12, 12, 14),
            Gap = 4, Align = Align.Center, Pack = Align.Center, Children = [_cardPack, _winCount],
        };
        Add(new OvButton(OnTapReward) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] });
    }

    public void Init(int winCount, MstRivalGroupEnum group)
    {
        _winCount.Text = Words.Of("{0}勝").Replace("{0}", winCount.ToString(CultureInfo.InvariantCulture));
        // Id holds the group here, so it takes the wins as well to find the row. Without one the
        // label still shows the wins, but no icon is requested.
        var reward = MasterdataManager.All<MstRivalBattleRewardRecord>()
            .FirstOrDefault(row => row.WinCount == winCount && row.Id == (long)group);
        if (reward is null)
            return;

        SpriteManager.Instance.GetItemTreasureIcon(reward.GetCardPackId(), isBig: false, _cardPack.Reveal);
        var league = RivalManager.Exists ? (long)RivalManager.Instance.UserMastersLeagueId : UserDataSingleton.Instance.userData.LeagueId;
        // The same pack id can occur for several leagues, so the player's league decides. A
        // missing list gives null.
        _cardPackData = DataManager.Instance.DisplayCardPackMstData
            ?.FirstOrDefault(pack => pack.PackId == reward.CardPackId && pack.LeagueId == league);
    }

    public void OnTapReward()
    {
        if (_cardPackData is { } pack)
            CardPackDialog.Open(contents => contents.Init(pack), DialogManager.DialogTemplateType.Rival);
    }
}
