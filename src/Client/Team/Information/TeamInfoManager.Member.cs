using Qel.Shared.Protocol;

namespace Qel.Client.App;

public sealed partial class TeamInfoManager
{
    /// <summary>All members. What is told of them has two pages, which all turn together.</summary>
    public sealed class Member : QelElement
    {
        private readonly (DisplayData Player, int Points)[] _displays;
        private readonly EndlessGrid<TeamProfileMemberItem> _memberItems;
        private TeamProfileMemberItem.InformationKind _page;

        public Member(ProtocolCmdAppGetTeamDetailsResponse detail)
        {
            var players = DisplayDataExtension.ReadAll(detail.TeamMemberDisplayDataCaches).ToArray();
            _displays =
            [
                .. from order in detail.TeamMemberList ?? []
                   join player in players on order.UserId equals player.UserId
                   select (player, detail.TeamMemberCraftPointList?.Find(each => each.UserId == order.UserId)?.Point ?? 0),
            ];
            _memberItems = new(() => new TeamProfileMemberItem(), (row, index) => row.Initialize(_displays[index].Player, index + 1, _displays[index].Points, _page))
            {
                Grow = 1, FillsWidth = true, Spacing = new(0, 8), MaxItemCount = _displays.Length,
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
                            new Label($"{detail.TeamData?.CrntMember}/{detail.TeamData?.MaxMember}") { Font = Fonts.Strong, Grow = 1 },
                            new OvButton(Words.Of("きりかえ"), ButtonLook.Milk, OnClickSwitchInfo) { Icon = Art.IconSort, Width = 180, Height = 52 },
                        ],
                    },
                    _memberItems,
                ],
            };
        }

        private void OnClickSwitchInfo()
        {
            _page = _page == TeamProfileMemberItem.InformationKind.Page01 ? TeamProfileMemberItem.InformationKind.Page02 : TeamProfileMemberItem.InformationKind.Page01;
            _memberItems.ForceUpdateItems();
        }
    }
}
