/*
 * Fills a trophy place with one record and colours it by how far the team has come. Initialize may
 * be called again on the same place, as happens when pages turn, so it sets texts, frame, stars
 * and colours anew each time. The picture is requested through SpriteManager and reaches both the
 * trophy and its shadow through Show. ColorsOf turns the status into two settings, and each of
 * them paints its own targets.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>A trophy on the team's shelf. Those that it hasn't won yet stand in the dark.</summary>
public sealed partial class TeamTrophyListItem : QelElement
{
    public enum ChallengeStatus
    {
        /// <summary>Still ahead.</summary>
        Begin,
        /// <summary>
        /// The one that the team is after: its picture is as dark as for Begin, but its tag is
        /// white.
        /// </summary>
        Current,
        /// <summary>
        /// Won: the picture has its full colours, and the tag is dimmed again.
        /// </summary>
        Finished,
    }

    /// <summary>
    /// The request for the latest picture, kept so that the next Initialize can cancel it.
    /// </summary>
    private LoadState<object>? _loader;

    /// <summary>The reward is to be shown.</summary>
    public Action? OnClick { get; set; }

    public void Initialize(MstTrophyRecord master, ChallengeStatus status, bool isCurrentChallenge)
    {
        // Groups of three digits whatever the player's culture: 12500 becomes "12,500", and 0
        // stays "0".
        _requiredPoint.Text = Words.Of("{0}ptで").Replace("{0}", master.Point.ToString("#,0", CultureInfo.InvariantCulture));
        _name.Text = $"{master.DisplayName}\n{Message.Get(MstMessageEnum.Message_00221).Trim()}";
        _currentFrame.IsShown = isCurrentChallenge;
        _loader?.Cancel(); // the place may have held another trophy
        // Picture names count from 0 with two digits while ranks count from 1, so rank 3 asks for
        // "TreasureTrophy02_00".
        _loader = SpriteManager.GetTeamTrophy($"TreasureTrophy{master.TrophyRankId - 1:D2}_00", Show);
        _rankRoot.IsShown = master.Rarity > 0;
        // One row at most is shown. A rarity of 0 matches none, since no index is -1, and one
        // above 3 matches none either.
        for (var star = 0; star < _stars.Length; star++)
            _stars[star].IsShown = star == master.Rarity - 1;
        foreach (var setting in ColorsOf(status))
            setting.AttachColor();
    }

    private void Show(Sprite picture)
    {
        foreach (var image in (Image[])[_trophy, _trophyShadow])
        {
            // The picture may come after the place has been destroyed, so each image is checked
            // first.
            if (image.IsAlive())
                image.Reveal(picture);
        }
    }

    /// <summary>
    /// Gives one setting for the picture and one for the tag in each case. Both must be there, or a
    /// place that is used again would keep a colour of its last trophy.
    /// </summary>
    private ColorSetting[] ColorsOf(ChallengeStatus status) => status switch
    {
        ChallengeStatus.Begin => [_notFinishedColor, _notCurrentColor],
        ChallengeStatus.Current => [_notFinishedColor, _currentColor],
        ChallengeStatus.Finished => [_finishedColor, _notCurrentColor],
        _ => throw new ArgumentOutOfRangeException(nameof(status), status, null),
    };

    /// <summary>Gives things a colour.</summary>
    public sealed record ColorSetting(ColorSetting.Type Kind, Color Color, params IReadOnlyList<SceneObject> Targets)
    {
        /// <summary>
        /// Names the component that a target must carry to take the colour.
        /// </summary>
        public enum Type
        {
            Image,
            VexoUICanvasGroupColor,
        }

        public void AttachColor()
        {
            foreach (var target in Targets)
            {
                switch (Kind)
                {
                    case Type.Image:
                        target.Get<Image>()!.Color = Color; // only such are named
                        break;
                    case Type.VexoUICanvasGroupColor:
                        target.Get<VexoUICanvasGroupColor>()!.Color = Color; // as above
                        break;
                    default:
                        throw new ArgumentOutOfRangeException(nameof(Kind), Kind, null);
                }
            }
        }
    }
}
