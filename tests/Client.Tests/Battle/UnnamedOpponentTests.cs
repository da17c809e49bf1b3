/*
 * Plays 1200 counts of a battle while one of the two tables for the computer's player comes back
 * empty, and checks that a named opponent with a tower, eight cards and units on the field is
 * there all the same.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle;

/// <summary>Master tables that have forgotten who plays for the computer.</summary>
public sealed class UnnamedOpponentTests : BattleWorld
{
    [Theory]
    [InlineData(typeof(MstTrainingComRecord))]
    [InlineData(typeof(MstTrainingComDeckRecord))]
    public void Somebody_plays_all_the_same(Type missing)
    {
        IBattleTables tables = this;
        // The gap must be in place before Begin. The missing table is answered with an empty list,
        // not with null.
        MasterdataManager.Fill(type => type == missing ? [] : tables.Get(type));
        Begin();
        Logic.CalcLogicCount(1200);
        MasterdataManager.Fill(tables.Get);

        var computer = (ServerMediatorLocal)ServerMediator.Current;
        Assert.NotNull(computer.TrainingComRec.ComName);
        Assert.Equal(
            (50002, 8),
            (computer.GetTowerData(PlayerType.PType_Visitor01).TowerId, computer.GetCardList(PlayerType.PType_Visitor01).Count));
        Assert.Contains(Logic.Work.team[1].players[0].unitBases[..].ToArray(), unit => unit.cardID != 0);
    }
}
