/*
 * Leads from the battle button into a league battle and keeps its gold display up to date.
 * InitBattleStartButton picks the gold row valid at the last login and sets the button's face and
 * balloon; OnUpdate then counts down and takes both away at the end. StartNetBattle checks page,
 * login and decks before the entry is sent. The balloon stays away after a tap by a flag in this
 * object, and after a tap or SetBattleStartBalloonOff by a stored time.
 */
using System.Globalization;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>
/// The way from the league page into a battle that counts. While wins bring gold the button shows how much is still to be
/// had today, and a balloon says for how long.
/// </summary>
public sealed partial class LeagueBattleStart : QelElement
{
    private const string GOLD_BOOST_TIME_KEY = "App.Home.Balloon.GoldBoostTime";

    private readonly Func<bool> _checkInput;
    private MstLeagueBattleRewardBaseRecord? _goldBoostRecord;
    /// <summary>
    /// The remaining time for which the balloon's text was last written; it spares writing the same
    /// text again on each update.
    /// </summary>
    private TimeSpan _goldBoostTimeSpan;
    /// <summary>
    /// Once set it stays set in this object, and InitBattleStartButton then leaves the balloon as
    /// it is.
    /// </summary>
    private bool _battleStartBalloonClicked;

    private static DataManager Data => DataManager.Instance;

    private static HomeDataManager Decks => HomeDataManager.Instance;

    /// <summary>
    /// Both amounts have to be above zero; a row with either at 0 counts as no boost.
    /// </summary>
    private bool IsBoosted => TutorialManager.IsFinished() && _goldBoostRecord is { WinGold: > 0, WinGoldPerDay: > 0 };

    /// <summary>Chooses what the button and its balloon show from now on.</summary>
    public void InitBattleStartButton()
    {
        // The time of the last login decides, so the choice stays the same until the next login,
        // while the countdown runs on the server's present time.
        var now = Data.LastLoginTime.UtcDateTime;
        _goldBoostRecord = MasterdataManager.All<MstLeagueBattleRewardBaseRecord>()
            .FirstOrDefault(row => row.IsDefault == 0 && row.Start <= now && now < row.End);
        ShowFace(IsBoosted);
        if (_battleStartBalloonClicked)
            return;

        var campaign = MasterdataManager.All<MstMasteryBaseRecord>()
            .FirstOrDefault(row => row.IsDefault == MstBoolEnum.False && row.Start <= now && now < row.End);
        // Gold goes before a campaign. Its balloon opens empty, because UpdateTextDayNum fills in
        // the time a few lines below.
        if (IsBalloonDue() && (IsBoosted || campaign is not null))
            OpenBalloon(IsBoosted ? "" : campaign?.Text ?? "");
        else
            _battleStartBalloon.Close();
        // The seconds part of this value is -5, which a time still running can't have, so the call
        // that follows writes the text at once.
        _goldBoostTimeSpan = TimeSpan.MinValue;
        UpdateTextDayNum();
    }

    /// <summary>Whoever has begun a battle doesn't need the hint any more today.</summary>
    public void SetBattleStartBalloonOff()
    {
        // The click flag isn't touched here; it is the stored time that keeps the balloon from
        // opening again before the next relogin time.
        _battleStartBalloon.Close();
        NoteTime();
    }

    /// <summary>Enters a league battle, if the league allows the player's decks. A new day may have brought a new season.</summary>
    public void StartNetBattle()
    {
        // When the relogin check answers true the tap ends here, before any deck is looked at.
        if (!_checkInput() || Relogin.Check())
            return;

        // During the tutorial the decks aren't checked, and the empty list leads straight into the
        // battle.
        var banned = TutorialManager.IsFinished()
            ? Decks.CheckCanNotUseLeagueDeckIndexes(UserDataSingleton.Instance.userData.LeagueId)
            : [];
        // With five decks, no banned one starts the battle, five banned ones only bring a message,
        // and one to four bring a warning with a way on.
        if (banned.Length == 0)
            StartRoutine(StartNetBattleEnumerator());
        else if (banned.Length >= Decks.GetDeckNum())
            DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.ViolateRegulation, MstMessageEnum.MastersLeagueError).Ok());
        else
            WarnOf(banned);
    }

    protected override void OnUpdate() => UpdateTextDayNum();

    /// <summary>
    /// Due when the first relogin time after the stored one has passed, and only after all gym
    /// tutorials.
    /// </summary>
    private static bool IsBalloonDue() =>
        TutorialManager.IsFinishedAllGym()
        && AppTimeUtil.GetNextReloginTime(Config.Prefs.GetTime(GOLD_BOOST_TIME_KEY)) < TimeUtil.ServerTime;

    private static void NoteTime()
    {
        Config.Prefs.SetTime(GOLD_BOOST_TIME_KEY, TimeUtil.ServerTime);
        Config.Prefs.Save();
    }

    private void OpenBalloon(string text)
    {
        _battleStartBalloon.Open(text);
        _battleStartBalloon.AddClickLister(() =>
        {
            _battleStartBalloonClicked = true;
            NoteTime();
        });
    }

    /// <summary>The balloon counts the time down, and the gold goes with its end.</summary>
    private void UpdateTextDayNum()
    {
        // Without a boost there is nothing to count, and a campaign's text in the balloon is left
        // alone.
        if (_goldBoostRecord is null || !IsBoosted)
            return;

        // The end carries no offset of its own and is read as UTC.
        var remaining = new DateTimeOffset(_goldBoostRecord.End, TimeSpan.Zero) - TimeUtil.ServerTime;
        // This runs on each update, but only a change of the seconds goes further: from 5.9 to 5.1
        // seconds nothing happens, at 4.9 the text is written anew.
        if (remaining.Seconds == _goldBoostTimeSpan.Seconds)
            return;

        _goldBoostTimeSpan = remaining;
        if (remaining > TimeSpan.Zero)
        {
            _battleStartBalloon.SetText(Message.Get(MstMessageEnum.LeagueGoldBoost) + " " + AppTimeUtil.CreateTimeMessage(remaining));
            return;
        }

        ShowFace(isBoosted: false);
        _battleStartBalloon.Close();
    }

    private void ShowFace(bool isBoosted)
    {
        _battleStartGold.IsShown = isBoosted;
        if (!isBoosted || _goldBoostRecord is not { } boost)
            return;

        // The server tells what is left, the button shows what is won: a limit of 500 with 350
        // left gives 150. Without that information all counts as left, which gives 0.
        var won = boost.WinGoldPerDay - (Data.MastersRewardGoldInfo?.RemainingGold ?? boost.WinGoldPerDay);
        // If more is left than the limit allows, the difference is negative and shows as 0.
        _battleStartGoldCurrent.Text = Math.Max(0, won).ToString(CultureInfo.InvariantCulture);
        _battleStartGoldMax.Text = string.Create(CultureInfo.InvariantCulture, $"/{Math.Max(0, boost.WinGoldPerDay)}");
    }

    /// <summary>With another deck it may go on.</summary>
    private void WarnOf(int[] banned)
    {
        // Decks are counted from 0 but shown from 1 with two digits, so 0 and 2 become 01 and 03.
        var list = "DECK " + string.Concat(banned.Select(page => string.Create(CultureInfo.InvariantCulture, $" {page + 1:00}"))) + "\n";
        // First would throw on an empty sequence. StartNetBattle comes here only with fewer banned
        // entries than decks, so at least one index is left.
        var allowed = Enumerable.Range(0, Decks.GetDeckNum()).Except(banned).First();
        var warning = new Dialog.Element(
            Message.Get(MstMessageEnum.ViolateRegulation), Message.Get(MstMessageEnum.MastersLeagueWarning, list));
        DialogManager.OpenModeless(warning.Cancel().Ok(_ =>
        {
            // The allowed deck is selected before the entry is sent. Cancel leaves the selection
            // as it was.
            Decks.ChangeSelectDeck(allowed);
            StartRoutine(StartNetBattleEnumerator());
            return true;
        }));
    }

    private static IEnumerator StartNetBattleEnumerator()
    {
        // The callback fills this while the routine waits for the request. If it is still null
        // afterwards, neither a battle nor a message follows.
        ProtocolCmdAppResponse? reply = null;
        yield return ProtocolHome.Instance.SendBattleEntry(BattleType.Masters, answer => reply = answer);
        if (reply is { ResCode: Success })
            HomeMatcihngManager.Instance.StartMastersLeague();
        else if (reply is not null)
            ModelessManager.ShowMessage(Message.GetErrorMessage(reply.ResCode) is { Length: > 0 } text ? text : reply.Message ?? "");
    }
}
