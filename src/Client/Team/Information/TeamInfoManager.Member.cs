/*
 * Lists a team's members in a grid, under a header with the member count and a button that turns
 * every row to its other page. SetDetail joins the server's member list, display data and craft
 * points into one array, and the grid's row callback reads that array and the shared page by
 * index. Both SetDetail and the button therefore only change this state and then make the grid
 * fill its rows again.
 */
using Qel.Shared.Protocol;

namespace Qel.Client.App;

public sealed partial class TeamInfoManager
{
    /// <summary>All members. What is told of them has two pages, which all turn together.</summary>
    public sealed class Member : QelElement
    {
        private readonly EndlessGrid<TeamProfileMemberItem> _memberItems;
        private readonly Label _count = new() { Font = Fonts.Strong, Grow = 1 };
        /// <summary>
        /// In the order of the server's member list. The row callback indexes it, so the grid's
        /// item count must equal its length.
        /// </summary>
        private (DisplayData Player, int Points)[] _displays = [];
        private TeamProfileMemberItem.InformationKind _page;

        public Member()
        {
            _memberItems = new(
                () => new TeamProfileMemberItem(),
                (row, index) => row.Initialize(_displays[index].Player, index + 1, _displays[index].Points, _page))
            {
                Grow = 1, FillsWidth = true, Spacing = new(0, 8),
            };
            Layout = new Column
            {
                Gap = 8, Align = Align.Stretch,
                Children =
                [
                    new Row
                    {
                        Height = 52, Gap = 8, Align = Align.Center,
                        Children =
                        [
                            new Image(Art.IconSmile) { Width = 38, Height = 38 }, new Words("なかま") { Font = Fonts.Strong },
                            _count,
                            new OvButton(Words.Of("きりかえ"), ButtonLook.Milk, OnClickSwitchInfo)
                            {
                                Icon = Art.IconSort, Width = 180, Height = 52,
                            },
                        ],
                    },
                    _memberItems,
                ],
            };
        }

        public void SetDetail(ProtocolCmdAppGetTeamDetailsResponse detail)
        {
            var players = DisplayDataExtension.ReadAll(detail.TeamMemberDisplayDataCaches).ToArray();
            // The join drops a member without display data, while one without a point entry gets
            // 0. With members 7, 8 and 9 and display data for 7 and 9, two rows come out, placed 1
            // and 2.
            _displays =
            [
                .. from order in detail.TeamMemberList ?? []
                   join player in players on order.UserId equals player.UserId
                   select (player, detail.TeamMemberCraftPointList?.Find(each => each.UserId == order.UserId)?.Point ?? 0),
            ];
            _count.Text = $"{detail.TeamData?.CrntMember}/{detail.TeamData?.MaxMember}";
            // Follows the new array, since rows filled from here on index into it.
            _memberItems.SetMaxItemCount(_displays.Length);
            _memberItems.ForceUpdateItems();
        }

        private void OnClickSwitchInfo()
        {
            _page = _page == TeamProfileMemberItem.InformationKind.Page01
                ? TeamProfileMemberItem.InformationKind.Page02
                : TeamProfileMemberItem.InformationKind.Page01;
            _memberItems.ForceUpdateItems();
        }
    }
}
