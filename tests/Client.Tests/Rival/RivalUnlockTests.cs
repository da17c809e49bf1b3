/*
 * Takes a player from the closed page to the open one: asking for it first gives a warning, then a
 * won battle lifts him into the league and home announces the unlocking once. After that the same
 * request opens the page.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Master;
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Master;

namespace Qel.Client.Tests.Rival;

/// <summary>A player who is a win away from the third league, where rivals and tri-arena open.</summary>
public sealed class RivalUnlockTests() : RivalWorld(Points)
{
    private const long Points = 390;

    [Theory]
    [InlineData(2)]
    [InlineData(9)] // the tri-arena is on
    public void The_page_opens_in_front_of_who_gets_into_its_league(int day)
    {
        MoveTo(day, 12);
        GoHome();
        Ask();
        StepUntil(() => Messages.Length > 0);
        Assert.Equal(
            Message.Get(MstMessageEnum.NotUnlockServiceWarning, MasterdataManager.Get<MstLeagueIdRecord>(3)!.GetName()),
            Messages[0]);

        SetPoints(); // a season of the league may have ended meanwhile
        Book(BattleType.Masters, isWon: true);
        Run(new ProtocolGame().SendGetBattleResult(new BattleBookKeepData()));
        // Cleared so that the check below counts just what is seen from this homecoming on.
        Seen.Clear();
        SequenceManager.Instance.LoadHome();
        // Home must be left before its main state is waited for, or the old one could satisfy the
        // wait.
        StepUntil(() => !HomeSequence.Exists || !HomeSequence.IsStateMain());
        StepUntil(() =>
        {
            CloseAll();
            if (Engine.Time.FrameCount % 10 == 0)
                Tap();
            return HomeSequence.IsStateMain() && Title is null && !IsAsking;
        });
        Assert.Single(Seen, Message.Get(MstMessageEnum.UnlockServiceTitle));
        Assert.False(FooterManager.Instance.NeedPerformance);
        Step(40);
        Ask();
        StepUntil(() => IsThere);
    }

    /// <summary>
    /// Sets the points in the server's store just before the battle is booked, so that one win is
    /// again enough to climb.
    /// </summary>
    private void SetPoints()
    {
        var server = Wire.Server;
        var (user, state) = server.Players.Load(UserDataSingleton.Instance.userData.UserId);
        user.DisplayData!.Point = Points;
        server.Players.Save(user, state);
    }
}
