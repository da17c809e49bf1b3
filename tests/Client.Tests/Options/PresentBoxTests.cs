/*
 * Opens the present box over the home scene and presses its button, while Wire.Log shows how many
 * requests really went to the server. Open fetches the list before it shows the dialog, because
 * the tests compare the list before and after. Taking presents brings up further windows, so the
 * waits go through CloseOthers, which closes everything but the box at each check and then asks
 * whether the test's own condition holds.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.Protocol;

namespace Qel.Client.Tests;

/// <summary>The present box with a real server, which has more for the player than he can take at once.</summary>
public sealed class PresentBoxTests() : HomeWorld(options: options => options with { StartPresents = 25 })
{
    private const string Receipt = "/api/presents/GetPresents";

    private static OptionDialogPresentBox? Box => Components.Find<OptionDialogPresentBox>();

    private static OvButton Take => (OvButton)Box!.SceneObject.GetBelow<OvButton>()!;

    [Fact]
    public void Ten_quick_clicks_take_one_batch()
    {
        Open();
        var count = Data.PresentList!.Length;
        ClickOften();
        // The box closes itself once the batch has been taken, so its end is the sign that the
        // answer has come.
        StepUntil(CloseOthers(() => !Box.IsAlive()));
        Assert.Single(Wire.Log, Receipt);
        Assert.Equal((count - 10, count - 10), (Data.PresentList!.Length, (int)Data.PresentCount));

        // The client has added the items by itself. Fetching the user data anew must give the same
        // counts, or the client's sums differ from the server's.
        var shown = Data.User!.Items!.ToDictionary(item => item.ItemId, item => item.ItemCount);
        Run(Data.SendGetUserData());
        Assert.Equal(shown, Data.User.Items!.ToDictionary(item => item.ItemId, item => item.ItemCount));
    }

    /// <summary>There is one in the first batch that the player doesn't have yet.</summary>
    [Fact]
    public void New_cards_bring_missions_on()
    {
        Open();
        var before = Collected;
        Hand.Click(Take);
        StepUntil(CloseOthers(() => !Box.IsAlive()));
        Assert.Equal(before + 1, Collected);
    }

    [Fact]
    public void Who_is_refused_can_try_again()
    {
        Open();
        // An answer given here replaces the server's; null lets the request through to it.
        Wire.Answer = request => request is ProtocolCmdAppGetPresentsRequest
            ? new ProtocolCmdAppGetPresentsResponse { ResCode = -1, Message = "Not now." }
            : null;
        ClickOften();
        StepUntil(() => Components.All<Label>().Any(label => ((Label)label).Text == "Not now."));
        Wire.Answer = _ => null;
        StepUntil(CloseOthers(() => Components.All<OvDialog>().Count == 1));
        // The button is pressed only while the box is the sole window, and again at each check
        // until the box closes, since a single click might come too early.
        StepUntil(CloseOthers(() =>
        {
            if (Box.IsAlive() && Components.All<OvDialog>().Count == 1)
                Hand.Click(Take);
            return !Box.IsAlive();
        }));
        // One request for the ten clicks that were refused together and one for the new try; the
        // clicks repeated above must not add more.
        Assert.Equal(2, Wire.Log.Count(path => path == Receipt));
    }

    // Single throws unless there is exactly one mission of this kind in the list.
    private static int Collected => (
        from mission in MissionDataSingleton.MissionListNormal!
        let row = MasterdataManager.Get<MstMissionRecord>(mission.MissionId)!
        where row.ClearType == (long)MstMissionClearTypeEnum.Collection
        select mission.Cnt).Single();

    private void Open()
    {
        GoHome();
        Run(Data.SendGetPresentBoxItems(showConnect: true));
        DialogManager.OpenModeless(new Dialog.Element<OptionDialogPresentBox>(MstMessageEnum.PresentBox, () => new OptionDialogPresentBox())
        {
            ContentsInit = box => box.Init(null),
        });
        StepUntil(() => Box.IsAlive());
        Step(30);
    }

    private static void ClickOften()
    {
        for (var i = 0; i < 10; i++)
            Hand.Click(Take);
    }

    /// <summary>Answers the windows over the box.</summary>
    private static Func<bool> CloseOthers(Func<bool> isDone) => () =>
    {
        // The list is copied first, since closing a window may change what is being walked
        // through.
        foreach (var window in Components.All<OvDialog>().ToArray())
        {
            // The box lies in an OvDialog too, and that one has to stay open.
            if (window.SceneObject.GetBelow<OptionDialogPresentBox>() is null)
                ((OvDialog)window).RequestForceClose();
        }

        return isDone();
    };
}
