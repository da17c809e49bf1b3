/*
 * Builds a gallery page around a made-up player whose mastery data comes from one small table.
 * Build() is an iterator: it starts the toolkit, puts that player into DataManager and then yields
 * home, the performance manager and the page, so its steps run only as the caller enumerates. The
 * page has mastery widgets, one book for each pack state and a row of buttons. Those buttons run
 * the actions in Windows, which hand dialog routines to DialogManager when clicked.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>What goes with a growing collection: mastery, cards that a league unlocks, books of packs, and notices about limits.</summary>
internal static class GrowthPage
{
    /// <summary>
    /// Read twice by Build(): once for the player's mastery data and once for the widgets, so a
    /// card added here appears in both.
    /// </summary>
    private static readonly (MstCardEnum Card, int Points)[] _mastered =
    [
        (MstCardEnum.MOUSE, 0), (MstCardEnum.KNIGHTWHITE, 65), (MstCardEnum.ALICE, 140), (MstCardEnum.CENDRILLON, 830),
    ];

    /// <summary>
    /// Each dialog routine is made inside its lambda, so nothing is opened before the click and
    /// each click gets a fresh routine. Build() puts "New level" in front of these six; seven
    /// buttons of 164 with gaps of 8 come to 1196 in width.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Unlocked", () => Open(ShowUnlocked())),
        ("Sold", () => Open(ItemOverLimitDialog.ItemAutoSaleDialog())),
        ("Sold keys", () => Open(ItemOverLimitDialog.ItemAutoSaleDialog(MstItemEnum.OPENTICKET))),
        ("Limit", () => Open(ItemOverLimitDialog.ItemLimitOverWarningDialog(callback: null))),
        ("Too many", () => Open(ItemOverLimitDialog.ShowItemOverUpperLimitDialog(
            [(long)MstItemEnum.OPENTICKET, (long)MstItemEnum.TOWERSTONE]))),
        ("Full", () => Open(ItemOverLimitDialog.ShowItemReachUpperLimitDialog([(long)MstItemEnum.OPENTICKET]))),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(ownsFirstLeague: true);
        // Written into the user set just above, so a later change of User would lose it.
        DataManager.Instance.User.MasteryData = new()
        {
            TodaysRemainCnt = 3,
            CardMasteryDatas = [.. _mastered.Select(card => new CardMastery
            {
                CardId = (long)card.Card, MasteryLevel = 2, TotalMasteryPoint = card.Points,
            })],
        };
        yield return Toolkit.MakeHome(new HomeDialogManager());
        var daily = new MasteryDailyNumUI();
        daily.Init();
        yield return new SpecialPerformanceManager().SceneObject;
        yield return Toolkit.MakePage("Growth", new Column
        {
            Stretch = 24, Gap = 16, Pack = Align.Center, Align = Align.Center,
            Children =
            [
                new Row { Gap = 24, Align = Align.Center, Children = [.. _mastered.Select(card => Mastery((long)card.Card)), daily] },
                new Row { Gap = 24, Children = [.. Enum.GetValues<EnumCardPackState>().Select(Book)] },
                new Row
                {
                    Gap = 8,
                    Children = [.. new[] { ("New level", (Action)ShowLevel) }.Concat(Windows)
                        .Select(window => new OvButton(window.Item1, ButtonLook.Sky, window.Item2) { Width = 164 })],
                },
            ],
        });
    }

    private static MasteryUI Mastery(long card)
    {
        var mastery = new MasteryUI();
        mastery.Set(card);
        mastery.SetIcon(card);
        return mastery;
    }

    private static TreasureBook Book(EnumCardPackState state)
    {
        var book = new TreasureBook();
        book.Init(state);
        return book;
    }

    private static void Open(IEnumerator window) => DialogManager.Instance.StartRoutine(window);

    /// <summary>
    /// The performance is added to the manager's root before Init() is called on it. The manager is
    /// the one Build() yields.
    /// </summary>
    private static void ShowLevel() => SpecialPerformanceManager.Instance.Root.Add(new PerformanceUserLvUp()).Init();

    private static IEnumerator ShowUnlocked()
    {
        // One list serves twice: its count, 4, goes to the dialog's constructor and the ids
        // themselves go to Initialize(), so the two can't disagree.
        List<long> cards = [50003, (long)MstCardEnum.MOUSE, (long)MstCardEnum.ALICE, (long)MstCardEnum.DRAGON];
        return DialogManager.OpenModal(new Dialog.Element<CardUnlockDialog>(
            MstMessageEnum.LeagueCardUnlock, () => new CardUnlockDialog(cards.Count))
        {
            ContentsInit = contents => contents.Initialize(cards),
        }.Ok());
    }
}
