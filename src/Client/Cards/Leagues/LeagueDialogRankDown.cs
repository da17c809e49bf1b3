/*
 * Compares the league that the player has fallen to with the one above it and fills the window
 * with the difference. Init reads both through CalcLeagueParam, hands the values to the rows and
 * emblems, and starts the delayed fall of the new emblem. The static emblem methods also serve
 * LeagueEmblem, which draws both emblems here.
 */
namespace Qel.Client.App;

/// <summary>Tells that the player has fallen one league, and what is allowed less from now on.</summary>
public sealed partial class LeagueDialogRankDown : DialogContents
{
    /// <summary>By the stadium of the league.</summary>
    private static readonly string[] _emblemBaseImage =
    [
        "Emblem_LeagueRankD_Base", "Emblem_LeagueRankD_Base", "Emblem_LeagueRankC_Base", "Emblem_LeagueRankB_Base", "Emblem_LeagueRankA_Base",
    ];

    /// <summary>
    /// An unknown league gives an empty LeagueParam; one without a look or a deck rule gets an
    /// empty name or limits of 0, so callers needn't check for null.
    /// </summary>
    public static LeagueParam CalcLeagueParam(long leagueId)
    {
        if (DataManager.GetMstLeagueRecord(leagueId) is not { } league)
            return new LeagueParam();

        var (look, rule) = (league.GetLeagueId(), MasterdataManager.Get<MstDeckRuleRecord>(league.DeckRule));
        return new LeagueParam
        {
            Name = look?.GetName() ?? "", LvCap = rule?.CardLevelCap ?? 0, DrawUnitNum = rule?.DrawcardLimit ?? 0,
            PtTo = league.PtTo, MstLeagueRecord = league, MstLeagueIDRecord = look,
        };
    }

    /// <summary>The emblem comes in the colour of the league.</summary>
    public static void SetLeagueEmblem(Image? image, MstLeagueIdRecord? league)
    {
        if (!image.IsAlive() || league is null)
            return;

        image.Color = Color.Parse(league.Color) ?? Color.White;
        Load(image, league.GetEmblemPath(image.Rect.Size.X));
    }

    /// <summary>What the emblem stands on tells the stadium.</summary>
    public static void SetLeagueEmblemBase(Image? image, MstLeagueRecord? league)
    {
        // StadiumId is the index: 0 and 1 share a base, 3 takes the fourth name. Beyond the table
        // the lookup gives null and the image stays as it is.
        if (image.IsAlive() && league is not null && _emblemBaseImage.ElementAtOrDefault((int)league.StadiumId) is { } name)
            Load(image, "2D/Emblem/" + name);
    }

    /// <param name="newLeagueId">The league below the former one.</param>
    public void Init(long newLeagueId)
    {
        Audio.Se.Play(Audio.SeConstants.se_stagerank_down);
        // Takes for granted that league ids are consecutive and rise with rank: a fall to 4 is
        // compared with 5.
        var (now, former) = (CalcLeagueParam(newLeagueId), CalcLeagueParam(newLeagueId + 1));
        var league = Message.Get(MstMessageEnum.League);
        _fromToRank.Text = $"{former.Name}{league} >> {now.Name}{league}";
        _playerLevelMax.Show(former.LvCap, now.LvCap);
        _cardLevelMax.Show(former.LvCap, now.LvCap);
        _drawUnitNum.Show(former.DrawUnitNum, now.DrawUnitNum);
        _currEmblem.Show(now.MstLeagueRecord);
        _prevEmblem.Show(former.MstLeagueRecord);
        StartRoutine(StartAnimation());
    }

    private static void Load(Image image, string path)
    {
        // Keeps the former picture out of sight while the new one loads.
        image.Enabled = false;
        SpriteManager.GetSprite(path, image.Reveal);
    }

    private IEnumerator StartAnimation()
    {
        // The rows sink as soon as Init fills them; the emblem follows a second later.
        yield return Wait.Seconds(1);
        _anim.SetTrigger(Down);
    }
}
