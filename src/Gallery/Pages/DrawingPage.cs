/*
 * Runs a battle in which each card that can draw is shown in turn. Artist waits for the battle to
 * begin, quiets it with debug flags, and sorts the stars so that each kind comes early. For each
 * star Show clears the field, places it with three enemies, and draws a line from it by feeding
 * pointer events into Input, so the game's own input handling takes part. The loop never ends, and
 * the flags and the camera setting it changes are shared by the whole battle.
 */
using System.Collections;
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Game;

/// <summary>
/// Every star in turn: the mouse draws a line from it, and the star carries it out against a few enemies. The camera
/// follows every other one.
/// </summary>
internal static class DrawingPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Tables that are already set are kept.
        BattleMaster.Tables ??= new StagePage.Tables();
        return [new Artist().SceneObject, .. GameScene.Build()];
    }

    private sealed class Artist : Component
    {
        private const PlayerType Me = PlayerType.PType_Home01;
        private const PlayerType Enemy = PlayerType.PType_Visitor01;
        private const float StrokeSeconds = 0.9f;
        private const float SecondsToSee = 3.5f;

        /// <summary>
        /// Switched on once and left on, so that time, opponents, towers and mana don't disturb the
        /// show. The flags that change from star to star are set in Show.
        /// </summary>
        private static readonly DEBUG_FLAG_TYPE[] _peace =
        [
            DEBUG_FLAG_TYPE.Dbg_TimeStop, DEBUG_FLAG_TYPE.Dbg_CpuStop,
            DEBUG_FLAG_TYPE.Dbg_MinionStop, DEBUG_FLAG_TYPE.Dbg_TowerInvincible,
            DEBUG_FLAG_TYPE.Dbg_TowerNoAttack, DEBUG_FLAG_TYPE.Dbg_CannonNoAttack,
            DEBUG_FLAG_TYPE.Dbg_HomeMana_Max, DEBUG_FLAG_TYPE.Dbg_VisitorMana_Max,
        ];

        /// <summary>
        /// Places for the enemies, near the star, which stands at 12, 6 and draws towards greater
        /// Z.
        /// </summary>
        private static readonly (int X, int Z)[] _targets = [(11, 9), (14, 10), (9, 11)];

        private static BattleLogicManager Logic => BattleLogicManager.Instance;

        protected override void OnStart() => StartRoutine(Run());

        private static IEnumerator Run()
        {
            // Both are needed: flags and units require a running battle, and drawing requires a
            // camera that is already being updated.
            yield return Wait.Until(() => GameSequence.Instance.IsDuringaBattle && GameCamera.Instance.EnableUpdate);
            foreach (var flag in _peace)
                Logic.SetDebugFlag(flag, true);
            yield return Wait.Seconds(1);

            // One of each kind comes first.
            var stars = MasterdataManager.All<MstCardRecord>()
                .Select(card => (Card: card, Draw: DrawOf(card)))
                .Where(star => star.Draw is not null)
                .GroupBy(star => star.Draw!.ParamType)
                .SelectMany(kind => kind.Select((star, i) => (star.Card, Round: i)))
                .OrderBy(star => star.Round)
                .Select(star => (MstCardEnum)star.Card.Id)
                .ToArray();
            // Starts over after the last star and needs at least one. Show is yielded, so the next
            // star waits for the one before.
            for (var i = 0; ; i = (i + 1) % stars.Length)
            {
                // On for odd places. With an even number of stars each one keeps its setting in
                // every round, with an odd number the first and last are both without.
                GameCamera.DrawCamActEnable = i % 2 == 1;
                yield return Show(stars[i]);
            }
        }

        /// <summary>
        /// Looks through the card's units and takes the first draw record found. A missing unit is
        /// looked up as id 0. Null means that the card doesn't draw and is left out.
        /// </summary>
        private static MstDrawRecord? DrawOf(MstCardRecord card) => new CardBase.Data((MstCardEnum)card.Id, 1).MstUnitRecords
            .Select(unit => MasterdataManager.Get<MstDrawRecord>(unit?.DrawId ?? 0)).FirstOrDefault(draw => draw is not null);

        private static IEnumerator Show(MstCardEnum card)
        {
            // Removes what the last star has left, and the wait gives that time to happen before
            // new units come.
            Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_AllUnitKill, true);
            yield return Wait.Seconds(1.5f);
            // Keeps the units still until the line is drawn. It is lifted right after the stroke,
            // so the star can carry it out.
            Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_AiStop, true);
            ServerMediator.Current.UnitCreateDirect(Me, card, 12, 6);
            foreach (var (x, z) in _targets)
                ServerMediator.Current.UnitCreateDirect(Enemy, MstCardEnum.MOUSE, x, z);

            UnitDrawBase? star = null;
            // IsReady also stores the star it finds. The wait ends when that one is ready, or
            // after 20 seconds.
            for (var left = 20f; left > 0 && !IsReady(); left -= Time.Delta)
                yield return null;
            // The loop may have ended by time alone, so the state is checked again. A star that
            // never got ready is skipped.
            if (!IsReady())
                yield break;

            yield return Draw(star!); // just found
            Logic.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_AiStop, false);
            // Each further stroke sets the time back to the full 3.5 seconds, so a star with
            // several links is shown until none has come for that long.
            for (var left = SecondsToSee; left > 0; left -= Time.Delta)
            {
                yield return null;
                if (NextLink().IfAlive() is not { } link)
                    continue;

                yield return Draw(link);
                left = SecondsToSee;
            }

            // Searches anew at each call, as the unit may appear some frames after it was ordered.
            // The checks for being alive come first, because the later ones use the object.
            bool IsReady()
            {
                star = GameManager.Instance.UnitList.OfType<UnitDrawBase>()
                    .FirstOrDefault(unit => unit.Playertype == Me && unit.CardId == card);
                return star.IsAlive() && star.IsStateToDraw() && star.DrawCtrl.IsAlive() && star.DrawCtrl.IsDrawGaugeOk();
            }
        }

        /// <summary>A draw that has stopped and may be continued.</summary>
        private static UnitDrawDrawBullet? NextLink() => GameManager.Instance.DBulletList
            .Select(draw => draw.SceneObject.Get<UnitDrawDrawBullet>()).FirstOrDefault(link => link.IsAlive() && link.IsStateToDraw());

        /// <summary>A bowed line, as a hand draws it.</summary>
        private static IEnumerator Draw(UnitDrawBase star)
        {
            // The start is remembered, so the line keeps its shape even if the star moves
            // meanwhile.
            var from = star.Transform.Position;
            Point(InputKind.PointerDown, from);
            for (var time = 0f; time < StrokeSeconds; time += Time.Delta)
            {
                // One frame passes before each move, so the game sees the pointer down first and
                // then a series of points.
                yield return null;
                var part = time / StrokeSeconds;
                // Part runs from 0 towards 1. The line bows out to 1.6 at about part 0.38, then
                // swings back across to about -1.29 at the end, while Z grows evenly to 4.5.
                Point(InputKind.PointerMove, from + new Vector3(1.6f * MathF.Sin(part * MathF.PI * 1.3f), 0, 4.5f * part));
            }

            yield return Wait.Seconds(0.5f);
            // The loop stops just short of part 1, so the release is placed at the exact end of
            // the curve.
            Point(InputKind.PointerUp, from + new Vector3(1.6f * MathF.Sin(MathF.PI * 1.3f), 0, 4.5f));
        }

        /// <summary>
        /// Works out the screen position at each call, so the points stay right on the field while
        /// the camera moves. The place is lifted by 0.1 above the given height.
        /// </summary>
        private static void Point(InputKind kind, Vector3 place)
        {
            var screen = GameCamera.Instance.Camera.WorldToScreen(place + new Vector3(0, 0.1f, 0));
            Input.Feed(new InputEvent(kind) { Position = new(screen.X, screen.Y) });
        }
    }
}
