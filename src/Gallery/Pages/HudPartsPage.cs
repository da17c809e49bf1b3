/*
 * Adds a component to the running HudPage battle that triggers rare HUD effects one by one.
 * Showman keeps a clock and the index of the next act; OnUpdate() runs one entry of Acts whenever
 * its time has come, until the list is used up. The order counts: side effects come in before they
 * go out, the surrender of dialogs follows the click that opens them, and the end of the battle is
 * last.
 */
using Qel.Client.App;
using Qel.Client.App.Sequence.Game.UI.Score;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>What the HUD shows only now and then, one thing after the other, over a running battle.</summary>
internal static class HudPartsPage
{
    public static IEnumerable<SceneObject> Build() => [.. HudPage.Build(), new Showman().SceneObject];

    private sealed class Showman : Component
    {
        private const float First = 0.8f;
        private const float Step = 2;

        /// <summary>
        /// Starts below zero so that the first act comes 0.8 seconds into the battle. Act n,
        /// counted from 0, is due at 0.8 + 2n seconds; the last, number 22, at 44.8.
        /// </summary>
        private float _time = -First;
        private int _next;

        private static LimitTimeManager Clock => LimitTimeManager.Instance;

        /// <summary>
        /// The list is made anew at each read, but its entries look up their managers only when
        /// they run. An empty act is a pause that gives the one before it two more seconds.
        /// </summary>
        private static IReadOnlyList<Action> Acts =>
        [
            () => BattleUiManager.Instance.CreateGameStartPlayerName("アオイ", "Forest Bear"),
            () => Clock.MpUpTime.Play(false, 60, 2, 2, null),
            () => Clock.Rule.PlayMpRuleAnimation(2),
            () => Clock.Rule.PlayMinionRuleAnimation(1),
            () => { Clock.SideCnt.PlayIn(); Clock.SideFlashBg.Play(); },
            () => Clock.StopBg.Play(isReconnect: false),
            () => { Clock.SideCnt.PlayOut(); Clock.SuddenDeathTime.Play(); Clock.SuddenDeathTimeBg.Play(); },
            () => Clock.LimitTimeCount.Play(4),
            () => ScoreManager.Instance.DestroyEvent(Tower(isMine: false, 0)),
            () => { },
            () => ScoreManager.Instance.DestroyEvent(Tower(isMine: true, 1)),
            () => { },
            () => ScoreManager.Instance.ScoreBallon.Play(isPlayer: true),
            ShowLabels,
            () => CountHits(1, 7),
            () => CountHits(2, 23),
            () => { },
            () => ChatManager.Instance.SetStamp(PlayerType.PType_Visitor01, 1006),
            () => ChatManager.Instance.SetStamp(PlayerType.PType_Visitor01, 2),
            () => BattleUiManager.Instance.PlayIntoText(Message.Get(MstMessageEnum.BackKeyDisable), default),
            () => ButtonManager.Instance.DefaultButton.CloseButton.Click(),
            DialogManager.ForceCloseAll,
            () => BattleUiManager.Instance.StartRoutine(BattleUiManager.Instance.BattleEnd()),
        ];

        protected override void OnUpdate()
        {
            // The clock stands still outside a battle, so loading and opening don't use up acts.
            if (!GameSequence.Instance.IsDuringaBattle)
                return;

            _time += Time.Delta;
            if (_time < _next * Step || _next >= Acts.Count)
                return;

            // The index moves on before the act is called, so an act that throws isn't run again.
            Acts[_next++]();
        }

        /// <summary>
        /// The comparison reads from the left: whether the tower is home's must equal isMine.
        /// First() throws if no tower fits the lane and side.
        /// </summary>
        private static TowerBase Tower(bool isMine, int lane) => GameManager.Instance.TowerList
            .First(tower => tower.LaneId == lane && tower.Teamtype == TeamType.TType_Home == isMine);

        /// <summary>
        /// Counts up once for each hit and then ends the count under the same draw number.
        /// </summary>
        private static void CountHits(int draw, int hits)
        {
            for (var i = 0; i < hits; i++)
                DrawHitCountManager.Instance.CountUp(draw);
            DrawHitCountManager.Instance.CountOut(draw);
        }

        private static void ShowLabels()
        {
            UnitMpManager.Instance.CreateUnitMpUpdatePos(new(-5, 0, 0), TeamType.TType_Home, 2);
            UnitMpManager.Instance.CreateUnitMpUpdatePos(new(-3, 0, 0), TeamType.TType_Visitor, -4);
            BattleUiManager.Instance.CreateUiUnitDrawCount(new(3, 0, 0), TeamType.TType_Home, 1);
            BattleUiManager.Instance.CreateDrawBreakInfo(new(6, 0, 0));
            UnitTimerManager.Instance.Play(new(0, 0, 2), PlayerType.PType_Home01, 2);
            // Taken away after one step, so that the name is gone about when the next act begins.
            var name = UnitNameManager.Instance.Create();
            name.Set("Stargazer Cat", 4);
            name.SceneObject.DestroyAfter(Step);
        }
    }
}
