/*
 * Drives the client's windows with simulated keys and clicks and checks what the player gets to
 * see when the server refuses or accepts something. The constructor starts a server, enters with a
 * player, sets up the game loop and master data, and then installs a ServerFront whose pages end
 * up in a list. Each test opens windows, steps frames until the expected number is open, and
 * presses on from there.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Client.Network;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests;

/// <summary>What the server says, seen by whoever sits before the game.</summary>
public sealed class FrontTests : ServerWorld
{
    /// <summary>Frames in which any window has opened or closed.</summary>
    private const int Motion = 15;

    private readonly List<string> _pages = [];

    public FrontTests()
    {
        Wire.StartServer();
        Enter();
        GameLoop.Reset();
        Startup.Run(new());
        MasterdataManager.Fill(MasterTables.Load().Get);
        // An empty scene under the title's name is enough for ReturnToTitle to have somewhere to
        // go; the first test waits until it is active.
        Scenes.Register(SceneNames.Title, () => []);
        DataManager.Front = new ServerFront { OpenPage = _pages.Add, Title = TitleSequence.ReturnToTitle };
    }

    [Fact]
    public void Nothing_is_left_over_on_the_way_back_to_the_title()
    {
        DialogManager.OpenModeless(new Dialog.Element().Ok());
        WaitForWindow();
        // Without a session the renaming below is refused, which brings up the second window while
        // Connecting still blocks touches. Pressing Enter there leads to the title.
        NetworkManager.SessionId = null;
        Place(new Panel()).StartRoutine(Naming());
        WaitForWindow(2);
        Assert.True(Connecting.Instance.IsTouchBlocking);
        Hand.Press(Key.Enter);
        StepUntil(() => Scenes.Active.Name == SceneNames.Title && !NowLoading.IsLoading);
        Assert.Equal(
            (0, false, false),
            (DialogManager.Instance.NowOpenDialogNum, Connecting.Instance.IsTouchBlocking, Connecting.Instance.DispLoadingIcon));

        // Opens a window of its own once the call has returned. If that window outlived the way to
        // the title, the count of 0 open windows would not hold.
        static IEnumerator Naming()
        {
            var named = Data.SendSetUserName("Alice");
            yield return named;
            DialogManager.OpenModeless(new Dialog.Element("", $"{named.ResCode}").Ok());
        }
    }

    [Fact]
    public void Whoever_has_to_update_stays_before_the_page_that_tells_how()
    {
        // Whatever is asked gets -104, the code for a needed update. Enter opens the page once,
        // and neither Enter nor Escape closes the window, hence (1, 1).
        Wire.Answer = _ => new ProtocolCmdResponse { ResCode = -104 };
        Data.StartRoutine(Data.SendVersionCheck());
        WaitForWindow();
        Hand.Press(Key.Enter);
        Hand.Press(Key.Escape);
        Step(Motion);
        Assert.Equal((1, 1), (_pages.Count, DialogManager.Instance.NowOpenDialogNum));
    }

    [Fact]
    public void A_password_is_registered_for_another_device()
    {
        DialogManager.OpenModeless(new Dialog.Element("", () => new OptionInheritingDialog(NetworkManager.TransferId)).Ok());
        WaitForWindow();
        foreach (var field in Components.All<OvInputField>().Cast<OvInputField>())
        {
            Hand.Click(field);
            Hand.Type("secret12");
        }

        Hand.Click(Components.All<OvDialog>().Cast<OvDialog>().Single().Buttons[0].Button);
        WaitForWindow(2); // it tells that it is done
        Hand.Press(Key.Enter);
        StepUntil(() => DialogManager.Instance.NowOpenDialogNum == 0);
        // The window alone proves little, so the server itself is asked: a transfer with the same
        // id and password must not be refused.
        var moved = Run(Data.Send(() => new ProtocolCmdTransferRequest
        {
            TransferId = NetworkManager.TransferId, Password = "secret12", IsAgree = 1,
        }));
        Assert.False(moved.IsRefused);
    }

    /// <summary>
    /// The number of open windows already changes when a window begins to move, so further frames
    /// pass before a test presses or clicks anything.
    /// </summary>
    private static void WaitForWindow(int count = 1)
    {
        StepUntil(() => DialogManager.Instance.NowOpenDialogNum == count);
        Step(Motion);
    }
}
