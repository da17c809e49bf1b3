/*
 * Opens the card window in the ways its openers do, one button for each entry of Windows. Build
 * first makes a player and his home data, then mission samples, then the page of buttons. A press
 * queues a dialog whose ContentsInit fills the window according to card, level and opener. A
 * level-up in the window comes back to Raise, which changes the same player in memory, so later
 * windows see the raised level.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The window about a card, as each of its openers shows it.</summary>
internal static class CardInfoPage
{
    /// <summary>
    /// Level 0 is no real level here: it makes Open call the Init that takes no level. Any other
    /// number is passed on as the level to show.
    /// </summary>
    private static readonly (string Name, long Card, int Level, UnitInfoDialog.Opener Opener)[] _examples =
    [
        ("Own card", (long)MstCardEnum.ALICE, 0, UnitInfoDialog.Opener.Collection),
        ("Own group", (long)MstCardEnum.TRUMPSWORD, 0, UnitInfoDialog.Opener.Collection),
        ("Own tower", 50002, 0, UnitInfoDialog.Opener.Collection),
        ("Highest level", (long)MstCardEnum.KIBITU, 20, UnitInfoDialog.Opener.Collection),
        ("In the shop", (long)MstCardEnum.DRAGON, 1, UnitInfoDialog.Opener.Shop),
        ("From a league", (long)MstCardEnum.ZEUS, 1, UnitInfoDialog.Opener.League),
        ("To be chosen", (long)MstCardEnum.ROBIN, 8, UnitInfoDialog.Opener.Choice),
        ("Of a team", (long)MstCardEnum.GARUDA, 3, UnitInfoDialog.Opener.Bonds),
    ];

    /// <summary>
    /// Static fields are initialised in the order they are written, so this must stay below
    /// _examples, which it reads at once. The windows themselves are made only when an action runs.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        .. _examples.Select(each => (each.Name, (Action)(() => Open(each.Card, each.Level, each.Opener)))),
        ("Has grown", () => OpenGrown((long)MstCardEnum.ALICE)),
    ];

    /// <summary>
    /// One sample for each reward state: nothing done yet, achieved, and already received.
    /// </summary>
    private static readonly NicePlayData[] _nicePlays =
    [
        MakeNicePlay(MstCardEnum.ALICE, level: 1, count: 0, NicePlayRewardState.Challenging),
        MakeNicePlay(MstCardEnum.TRUMPSWORD, level: 1, count: 1, NicePlayRewardState.Achievement),
        MakeNicePlay(MstCardEnum.KIBITU, level: 5, count: 100, NicePlayRewardState.Received),
    ];

    /// <summary>
    /// An iterator, so nothing happens until the caller enumerates it. The owner has to come first,
    /// because making him starts the toolkit and sets the user whom the windows read.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        yield return MakeOwner();
        yield return MissionSamples.Make(new() { NicePlayDataList = [.. _nicePlays] });
        yield return Toolkit.MakePage("CardInfo", Toolkit.MakeOpeners(4, Windows));
    }

    /// <summary>The cards and decks of a player who has all of the first league.</summary>
    private static SceneObject MakeOwner()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        var cards = new HomeDataManager();
        cards.Init();
        return cards.SceneObject;
    }

    /// <summary>
    /// Each call makes a new window. The callback does the filling, so what depends on the opener
    /// belongs in there.
    /// </summary>
    private static void Open(long card, int level, UnitInfoDialog.Opener opener) =>
        DialogManager.OpenModeless(new Dialog.Element<UnitInfoDialog>("", () => new UnitInfoDialog())
        {
            ContentsInit = info =>
            {
                // Set before Init, so the window already has its way to raise a level while it is
                // being filled.
                info.StagedLevelUp = Raise;
                // ALICE with 0 takes the first branch, KIBITU with 20 the second.
                if (level == 0)
                    info.Init(card, opener);
                else
                    info.Init(card, level, opener);
                // Only the shop needs a price. This one is shown as 1,200 crystals that the player
                // can't afford.
                if (opener == UnitInfoDialog.Opener.Shop)
                    info.SetShopButtonInfo(MstItemEnum.CRYSTAL, 1_200, isEnough: false);
                // Only a team's card has this button: 20 energy against the 12 required, so the
                // level-up is allowed.
                if (opener == UnitInfoDialog.Opener.Bonds)
                    info.SetReinforceBondsUnitButtonInfo(canLvUp: true, possessionEnergy: 20, requireEnergy: 12);
            },
        });

    /// <summary>
    /// The index is 1 for every sample, so samples are told apart by their card.
    /// </summary>
    private static NicePlayData MakeNicePlay(MstCardEnum card, byte level, long count, NicePlayRewardState state) =>
        new() { CardId = (long)card, NicePlayIndex = 1, NicePlayLevel = level, CrntCount = count, State = state };

    /// <summary>
    /// Shows the window after a level-up without raising anything, so it can be opened again and
    /// again.
    /// </summary>
    private static void OpenGrown(long card) => DialogManager.OpenModeless(
        new Dialog.Element<UnitLvUpDialog>(MstMessageEnum.ConfirmLevelUpTitle, () => new UnitLvUpDialog())
        {
            ContentsInit = grown => grown.InitData(card),
        }.Ok());

    /// <summary>Raises the level here, as there is no server to do it.</summary>
    private static void Raise(MstCardRecord card)
    {
        // Towers and cards are kept in separate lists with different keys. First throws if the
        // player doesn't own the card, so this is only for cards he has.
        var player = UserDataSingleton.Instance.userData;
        if (card.IsTower())
            player.Towers!.First(tower => tower.TowerId == card.Id).Level++;
        else
            player.Cards!.First(own => own.CardId == card.Id).Level++;
        // Comes after the increment, so that the home data is updated from the new level.
        HomeDataManager.Instance.UpdateUserCardData(card.Id);
    }
}
