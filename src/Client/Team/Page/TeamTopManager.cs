/*
 * Fills the tent's main view with the team's name, power, emblem, trophy, craft machine and
 * missions, and plays its animations. The data comes in separately: SetupInformations takes the
 * team's top data, ShowNews the flags for badges and waiting times, ShowMembers the faces. None of
 * these calls another, so a caller has to supply each. What a call has no data for mostly keeps
 * its former look. Seasons, trophies and machines are looked up in the master data by the ids
 * received.
 */
using System.Globalization;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.UserTeam;

/// <summary>Everything in the team's tent that tells how the team stands. It goes aside for the pages that take its place.</summary>
public sealed partial class TeamTopManager : QelElement
{
    /// <summary>Grades of trophies, each with a cup of its own.</summary>
    private const int Cups = 4;

    public enum AnimState
    {
        In_01,
        In_02,
        Out_01,
        Out_02,
        ButtonChange_01,
        ButtonChange_02,
        Max,
    }

    public void Play(AnimState state)
    {
        if (state != AnimState.Max)
            _animator.Play(state.ToString(), 0);
    }

    /// <summary>
    /// NormalizedTime counts the length of the state as 1: 0.5 is halfway, and from 1 on it has
    /// ended.
    /// </summary>
    public bool IsPlaying() => _animator.NormalizedTime < 1;

    public void SetupInformations(TeamTopData? topData)
    {
        if (topData?.BasicData is not { } team)
            return;

        _teamName.Text = team.Name;
        ShowPower(team.Power);
        SpriteManager.GetTeamEmblem(team.EmblemId, _emblemIcon.Reveal);
        ShowTrophy(team.Trophy ?? new());
        // Level 3 asks for "TeamCtaftCat03_01". Without a record the former picture stays.
        if (MasterdataManager.Get<MstCraftmachineRecord>(team.Craftmachine?.Id ?? 0) is { } machine)
            SpriteManager.GetCraftCat($"TeamCtaftCat{machine.Lv:00}_01", _catImage.Reveal);
        // Leaves the box and its gauge as they were. Whatever is added below is skipped too when
        // there is no pot.
        if (MasterdataManager.Get<MstInkpotRecord>(team.Inkpot?.Id ?? 0) is not { } pot)
            return;

        SpriteManager.GetCraftBox($"TreasureCtaft{pot.Type:00}_01", _boxImage.Reveal);
        // The cast comes before the division, or whole numbers would give 0 until the box is full:
        // 7 cards of 20 make 0.35. Max keeps an OpenCnt of 0 from dividing by zero.
        _boxGauge.Value = (float)(team.Inkpot?.CraftcardCnt ?? 0) / Math.Max(1, pot.OpenCnt);
    }

    /// <summary>Calls the player to what he can do, and says when he can do the rest.</summary>
    public void ShowNews(FooterData news)
    {
        Craft.ShowBadge(TeamTopBadge.IconKind.CraftDischarge, news.DischargeableFlag);
        Craft.ShowBadge(TeamTopBadge.IconKind.CraftCreate, news.CraftableFlag);
        Trophy.ShowBadge(TeamTopBadge.IconKind.Trophy, news.TrophyRewardableFlag);
        Missions.ShowBadge(TeamTopBadge.IconKind.Mission, news.CanOrderFlag);
        _raidBadge.Initialize(TeamTopBadge.IconKind.Raid);
        _raidBadge.IsShown = news.PlayableFlag;
        var now = TimeUtil.ServerTime;
        ShowWait(_craftNote, news.CraftableFlag, AppTimeUtil.GetNextCraftMachineResetTime(now), Words.Of("カードを あげよう！"));
        ShowWait(_missionNote, news.CanOrderFlag, AppTimeUtil.GetNextTeamMissionResetTime(now), Words.Of("ひとつ えらぼう！"));
    }

    /// <summary>Changes with the members.</summary>
    public void ShowPower(long power) => _teamPower.Text = power.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>Shows who was there last.</summary>
    public void ShowMembers(IEnumerable<DisplayData> members)
    {
        // Goes through a copy, because destroying a face may change the list of children during
        // the loop.
        foreach (var former in _faces.SceneObject.Children.ToArray())
            former.Destroy();
        foreach (var member in members.OrderByDescending(member => member.ActiveDateTime).Take(MostFaces))
            _faces.Add(new PlayerFace(62)).Show(member.UserId, member.IconId, member.UploadIconUrl);
    }

    /// <summary>
    /// The text is chosen anew from the time left, so a wait that runs out turns into the call
    /// without fresh news.
    /// </summary>
    private static void ShowWait(RestTime note, bool isFree, DateTimeOffset next, string call) =>
        note.StartCountDown(next, left => isFree || left <= TimeSpan.Zero ? call : TeamUtility.WriteWait(left));

    /// <summary>The part of the way to the next trophy that the team has gone.</summary>
    private static float? GetProgress(TrophyData trophy, MstTrophySeasonRecord season)
    {
        if (TeamUtility.GetSeasonTrophyRecords(season) is not { Count: > 0 } trophies)
            return null;
        // After the last trophy the next id is 0, and the gauge is full.
        if (TeamUtility.GetCurrentChallengeTrophyId(trophy, trophies) is var next && next < 1)
            return 1;

        // DispPoint is measured against the stretch between two trophies: with 100 reached, 250
        // next and 60 points it gives 60 / 150 = 0.4. Equal points would divide by zero.
        var (from, to) = (PointOf(trophy.TrohpyID), PointOf(next));
        return from == to ? 0 : Math.Clamp((float)trophy.DispPoint / (to - from), 0, 1);

        // An id that isn't found counts as 0 points, so a team without a trophy starts from 0.
        int PointOf(long id) => trophies.Find(each => each.Id == id)?.Point ?? 0;
    }

    private void ShowTrophy(TrophyData trophy)
    {
        // Only the last two digits count, held within 1 to 4, and the sprites start at 00: 302
        // gives 2 and "TreasureTrophy01_00".
        var rank = Math.Clamp(trophy.RankID % 100, 1, Cups);
        SpriteManager.GetTeamTrophy($"TreasureTrophy{rank - 1:00}_00", _trophyImage.Reveal);
        _trophyImage.Alpha = trophy.TrohpyID > 0 ? 1 : 0.4f;
        if (trophy.Rewardable)
        {
            // Found through the trophy and not by today's date, as its season may be over while
            // the reward can still be fetched.
            var season = MasterdataManager.Get<MstTrophySeasonRecord>(
                MasterdataManager.Get<MstTrophyRecord>(trophy.TrohpyID)?.TrophySeasonId ?? 0);
            SetTrophyTime(MstMessageEnum.ReceiveReward, season?.EndTime.AddDays(season.RewardDays));
        }
        else if (TeamUtility.GetCurrentTrophySeasonRecord() is { } season)
        {
            SetTrophyTime(MstMessageEnum.TeamTopTrophyWithinTime, season.EndTime);
            // Null means that the season has no trophies; the gauge then keeps its value.
            _trophyGauge.Value = GetProgress(trophy, season) ?? _trophyGauge.Value;
        }
        else
        {
            SetTrophyTime(MstMessageEnum.TeamTopTrophyOutsideTime, TeamUtility.GetNextTrophySeasonRecord()?.StartTime);
            _trophyGauge.Value = 0;
        }
    }

    private void SetTrophyTime(MstMessageEnum what, DateTime? until)
    {
        // No date, such as when no next season is known, hides the line.
        _trophyRemainTime.IsShown = until is not null;
        if (until is { } end)
            _trophyRemainTime.StartCountDown(end.InUtc(), left => $"{Message.Get(what)} {WriteLargestUnit(left)}");
    }

    /// <summary>
    /// Smaller units are dropped: 1 day 23 hours reads as 1 day. Under a minute still reads as 1
    /// minute, never 0.
    /// </summary>
    private static string WriteLargestUnit(TimeSpan left) => left switch
    {
        { Days: >= 1 } => $"{left.Days}{Message.Get(MstMessageEnum.Days)}",
        { Hours: >= 1 } => $"{left.Hours}{Message.Get(MstMessageEnum.Hours)}",
        _ => $"{Math.Max(1, left.Minutes)}{Message.Get(MstMessageEnum.Minutes)}",
    };
}
