using Qel.Client.App;
using Qel.Client.Tests.Home;
using Scene = Qel.Client.App.HomeMultiSceneManager.Scene;

namespace Qel.Client.Tests;

/// <summary>The whole game, with the page of the decks open.</summary>
public abstract class DeckPageWorld : HomeWorld
{
    private protected DeckPageWorld() : base(ownsFirstLeague: true)
    {
        GoHome();
        GoTo(Scene.Deck);
    }

    protected static DeckEditManager Editor => DeckSequence.Instance.PlayerDeckEditManager;

    protected static IReadOnlyList<OwnUnitFrame> Deck => Editor.DeckListViewer.DeckViewer.DeckUnitFrames;

    /// <summary>Home may refuse for a while after its start.</summary>
    protected static void GoTo(Scene page)
    {
        StepUntil(() =>
        {
            Pages.ChangePageImmediate((int)page);
            return HomeMultiSceneManager.GetNowPage() == (int)page;
        });
        Step(120);
    }
}
