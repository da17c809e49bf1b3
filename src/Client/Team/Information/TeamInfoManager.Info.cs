/*
 * Shows the details of one team with the buttons that fit what the player is to it. The
 * constructor lays everything out and settles the buttons from the type and the team it is given;
 * SetDetail fills in the values from the server's reply and can be called again. Taps on the
 * buttons are passed on as events, so the owner does the real work. Only the edit button can be
 * shown or hidden later, through SetCanEdit.
 */
using System.Globalization;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

public sealed partial class TeamInfoManager
{
    /// <summary>The team itself, with the buttons that the player may use.</summary>
    public sealed class Info : QelElement
    {
        private readonly Image _emblem = new() { Width = 108, Height = 108, PreserveAspect = true, Enabled = false };
        private readonly PlainLabel _name = new() { Font = Fonts.Head, Height = 42, Fit = (15, 32) };
        private readonly PlainLabel _comment = new() { Font = Fonts.Body, Height = 32, Fit = (15, 22) };
        private readonly PlainLabel _message = new()
        {
            Font = Fonts.Body, Wraps = true, Stretch = new Border(16, 8), Fit = (15, 21), Alignment = Anchor.MiddleLeft,
        };
        private readonly Label _score = MakeValue();
        private readonly Label _donation = MakeValue();
        private readonly Label _playStyle = MakeValue();
        private readonly Label _joinCondition = MakeValue();
        private readonly Label _joinPoint = MakeValue();
        private readonly Label _region = MakeValue();
        private readonly PlainLabel _id = new() { Font = Fonts.Caption, Height = 26, Fit = (15, 19) };
        private readonly TeamRankingTrophyIcon _trophy = new();
        /// <summary>
        /// The one button kept in a field, because SetCanEdit changes it after the layout is made.
        /// </summary>
        private readonly OvButton _edit;

        /// <summary>
        /// The team given here only decides on the join button; its name and values aren't shown
        /// until SetDetail is called.
        /// </summary>
        public Info(Type type, TeamDetailsData team)
        {
            // The event is read at the tap, so handlers that are added after construction are
            // called too. The other buttons work the same way.
            _edit = new OvButton(Message.Get(MstMessageEnum.Edit), ButtonLook.Sky, () => OnClickEditButton?.Invoke())
            {
                Grow = 1, IsShown = type == Type.MyTeamLeader,
            };
            // The leader counts as a member, so he too can open the ranking and leave.
            var isMember = type is Type.MyTeamLeader or Type.MyTeamMember;
            Layout = new Column
            {
                Gap = 8, Align = Align.Stretch,
                Children =
                [
                    new Row
                    {
                        Gap = 16, Align = Align.Center,
                        Children = [_emblem, new Column { Grow = 1, Align = Align.Stretch, Children = [_name, _comment, _id] }, _trophy],
                    },
                    new Panel { Height = 120, Back = Art.Hollow, Children = [_message] },
                    new Engine.Grid
                    {
                        Columns = 2, CellSize = new(228, 58), Spacing = new(8),
                        Children =
                        [
                            Titled("チームの力", _score), Titled("クラフト", _donation), Titled("ペース", _playStyle),
                            Titled("ちいき", _region), Titled("入りかた", _joinCondition),
                            Titled("ひつような リーグポイント", _joinPoint),
                        ],
                    },
                    new Panel { Grow = 1 },
                    new Row
                    {
                        Height = 64, Gap = 8, Pack = Align.Center,
                        Children =
                        [
                            _edit,
                            new OvButton(Words.Of("ランキング"), ButtonLook.Sky, () => OnClickRankingButton?.Invoke())
                            {
                                Grow = 1, IsShown = isMember,
                            },
                            new OvButton(Words.Of("はなれる"), ButtonLook.Berry, () => OnClickLeftButton?.Invoke())
                            {
                                Grow = 1, IsShown = isMember,
                            },
                            MakeJoinButton(StatusOf(team), type == Type.OtherAlone),
                        ],
                    },
                ],
            };
        }

        public event Action? OnClickEditButton;

        public event Action? OnClickRankingButton;

        public event Action? OnClickLeftButton;

        public event Action? OnClickJoinButton;

        /// <summary>Whether the player could join.</summary>
        public enum JoinButtonStatus
        {
            Active,
            /// <summary>
            /// Having exactly the points that the team asks for is enough; only fewer lead here.
            /// </summary>
            LeaguePtNotEnough,
            MemberCapacityOver,
        }

        /// <summary>
        /// Leaves the join button alone: its status comes from the team given to the constructor,
        /// even if the numbers in this reply differ.
        /// </summary>
        public void SetDetail(ProtocolCmdAppGetTeamDetailsResponse details)
        {
            // Without team data an empty team is shown, so the lines below need no null checks of
            // their own.
            var team = details.TeamData ?? new();
            _name.Text = team.Name;
            _comment.Text = team.Comment;
            _message.Text = team.Message;
            _id.Text = $"ID {team.OpenId}";
            // The score from the ranking goes first; the team's own power is used only if the
            // reply has no place in the ranking.
            _score.Text = Write(details.TeamRankingOrder?.Score ?? team.Power);
            _donation.Text = Write(team.CraftedNum);
            _playStyle.Text = TeamDropdownAssist.GetPlayStyleId(team.PlayStyle).ToName();
            // The team's condition is matched with ConditionType and not with the record's id.
            // Where no record fits, a fixed word is shown, so the field isn't left blank.
            _joinCondition.Text = MasterdataManager.All<MstTeamJoinConditionRecord>()
                .FirstOrDefault(condition => condition.ConditionType == team.JoinConditionId)?.Name
                ?? "UNKNOWN";
            _joinPoint.Text = Write(team.JoinPt);
            _region.Text = TeamDropdownAssist.GetRegionName(team.Region);
            _trophy.Show(team.Trophy);
            SpriteManager.GetTeamEmblem(team.EmblemId, _emblem.Reveal);
        }

        /// <summary>The lead may have been handed over.</summary>
        public void SetCanEdit(bool canEdit) => _edit.IsShown = canEdit;

        /// <summary>
        /// Groups the digits the same way whatever the device's language: 1234567 becomes
        /// 1,234,567.
        /// </summary>
        private static string Write(long number) => number.ToString("N0", CultureInfo.InvariantCulture);

        private static Label MakeValue() => new() { Font = Fonts.Strong, Height = 30, Fit = (15, 22) };

        private static Column Titled(string name, Label value) => new()
        {
            Align = Align.Stretch,
            Children = [new Words(name) { Font = Fonts.Caption, Height = 24, Fit = (15, 18) }, value],
        };

        /// <summary>
        /// A full team is checked first, so with 30 of 30 members the player is told of that even
        /// if he lacks points too. With 29 of 30 and 500 points where 500 are asked for, the result
        /// is Active.
        /// </summary>
        private static JoinButtonStatus StatusOf(TeamDetailsData team) =>
            team.CrntMember >= team.MaxMember ? JoinButtonStatus.MemberCapacityOver
            : UserDataSingleton.Instance.userData.Point < team.JoinPt ? JoinButtonStatus.LeaguePtNotEnough
            : JoinButtonStatus.Active;

        /// <summary>Where it can't be used it still says why.</summary>
        private OvButton MakeJoinButton(JoinButtonStatus status, bool isShown)
        {
            // Look, handler and sound all follow from this one value, so they can't disagree. The
            // status is fixed when the button is made; points won later don't change it.
            var isActive = status == JoinButtonStatus.Active;
            return new OvButton(
                Message.Get(MstMessageEnum.TeamDialogTitleJoinRequest),
                isActive ? ButtonLook.Gold : ButtonLook.Milk, isActive ? Join : Refuse)
            {
                Grow = 1, IsShown = isShown, Se = isActive ? OvButton.SeType.Tap : OvButton.SeType.Cannot,
            };

            // Only this handler raises the event, so the owner hears nothing of a tap that was
            // refused.
            void Join() => OnClickJoinButton?.Invoke();

            // Used only when the status isn't Active, so whatever isn't a full team is a lack of
            // points. A new status would need its own message here, or it would get the one for
            // points.
            void Refuse() => ModelessManager.ShowMessage(status == JoinButtonStatus.MemberCapacityOver
                ? MstMessageEnum.Message_00240
                : MstMessageEnum.Message_00238);
        }
    }
}
