/*
 * Times the card pages of the gallery in this process. A measurement opens one of two pages, waits
 * until its data is there, does what a player would do, and passes the result through Close, which
 * ends the visit. Scrolling and buttons use the deck page; card information, memory and status
 * lines use the other. Show opens the dialog of a card, and Look also waits for its model and
 * closes it again.
 */
using System.Diagnostics;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Bench.GalleryVisit;

namespace Qel.Bench;

/// <summary>What a player waits for among his cards, without the drawing.</summary>
internal static class CollectionBars
{
    private const int Frames = 600;
    private const int Levels = 20;

    public static IReadOnlyList<Bar> All { get; } =
    [
        new("All cards scrolling", 2, "ms", () => MeasureScrolling(times => times.Order().ElementAt(Frames / 2))),
        new("Longest frame while all cards scroll", 33, "ms", () => MeasureScrolling(times => times.Max())),
        new("Longest frame when cards are filtered or sorted", 50, "ms", MeasureButtons),
        new("A card's information, readable", 300, "ms", () => MeasureInfo(info => !info.UnitStatusRoot.IsEmpty)),
        new(
            "A card's information, with its model", 1000, "ms",
            () => MeasureInfo(info => Components.Find<ModelStudio>() is { IsModelInit: true })),
        new("Memory that a second look at every card leaves behind", 5, "MB", MeasureSecondRound),
        new("Status lines of all cards at all levels", 1000, "ms", MeasureStatus),
    ];

    private static DeckEditManager Editor => DeckSequence.Instance.PlayerDeckEditManager;

    /// <summary>
    /// Exists is asked first because Editor goes through the sequence's Instance.
    /// </summary>
    private static void OpenDecks() => Open("Decks", () => DeckSequence.Exists && Editor.UnitList.Count > 0);

    private static void OpenCards() => Open("CardInfo", () => HomeDataManager.Exists && !AssetManager.Instance.IsLoading);

    /// <summary>
    /// The choice boils 600 frame times down to one: the median, which is element 300 in order, or
    /// the maximum. The grid turns round every 100 frames.
    /// </summary>
    private static double MeasureScrolling(Func<double[], double> choose)
    {
        OpenDecks();
        return Close(choose(MeasureFrames(
            Frames, frame => Editor.UnitViewController.UnitGrid.Velocity = new(frame / 100 % 2 == 0 ? -1500 : 1500, 0))));
    }

    private static double MeasureButtons()
    {
        OpenDecks();
        var buttons = Components.Find<DeckListButtonManager>()!; // the page has them
        // In 120 frames, filter is pushed at 0, 10, 20 and so on and sort at 5, 15, 25, which
        // makes twelve pushes of each.
        return Close(MeasureFrames(120, frame =>
        {
            if (frame % 10 == 0)
                buttons.PushUnitFilterButton();
            else if (frame % 10 == 5)
                buttons.PushUnitSortButton();
        }).Max());
    }

    private static double MeasureInfo(Func<UnitInfoDialog, bool> isThere)
    {
        OpenCards();
        // Another card is shown and closed before the clock starts, so what the first dialog loads
        // for good isn't counted against the second card.
        Look(MstCardEnum.KNIGHTWHITE);
        var start = Stopwatch.GetTimestamp();
        Show((long)MstCardEnum.ALICE);
        StepUntil(() => Components.Find<UnitInfoDialog>() is { } info && isThere(info));
        return Close(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    private static double MeasureSecondRound()
    {
        OpenCards();
        // The first round fills whatever is kept on purpose, so only growth during the second one
        // counts. Both readings force a collection, which keeps mere garbage out of the
        // difference.
        LookAtAll();
        var before = GC.GetTotalMemory(forceFullCollection: true);
        LookAtAll();
        return Close((GC.GetTotalMemory(forceFullCollection: true) - before) / 1048576.0);
    }

    private static double MeasureStatus()
    {
        OpenCards();
        var start = Stopwatch.GetTimestamp();
        // The counts are thrown away, as only the time matters; levels run from 1 to 20 inclusive.
        foreach (var card in MasterdataManager.All<MstCardRecord>())
        {
            for (var level = 1; level <= Levels; level++)
            {
                _ = UnitStatusCollector.GetCardStatusList(card.Id, level).Count
                    + DrawStatusCollector.GetDrawStatusList(card.Id, level).Count;
            }
        }

        return Close(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    private static void LookAtAll()
    {
        // The keys are copied because Look lets the game run on, and a change to the dictionary
        // would break the loop.
        foreach (var card in HomeDataManager.Instance.GetCardData().Keys.ToArray())
            Look((MstCardEnum)card);
    }

    private static void Look(MstCardEnum card)
    {
        Show((long)card);
        StepUntil(() => Components.Find<ModelStudio>() is { IsModelInit: true } && !AssetManager.Instance.IsLoading);
        DialogManager.ForceCloseAll();
        // The old dialog must be gone before the next is opened, or the next wait would find it
        // and end too early.
        StepUntil(() => Components.Find<UnitInfoDialog>() is null);
    }

    private static void Show(long card) =>
        DialogManager.OpenModeless(new Dialog.Element<UnitInfoDialog>("", () => new UnitInfoDialog())
        {
            ContentsInit = info => info.Init(card),
        });
}
