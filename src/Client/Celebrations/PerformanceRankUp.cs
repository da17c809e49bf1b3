using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// Tells of a league that was reached: what it is called, what it allows, and whose stadium the player moves into. A timeline
/// plays it, and a tap goes ahead in that.
/// </summary>
public sealed partial class PerformanceRankUp : Element
{
    /// <summary>Part of the entrance after which the new stadium comes.</summary>
    private const float ARENALOAD_SECOND = 0.5f;

    private const float FrameRate = 60;

    // Where taps lead, in frames.
    private const int SkipFirst = 359;
    private const int SkipSecond = 429;
    private const int SkipThird = 630;
    private const int SkipFourth = 699;

    private ArenaLoadState _arenaLoadState = ArenaLoadState.Done;
    private LeagueParam _currParam = new();
    private LeagueParam _prevParam = new();

    public enum ArenaLoadState
    {
        None,
        Update,
        Done,
    }

    /// <summary>The league has a stadium that the player has never seen.</summary>
    public bool MajorRankUp { get; set; }

    /// <summary>Players may reach a higher level.</summary>
    public bool PlayerLevelMaxArrow { get; private set; }

    /// <summary>And so may cards.</summary>
    public bool CardLevelMaxArrow { get; private set; }

    /// <summary>Decks may hold more cards that draw.</summary>
    public bool DrawUnitNumArrow { get; private set; }

    /// <summary>Takes the taps.</summary>
    public SceneObject gameObjectTap { get; private set; } = null!; // set by Init

    public TimelinePlayer? Director { get; set; }

    public void Init(long leagueID, long rankPoint, SceneObject goTap)
    {
        gameObjectTap = goTap;
        BackKey.Bans.RemoveReferenceAll(this);
        BackKey.Bans.AddReference(this);
        _currParam = LeagueDialogRankDown.CalcLeagueParam(leagueID);
        _prevParam = LeagueDialogRankDown.CalcLeagueParam(leagueID - 1);
        _fromToRank.Text = _currParam.Name;
        _pointNow.Text = Write(rankPoint);
        _pointMax.Text = "/" + Write(DataManager.GetNextLeagueReachPoint(leagueID - 1));
        PlayerLevelMaxArrow = _playerLevelMax.Show(_prevParam.LvCap, _currParam.LvCap);
        CardLevelMaxArrow = _cardLevelMax.Show(_prevParam.LvCap, _currParam.LvCap);
        DrawUnitNumArrow = _drawUnitNum.Show(_prevParam.DrawUnitNum, _currParam.DrawUnitNum);
        LeagueDialogRankDown.SetLeagueEmblem(_currEmblem, _currParam.MstLeagueIDRecord);
        LeagueDialogRankDown.SetLeagueEmblem(_prevEmblem, _prevParam.MstLeagueIDRecord);
        _congBalloon.Text = Message.Get(_currParam.MstLeagueRecord?.StadiumId switch
        {
            2 => MstMessageEnum.LeagueUpDBalloon,
            3 => MstMessageEnum.LeagueUpCBalloon,
            4 => MstMessageEnum.LeagueUpBBalloon,
            _ => MstMessageEnum.LeagueUpABalloon,
        });
        _arenaLoadState = ArenaLoadState.None;
    }

    /// <summary>A tap: on to the next moment. The congratulation is only for those who have come into a new stadium.</summary>
    public void Skip()
    {
        if (_arenaLoadState != ArenaLoadState.Done || !Director.IsAlive())
            return;

        var (first, second, third, fourth) = (SecondsOf(SkipFirst), SecondsOf(SkipSecond), SecondsOf(SkipThird), SecondsOf(SkipFourth));
        if (Director.Time < first)
            Director.Time = first;
        else if (Director.Time < second)
            Director.Time = MajorRankUp ? second : fourth;
        else if (Director.Time < third)
            SkipCongratulation(Director, third);
        else if (Director.Time < fourth)
            Director.Time = fourth;
    }

    /// <summary>As many stars as the league's name counts; null for a name without a number, or with several.</summary>
    public SceneObject? GetNullStar() => string.Concat(_currParam.Name.Where(sign => sign is >= '1' and <= '3')) switch
    {
        "1" => _nullStar_01.SceneObject,
        "2" => _nullStar_02.SceneObject,
        "3" => _nullStar_03.SceneObject,
        _ => null,
    };

    public void DestroyAll()
    {
        gameObjectTap.Destroy();
        SceneObject.Destroy();
    }

    protected override void OnUpdate()
    {
        if (_arenaLoadState != ArenaLoadState.None || _anim.NormalizedTime <= ARENALOAD_SECOND)
            return;

        _arenaLoadState = ArenaLoadState.Update;
        if (ArenaModelManager.Exists)
        {
            var league = UserDataSingleton.Instance.userData.LeagueId;
            ArenaModelManager.Instance.SetDirty(ArenaModelManager.ModelType.League, league, MstRivalGroupEnum.INVALID);
        }
        _arenaLoadState = ArenaLoadState.Done;
    }

    protected override void OnDisabled()
    {
        if (_arenaLoadState == ArenaLoadState.Update)
            DestroyAll();
    }

    protected override void OnDestroyed() => BackKey.Bans.RemoveReferenceAll(this);

    private static double SecondsOf(int frames) => frames / FrameRate;

    private static string Write(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>A jump over the beginning of its voice must not lose that.</summary>
    private static void SkipCongratulation(TimelinePlayer director, double to)
    {
        if (director.Timeline?.Find("Audio_Congratulation_Voice") is { Clips: [var voice, ..] } && director.Time < voice.Start)
            Audio.Voice.Play(Audio.VoiceConstants.voice_congratulation);
        director.Time = to;
    }
}
