/*
 * Builds two pages of decks: the parts that show a deck, and an editor with an extra deck that
 * takes any card. Each passes a function to the shared Build, which sets up the player and the
 * home data and leaves an empty panel. That function runs only in Filling.OnStart, when the data
 * is ready, and its result is added to the panel. Code that reads decks must therefore stay inside
 * these functions.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Other ways to show decks: of a profile, put together place by place, and of cards that needn't be owned.</summary>
internal static class DeckPartsPage
{
    /// <summary>
    /// The name on the tab of the extra deck.
    /// </summary>
    private const string VirtualTab = "SP";

    public static IEnumerable<SceneObject> Build() => Build("DeckParts", () =>
    {
        // These two start empty. The controller below gets them as parents for its frames, and the
        // page then places them.
        var (tower, cards) = (new Panel { Width = CardUI.CardWidth, Height = CardUI.CellHeight }, new Row { Gap = 8 });
        var font = Fonts.Label.In(Inks.Ink);
        var (average, draws) = (new Label { Font = font }, new Label { Font = font });
        var organization = new DeckOrganization();
        // Must run before the arrow is made, which looks for a frame below the card row.
        new DeckViewController { TowerFrameParent = tower, UnitFrameParent = cards, AvgCostText = average, DrawUnitText = draws }.Init();
        organization.InitRivalDeckOrganization();
        // Points at the first frame found, even an inactive one. Without the controller's Init
        // there would be none.
        var arrow = new UnitArrowManager(cards.SceneObject.GetBelow<UnitFrame>(withInactive: true)!) { X = -490, Y = 268 };
        arrow.SetActive(true);
        return new Panel
        {
            Stretch = 0,
            Children =
            [
                new Column
                {
                    Stretch = 20, Gap = 16, Align = Align.Center, Pack = Align.Center,
                    Children =
                    [
                        new Row { Gap = 16, Children = [average, draws] },
                        new Row { Gap = 16, Children = [cards, tower] },
                        organization,
                    ],
                },
                arrow,
            ],
        };
    });

    /// <summary>The sixth deck takes any card.</summary>
    public static IEnumerable<SceneObject> BuildVirtual() => Build("VirtualDeck", () =>
    {
        var decks = HomeDataManager.Instance;
        // The editor is no element itself. It goes into the column through With, while its two
        // views are the children.
        var editor = new DeckEditManager
        {
            DeckListViewer = new(new DeckViewer()) { Width = 1240, Height = 204 },
            UnitViewController = new() { Width = 1240, Height = 380 },
        };
        // Added before Init, so that a page change during Init is heard too. Pages count from 0,
        // so the number of own decks is also the index of the one after them: with five decks that
        // is 5, the sixth.
        editor.OnChangePage += page => editor.SetUnlimited(page == decks.GetDeckNum());
        // The extra deck must be last in the list, as the handler above and the tab's name below
        // go by that position.
        editor.Init([.. decks.GetDeckData(), decks.GetVirtualDeckData()], [.. decks.GetCardData().Values], decks.GetDeckNum());
        editor.ChangeTabName(decks.GetDeckNum(), VirtualTab);
        return new Column
        {
            Stretch = 20, Gap = 16, Align = Align.Center, With = [editor],
            Children = [editor.DeckListViewer, editor.UnitViewController],
        };
    });

    /// <summary>
    /// The user and his settings come before HomeDataManager, whose Init reads them. Being an
    /// iterator, it yields the manager's object first and calls Init only when the caller asks for
    /// the next one.
    /// </summary>
    private static IEnumerable<SceneObject> Build(string name, Func<Element> make)
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(league: 5, ownsFirstLeague: true);
        DataManager.Instance.InitSettingId();
        var decks = new HomeDataManager();
        yield return decks.SceneObject;
        decks.Init();
        yield return new HomeDialogManager().SceneObject;
        // Filling finds this panel through the object they share, so it must be attached to the
        // panel itself.
        yield return Toolkit.MakePage(name, new Panel { Stretch = 0, With = [new Filling(make)] });
    }

    /// <summary>Decks are there only after the scene has come.</summary>
    private sealed class Filling(Func<Element> make) : Component
    {
        protected override void OnStart() => SceneObject.Get<Panel>()!.Add(make());
    }
}
