/*
 * Plays two training battles in one session, from the deck page through a forced win and its
 * result back to home. Loading and fighting go on over many frames, so StepUntil waits for the
 * state that the next click needs. The second round starts from the home that the first one has
 * left, and thus shows whether the way can be gone again.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Home;

/// <summary>From home into battles and back, by mouse.</summary>
public sealed class JourneyTests : HomeWorld
{
    /// <summary>Below the board, where some results have their button.</summary>
    private static readonly Vector2 _foot = new(640, 66);

    [Fact]
    public void Training_leads_over_its_result_back_home_again_and_again()
    {
        GoHome();
        for (var round = 0; round < 2; round++)
        {
            Pages.ChangePageImmediate((int)HomeMultiSceneManager.Scene.Deck);
            StepUntil(() => Pages.IsEndFooterAnimation);
            Hand.Click(Components.Find<DeckButtonManager>()!.SceneObject.GetAllBelow<OvButton>().Last());
            StepUntil(() => Components.Find<DeckTrainingDialog>() is not null);
            Hand.Click(Components.Find<DeckTrainingDialog>()!.SceneObject.GetBelow<OvButton>()!);
            StepUntil(() => GameSequence.Exists && GameSequence.Instance.IsDuringaBattle);
            BattleLogicManager.Instance.SetDebugFlag(DEBUG_FLAG_TYPE.Dbg_ForceHomeWin, true);
            StepUntil(() => Result.Exists);
            StepUntil(() =>
            {
                // The result may go between two polls, so its existence is asked anew before each
                // tap.
                if (Result.Exists)
                    Tap(_foot);
                return HomeSequence.IsStateMain();
            });
            Assert.False(Result.Exists || GameSequence.Exists);
        }
    }

    private static void Tap(Vector2 place)
    {
        // Press and release lie two steps apart.
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = place });
        Step(2);
        Hand.Release(place);
    }
}
