/*
 * Holds the interactive stops of the tour, each a routine that waits for a tag in the running
 * story, lets the player do one thing and waits until it is done. Lead does the guiding: it blocks
 * touches, frees one control and polls a condition in each frame. Two blocks work together here,
 * the one of Connecting, which stops touches altogether, and the one of TutorialManager, which
 * leaves a single rectangle free. The tags have to come in the order in which the routines wait
 * for them. UnlockDeck and ShowLeaguePage undo what a stop has changed, and skipping calls them
 * too.
 */
namespace Qel.Client.App;

/// <summary>Where the tour stops and the player does something himself, with the real control.</summary>
public sealed partial class TutorialHomeSequence
{
    private static DeckEditManager Decks => DeckSequence.Instance.PlayerDeckEditManager;

    /// <summary>Leaves only that free to be touched, as soon as it is there, until the player has done what it is for.</summary>
    /// <param name="find">Is asked in each frame, as lists use their cells again.</param>
    /// <param name="isDone">Whatever way he has found.</param>
    private IEnumerator Lead(Func<Element?> find, Func<bool> isDone)
    {
        Element? shown = null;
        Connecting.Instance.SetTouchBlock(true, this);
        // The condition is asked before the target, so a step that is already done, such as going
        // to the page that is open, ends without pointing at anything.
        while (!isDone())
        {
            // The pattern only names the result, which may be null. While nothing usable is found,
            // the last target stays free; a different element moves the free place to itself.
            if (find() is var target && target.IsAlive() && target.SceneObject.IsActive && target != shown)
            {
                // The rectangle is set before the full block goes, so that there is no moment in
                // which the whole screen can be touched.
                TutorialManager.EnableTouchBlock(target.Rect);
                Connecting.Instance.SetTouchBlock(false, this);
                shown = target;
            }

            yield return null;
        }

        Connecting.Instance.SetTouchBlock(false, this);
        TutorialManager.DisableTouchBlock();
    }

    /// <summary>Waits with touches off, so that the player stays where he has just been led.</summary>
    private IEnumerator WithoutTouches(object wait)
    {
        Connecting.Instance.SetTouchBlock(true, this);
        yield return wait;
        Connecting.Instance.SetTouchBlock(false, this);
    }

    private IEnumerator GoTo(HomeMultiSceneManager.Scene page) => Lead(
        () => FooterManager.Instance.GetMenuObject(page).Get<Element>(), () => HomeMultiSceneManager.GetNowPage() == (int)page);

    private static IEnumerator ShowPicture(MstMessageEnum title, params string[] pictures)
    {
        var isClosed = false;
        TutorialManager.EnableSkipButton(false);
        TutorialManager.ShowPicture(Message.Get(title), pictures, () => isClosed = true);
        yield return Wait.Until(() => isClosed);
        TutorialManager.EnableSkipButton(true);
    }

    private IEnumerator OpenPack(DramaController story)
    {
        var packs = CardPackListManager.Instance;
        yield return story.WaitForTag("CardPack");
        TutorialManager.EnableSkipButton(false);
        // The record gets the contents before the tap, so it already holds them when the pack has
        // opened.
        SetCustomizeUserData();
        // IsBusy serves twice: turning true, it shows that the tap has come; turning false again,
        // that the opening is over.
        yield return Lead(() => packs.GetCardPack(0), () => packs.IsBusy);
        TutorialManager.DisableTouchBlock(immediate: true); // the pack opens in a scene of its own
        yield return Wait.Until(() => !packs.IsBusy);
        DeleteCardPackData();
        TutorialManager.EnableSkipButton(true);
    }

    /// <summary>Two taps do it, and so does pulling the card into its place. One that is let go beside it stays chosen.</summary>
    private IEnumerator ChangeDeck(DramaController story)
    {
        yield return story.WaitForTag("Deck");
        yield return GoTo(HomeMultiSceneManager.Scene.Deck);
        yield return story.WaitForTag("SelectTrump");
        // The page already counts as the current one while it is still coming in, so its cards are
        // not pointed at before that ends.
        yield return WithoutTouches(Wait.Until(() => !DeckSequence.Instance.IsComing));
        (Decks.KeepsChoice, Decks.HidesInfo) = (true, true);
        Decks.UnitViewController.Hold(NewCard);
        // The target follows the choice: first the new card in the player's own list, then, once
        // that is picked, the old card in the deck as the place to put it. If the choice is lost,
        // it goes back to the list.
        yield return Lead(
            () => Decks.PickedIn(DeckEditManager.UnitLocation.Own) == NewCard
                ? InDeck(OldCard).IfAlive()?.Whole
                : Decks.UnitViewController.Find(NewCard).IfAlive()?.Whole,
            () => InDeck(NewCard).IsAlive());
        yield return story.WaitForTag("SelectMouse");
        UnlockDeck();
        yield return story.WaitForTag("PictureDeck");
        yield return ShowPicture(MstMessageEnum.TutorialPicture02, "Tutorial_Deck_01", "Tutorial_Deck_03");
    }

    private IEnumerator RaiseCard(DramaController story)
    {
        yield return story.WaitForTag("SelectWhiteKnight");
        Decks.KeepsChoice = true;
        // The first tap picks Star in the deck, which moves the free place to its info button. The
        // step ends when the window is there, which is why the search below may rely on finding
        // it.
        yield return Lead(
            () => Decks.PickedIn(DeckEditManager.UnitLocation.Deck) == Star
                ? InDeck(Star).IfAlive()?.InfoButton
                : InDeck(Star).IfAlive()?.Whole,
            () => Components.Find<UnitInfoDialog>().IsAlive());
        UnlockDeck();
        TutorialManager.EnableSkipButton(false); // it would lie over the window's ×
        var (dialog, isRaised) = (Components.Find<UnitInfoDialog>()!, false); // it has come
        // Has to be set before the button is freed below. It writes the staged level into the
        // record, and its flag is what ends that Lead.
        dialog.StagedLevelUp = _ =>
        {
            SetLevelUpUserData();
            isRaised = true;
        };
        yield return WithoutTouches(Wait.Seconds(1));
        yield return story.WaitForTag("ShowStatus");
        yield return story.WaitForTag("LevelUp");
        yield return Lead(() => dialog.ButtonLevelUp, () => isRaised);
        yield return Wait.Until(() => !dialog.IsBlockClose);
        // Lead has given touches back by now; they go off again so that nothing is pressed until
        // the window is at rest and closed from here.
        Connecting.Instance.SetTouchBlock(true, this);
        yield return Wait.Until(() => dialog.CurrentState == UnitInfoDialog.State.Wait);
        dialog.Close();
        Connecting.Instance.SetTouchBlock(false, this);
        TutorialManager.EnableSkipButton(true);
        yield return story.WaitForTag("PictureLevelUp");
        yield return ShowPicture(MstMessageEnum.TutorialPicture03, "Tutorial_LvUp_01");
    }

    private IEnumerator ShowLeagues(DramaController story)
    {
        var tower = League.TutorialLeagueTower;
        tower.Init();
        yield return story.WaitForTag("TowerIn");
        League.SetPlayerRankingActive(false);
        League.SetHblButtonActive(false);
        League.SetInfoButtonActive(false);
        tower.Play();
        // Each tag moves the tower on by one step. At the last one the picture comes first, and
        // the tower waits until it is closed.
        foreach (var tag in new[] { "TowerD", "TowerC", "TowerB", "TowerA" })
        {
            yield return story.WaitForTag(tag);
            if (tag == "TowerA")
                yield return ShowPicture(MstMessageEnum.MastersLeagueTitle, "Tutorial_League_01");
            yield return tower.Next();
        }

        Connecting.Instance.SetTouchBlock(true, this);
        yield return Wait.Until(() => tower.IsEnd);
        Connecting.Instance.SetTouchBlock(false, this);
        ShowLeaguePage();
    }

    private static IEnumerator ShowLessons(DramaController story)
    {
        yield return story.WaitForTag("ShowDojo");
        League.GymInfo.IsShown = true;
        TutorialManager.EnableTouchBlock(League.GymInfo.Rect, arrow: false);
        yield return story.WaitForTag("HideDojo");
        TutorialManager.DisableTouchBlock();
    }

    /// <summary>As it is without a tour.</summary>
    private static void ShowLeaguePage()
    {
        // Runs at the end of ShowLeagues and after a skip, so it may not rely on the tower having
        // been started. The HBL button comes back only if EnableHBL allows it.
        League.TutorialLeagueTower.Stop();
        League.SetPlayerRankingActive(true);
        League.SetHblButtonActive(League.EnableHBL);
        League.SetInfoButtonActive(true);
    }

    /// <summary>
    /// Null when the card is not in the deck, which the conditions above use as their answer.
    /// </summary>
    private static OwnUnitFrame? InDeck(long card) =>
        Decks.DeckListViewer.DeckViewer.DeckUnitFrames.FirstOrDefault(frame => frame.Id == card);

    private static void UnlockDeck()
    {
        (Decks.KeepsChoice, Decks.HidesInfo) = (false, false);
        Decks.UnitViewController.Free();
        Decks.ClearUnitBuffer();
        Decks.ShowPicked();
    }
}
