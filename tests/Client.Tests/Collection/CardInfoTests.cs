/*
 * Opens the window about one card against a server run by the test and checks what raising the
 * card changes on both sides. The constructor starts the server, enters it and then places the
 * managers that the window, its dialogs and the level-up scene use. Open shows the window; the
 * tests click its button and wait until requests, scenes and dialogs have settled. Wire.Answer can
 * replace a single answer, and Wire.Log shows which requests were sent.
 */
using Qel.Client.App;
using Qel.Client.Game;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests;

/// <summary>The window about a card, with a server behind it.</summary>
public sealed class CardInfoTests : ServerWorld
{
    private const long Card = (long)MstCardEnum.ALICE;

    public CardInfoTests()
    {
        // The way to create a player has to be set before the server starts and Enter asks for
        // one.
        Wire.Options = Wire.Options with { NewPlayer = () => NewPlayer.Create(ownsFirstLeague: true) };
        Wire.StartServer();
        Enter();
        MasterdataManager.Fill(MasterTables.Load().Get);
        Data.InitSettingId();
        Place(new AssetManager()).LoadSelectors.Add(new UnitTemplates());
        Place(new SpriteManager());
        Place(new ColorManager { Containers = SharedColors.All });
        Place(new DialogManager());
        Place(new Connecting());
        Place(new SequenceManager());
        Place(new NowLoading());
        // The celebration is loaded by its scene name, so the name must be known before a card is
        // raised.
        Scenes.Register(LevelUpManager.SceneName, LevelUpSequence.Build);
        Place(new HomeDataManager()).Init();
    }

    /// <summary>
    /// A refusal leaves level 1 and no call of LevelUpAction; success gives level 2 and one call.
    /// That is why the test expects level - 1 calls.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void Only_a_card_that_the_server_has_raised_is_celebrated(bool isRefused, int level)
    {
        var raised = 0;
        var info = Open(info => info.LevelUpAction = () => raised++);
        if (isRefused)
        {
            // Only the request to raise the card is refused. Null leaves every other request to
            // the server, which the test asks for user data at the end.
            Wire.Answer = request => request is ProtocolCmdAppUserReinforceRequest
                ? new ProtocolCmdAppUserReinforceResponse { ResCode = -1 }
                : null;
        }

        Hand.Click(info.ButtonLevelUp);
        Hand.Click(info.ButtonLevelUp); // the second tap does nothing
        // A refusal puts a second dialog over the card's window, while success brings the level-up
        // view.
        if (isRefused)
            StepUntil(() => Components.All<OvDialog>().Count == 2);
        else
            StepUntil(() => Components.Find<LevelUpUnitView>() is not null);
        while (Components.All<OvDialog>().Count > 1 || Components.Find<LevelUpSequence>() is not null)
        {
            Hand.Press(Key.Enter);
            Step(20);
        }


        // Waits until the window is idle and can be closed again. The log must then hold exactly
        // one Reinforce request, which shows that the second click sent none.
        StepUntil(() => info.CurrentState == UnitInfoDialog.State.Wait
            && Wire.Log.Count(path => path.EndsWith("Reinforce", StringComparison.Ordinal)) == 1
            && Front.IsFree
            && !info.IsBlockClose);
        Assert.Equal((level, level - 1), (HomeDataManager.GetCardLevel(Card), raised));
        // Decks keep their own entry for the card, so its level must have been raised there as
        // well.
        Assert.All(HomeDataManager.Instance.GetDeckData(), deck => Assert.Equal(
            level, deck.Cards!.First(card => card.CardId == Card).Level));
        Assert.True(info.ButtonLevelUp.IsShown);
        Run(Data.SendGetUserData());
        Assert.Equal(level, Data.User!.Cards!.First(card => card.CardId == Card).Level); // the server knows it too
    }

    /// <summary>
    /// Init fills the window again for another level, and it must not bring back the button that
    /// DisableLevelUp has hidden.
    /// </summary>
    [Fact]
    public void A_card_that_is_only_looked_at_stays_so_at_every_level()
    {
        var info = Open(info => info.DisableLevelUp());
        Assert.False(info.ButtonLevelUp.IsShown);
        info.Init(Card, 7);
        Step(5);
        info.Init(Card, 1);
        Step(5);
        Assert.False(info.ButtonLevelUp.IsShown);
        Assert.False(info.UnitStatusRoot.IsEmpty);
    }

    private static UnitInfoDialog Open(Action<UnitInfoDialog> prepare)
    {
        var window = new Dialog.Element<UnitInfoDialog>("", () => new UnitInfoDialog())
        {
            ContentsInit = info =>
            {
                // Init comes first, so whatever a test prepares acts on a window that already has
                // its card.
                info.Init(Card);
                prepare(info);
            },
        };
        DialogManager.OpenModeless(window);
        Step(30);
        return window.Shown;
    }
}
