/*
 * Shows the player's current raid points beside a scrolling list of rewards. Init stores the
 * server's list before it sets the grid's count, since the grid fills its rows through Show, which
 * reads that list by index. It then moves the list to the reward the raid page is showing.
 */
using System.Globalization;
using Qel.Shared.Constants.SubjugationDef;
using Qel.Shared.Protocol;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>All that a raid's points bring.</summary>
public sealed class TeamDialogRaidRewardList : DialogContents
{
    private readonly EndlessGrid<TeamRaidRewardItem> _grid;
    private readonly Label _currentPoint = new() { Font = Fonts.Title };
    private readonly Image _character = new() { Stretch = 8, PreserveAspect = true, Enabled = false };
    private RewardData[] _rewards = [];

    public TeamDialogRaidRewardList()
    {
        (Width, Height) = (1040, 600);
        _grid = new(() => new TeamRaidRewardItem(), Show) { FillsWidth = true, Grow = 1, Spacing = new(0, 8) };
        Layout = new Row
        {
            Padding = WindowLook.Page, Gap = 16, Align = Align.Stretch,
            Children =
            [
                new Column
                {
                    Width = 290, Gap = 8, Align = Align.Stretch,
                    Children =
                    [
                        new Panel { Grow = 1, Children = [new Image(Art.Glade) { Stretch = 0 }, _character] },
                        new Row
                        {
                            Back = Art.NightTag, Height = 60, Padding = new Border(16, 4, 18, 6),
                            Gap = 8, Pack = Align.Center, Align = Align.Center,
                            Children = [new Words("いまの ポイント") { Font = Fonts.Tag }, _currentPoint],
                        },
                    ],
                },
                _grid,
            ],
        };
    }

    public void Init(ProtocolCmdAppSubjugationGetRewardListResponse info, RewardData? rewardData, MstCardRecord? rewardCard)
    {
        // A reply without a list counts as an empty one, so the length and the search below need
        // no null check.
        _rewards = info.RewardDataList ?? [];
        _currentPoint.Text = info.TotalPoint.ToString(CultureInfo.InvariantCulture);
        if (rewardCard is not null)
            SpriteManager.GetCardWhole(rewardCard.ImageName ?? "", rewardCard.CardType, _character.Reveal);
        _grid.MaxItemCount = _rewards.Length;
        // FindIndex gives -1 when no reward matches, which is also the case when rewardData is
        // null; Max turns that into 0, the top of the list. If the wanted reward is the fourth,
        // the focus goes to index 3.
        _grid.Focus(Math.Max(0, Array.FindIndex(_rewards, reward => reward.RewardId == rewardData?.RewardId)));
    }

    private void Show(TeamRaidRewardItem row, int index)
    {
        // The server's entry holds only the id and the status; points, item and name come from
        // masterdata. The check mark stands for Rewarded alone, so a reward that is reached but
        // not yet claimed has none.
        if (MasterdataManager.Get<MstSubjugationRewardRecord>(_rewards[index].RewardId) is { } record)
            row.Initialize(record, _rewards[index].RewardStatus == SubjugationRewardStatus.Rewarded);
    }
}
