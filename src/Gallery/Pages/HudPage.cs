/*
 * Runs a battle scene in which a component plays cards for the home player. Both public builders
 * differ only in the speed they pass on. AutoPlayer also serves as the source of the battle's
 * master tables, and it stands before the game scene in the returned list.
 */
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>A whole battle with its HUD. The own cards are played by themselves.</summary>
internal static class HudPage
{
    public static IEnumerable<SceneObject> Build() => Build(BattleLogicManager.SpeedType.Speed10);

    /// <summary>The same in a quarter of the time.</summary>
    public static IEnumerable<SceneObject> BuildQuick() => Build(BattleLogicManager.SpeedType.Speed40);

    private static IEnumerable<SceneObject> Build(BattleLogicManager.SpeedType speed)
    {
        Toolkit.Start();
        return [new AutoPlayer(speed).SceneObject, .. GameScene.Build()];
    }

    private sealed class AutoPlayer(BattleLogicManager.SpeedType speed) : Component, IBattleTables
    {
        /// <summary>
        /// Measured in the battle's TotalCounter, not in seconds, so a faster battle also brings
        /// faster play.
        /// </summary>
        private const int Breath = 25;

        private static readonly int[] _lanes = [4, 12, 20];

        private readonly MasterTables _master = MasterTables.Load();
        private readonly Random _dice = new(7);
        private int _last;

        IMasterRecord[] IBattleTables.Get(Type recordType) => _master.Get(recordType);

        /// <summary>
        /// Set at creation rather than in OnUpdate(), where the card records are already needed.
        /// </summary>
        protected override void OnCreated() => BattleMaster.Tables = this;

        protected override void OnUpdate()
        {
            const PlayerType me = PlayerType.PType_Home01;
            var logic = BattleLogicManager.Instance;
            if (logic.TotalCounter < _last + Breath)
                return;

            // Noted even if no card can be paid, so the next try comes 25 counts later.
            _last = logic.TotalCounter;
            logic.SetUpdateSpeed(speed);
            // Takes the first affordable one of the first four cards. A card without a record has
            // a null cost, which fails the comparison, and so it is passed over.
            if (logic.GetCards(me).Take(4).FirstOrDefault(card => card.MstCardRecord?.Cost <= logic.GetMp(me)) is { } card)
                ServerMediator.Current.UnitCreateRequest(_last, me, card.MstCardEnum, _lanes[_dice.Next(3)], 4);
        }
    }
}
