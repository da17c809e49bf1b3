/*
 * Shows a team's craft machine on one page and the windows around it on another. Both begin with
 * Start, which fills the shared DataManager with a player, his cards, craft cards and pot
 * contents, and returns the home. Describe makes up the team data that a machine or a window is
 * initialised with, and PackOf turns a pot's record into the contents shown for it. The machine is
 * kept in a static field, as its buttons and the component that brings it in reach it from outside
 * BuildMachine.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;
using Qel.Shared.UserTeam;

namespace Qel.Game;

/// <summary>The craft machine of a team, and all windows about it. There is no server, so Tovrin gets nothing.</summary>
internal static class CraftPages
{
    /// <summary>
    /// Used for both the player and the pots' contents, so the two always agree.
    /// </summary>
    private const int League = 5;

    /// <summary>
    /// The actions read Pot and make their data only when pressed. That matters, as this field may
    /// be initialised before the toolkit has started.
    /// </summary>
    public static readonly (string Name, Action Open)[] Windows =
    [
        ("Rules", () => Open<TeamDialogCraftExchangeRule>(
            MstMessageEnum.CraftRuleInformationTitle, () => new(), rule => rule.Initialize())),
        ("Levels", () => Open<TeamDialogCraftLevelInfo>(
            MstMessageEnum.TovrinLvInfoTitle, () => new(), info => info.Initialize(Describe(6, 0)))),
        ("Cards", () => Open<TeamCraftCardSelector>(
            MstMessageEnum.SelectCard, () => new(), cards => cards.Initialize([], [(int)MstCardEnum.MOUSE]))),
        ("Pot", () => Open<TeamDialogCraftBoxReward>(
            MstMessageEnum.CraftBoxInfoTitle, () => new(), pot => pot.Initialize(Pot, PackOf(Pot)))),
    ];

    /// <summary>
    /// Null until BuildMachine has run, and replaced each time it runs. Only the objects built
    /// there use it.
    /// </summary>
    private static TeamCraftManager? _machine;

    /// <summary>
    /// Made once and kept, but it holds only the functions, so each visit to a page builds new
    /// objects.
    /// </summary>
    public static IReadOnlyList<Page> All { get; } = [new("CraftMachine", BuildMachine), new("CraftWindows", BuildWindows)];

    /// <summary>
    /// The fourth pot, looked up anew at each read. The master data must be loaded and have at
    /// least four.
    /// </summary>
    private static MstInkpotRecord Pot => MasterdataManager.All<MstInkpotRecord>()[3];

    /// <summary>
    /// Start comes first, as the machine is made for the player it sets up.
    /// </summary>
    private static IEnumerable<SceneObject> BuildMachine()
    {
        var home = Start();
        _machine = new TeamCraftManager();
        // Each button puts the machine into another state: not yet crafted today's look aside, the
        // three differ in level, points and whether something was crafted.
        var openers = new Row
        {
            Anchor = Anchor.LowerCenter, Y = 12, Gap = 8, Height = 64,
            Children = [Show("Ready", 3, 12), Show("Crafted", 7, 40, hasCrafted: true), Show("Full pot", 10, 110, hasCrafted: true)],
        };
        var page = Toolkit.MakePage("CraftMachine", _machine, openers);
        // Put on the home, so the machine is shown when the scene starts rather than while it is
        // being built.
        home.Add(new Beginning());
        return [home, page];
    }

    /// <summary>
    /// The three views beside the buttons are filled here at once, so Start must have set the
    /// player and the pots' data before.
    /// </summary>
    private static IEnumerable<SceneObject> BuildWindows()
    {
        var home = Start();
        var materials = new TeamCraftMaterialSelectView();
        var popup = new TeamCraftBoxRewardPopup();
        var list = new TeamCraftMachineList { Width = 440, Height = 240 };
        var cards = DataManager.Instance.User!.Cards!.Take(2); // made at the start
        // Uses two cards the player has just been given, each offered three times.
        materials.Init(
            [.. cards.Select(card => new TeamCraftMaterialSelector.SelectCardData { Id = card.CardId, Count = 3 })]);
        popup.Init(Pot, PackOf(Pot));
        list.Init();
        // Turned into buttons only where the list is spread below, one for each window.
        var openers = Windows.Select(window => new OvButton(window.Name, ButtonLook.Sky, window.Open) { Width = 200 });
        return
        [
            home,
            Toolkit.MakePage("CraftWindows", new Board("Craft", WindowLook.Team)
            {
                Width = 1200, Height = 690,
                Page = new Column
                {
                    Gap = 16, Align = Align.Center, Pack = Align.Center,
                    Children =
                    [
                        new Row
                        {
                            Gap = 24, Align = Align.Center,
                            Children = [new Column { Gap = 8, Children = [.. openers] }, popup, list],
                        },
                        materials,
                    ],
                },
            }),
        ];
    }

    /// <summary>
    /// The type is named at the call, so init gets the window with its own type and no cast is
    /// needed.
    /// </summary>
    private static void Open<T>(MstMessageEnum title, Func<T> make, Action<T> init) where T : DialogContents => DialogManager.OpenModeless(
        new Dialog.Element<T>(title, make) { ContentsInit = init }, DialogManager.DialogType.App, DialogManager.DialogTemplateType.Team);

    /// <summary>
    /// Nothing is described until the press, and the same machine is then initialised again with
    /// the new state.
    /// </summary>
    private static OvButton Show(string name, int level, int points, bool hasCrafted = false) =>
        new(name, ButtonLook.Sky, () => _machine!.Init(Describe(level, points, hasCrafted))) { Width = 200 }; // the page has made it

    /// <summary>
    /// The order counts: the toolkit first, then the player, then his lists, which replace what
    /// NewPlayer gave him.
    /// </summary>
    private static SceneObject Start()
    {
        Toolkit.Start();
        DataManager.Instance.User = NewPlayer.Create(League, ownsFirstLeague: true);
        // Every card with a positive id, except towers and those of a team's bonds. The next two
        // lists are both made from it, so each card has its copies.
        long[] cards =
        [
            .. from card in MasterdataManager.All<MstCardRecord>()
               where card is { Id: > 0, Bonds: 0, CardType: not MstCardTypeEnum.TOWER }
               select card.Id,
        ];
        DataManager.Instance.User.Cards = [.. cards.Select(card => new CardData { CardId = card, Level = 3 })];
        DataManager.Instance.User.CardCnts =
            [.. cards.Select(card => new CardCntDataModel { CardId = card, TotalCnt = 200 })];
        // Rarer craft cards are fewer: 480, 240, 160 and 120. The ids count up from NCRAFTCARD.
        DataManager.Instance.User.Items = [.. Enumerable.Range(0, 4)
            .Select(rarity => new ItemDataModel { ItemId = (int)MstItemEnum.NCRAFTCARD + rarity, ItemCount = 480 / (rarity + 1) })];
        // One pack for every pot, so whichever pot Describe picks has its contents here.
        DataManager.Instance.DisplayCardPackMstData = [.. MasterdataManager.All<MstInkpotRecord>().Select(PackOf)];
        return Toolkit.MakeHome(new HomeDialogManager());
    }

    /// <summary>
    /// A pack is known by the item that the pot's reward gives, not by the id of the pot.
    /// </summary>
    private static CardPackMstData PackOf(MstInkpotRecord pot)
    {
        // The pot's type is the number of rarities in it. Ranges shrink as rarity grows: 22 to 30,
        // 16 to 22, 10 to 14, 4 to 6. The formula stays above zero for these four only.
        CardPackInnerItem[] cards = [.. Enumerable.Range(0, pot.Type).Select(rarity => new CardPackInnerItem
        {
            ItemId = (long)MstItemEnum.NCRAFTCARD + rarity, MinCount = 22 - 6 * rarity, MaxCount = 30 - 8 * rarity,
        })];
        var reward = MasterdataManager.Get<MstInkpotRewardRecord>(pot.RewardId)!; // each pot has one
        return new() { PackId = reward.ItemId, LeagueId = League, InnerItems = cards, CraftCardCounts = cards };
    }

    /// <summary>
    /// The level serves as the machine's id too. Points are capped at what the pot needs to open,
    /// and the flag is set from that amount on, so 110 points on a pot of 100 would show 100 and a
    /// full pot.
    /// </summary>
    private static TeamTopData Describe(int level, int points, bool hasCrafted = false)
    {
        // Every three levels bring the next pot, up to the fourth: level 2 gives index 0, level 3
        // gives 1, level 7 gives 2, and from 9 on it stays at 3.
        var pot = MasterdataManager.All<MstInkpotRecord>()[Math.Min(3, level / 3)];
        return new()
        {
            BasicData = new()
            {
                TeamId = 1, Power = 2500, Craftmachine = new() { Id = level, Lv = level }, CraftcardCreateCnt = hasCrafted ? 1 : 0,
                Inkpot = new()
                {
                    Id = pot.Id, CraftcardCnt = Math.Min(points, pot.OpenCnt),
                    DischargeableFlag = (sbyte)(points >= pot.OpenCnt ? 1 : 0),
                },
                LuckyCardIds = [(int)MstCardEnum.MOUSE, (int)MstCardEnum.GRYPHON, (int)MstCardEnum.WOLF],
            },
        };
    }

    /// <summary>The page comes in when the scene runs.</summary>
    private sealed class Beginning : Component
    {
        /// <summary>
        /// Init is passed as a callback, so it is Show that decides when the machine gets its first
        /// state.
        /// </summary>
        protected override void OnStart() => _machine!.Show(() => _machine.Init(Describe(3, 12))); // the page has made it
    }
}
