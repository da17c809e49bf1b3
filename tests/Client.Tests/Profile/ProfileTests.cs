/*
 * Opens the profile from the home scene, changes something on one of its pages and saves it to a
 * real server. Most tests let the first attempt fail, check that the player's data is unchanged,
 * and save again from the same page. Refuse has the server say no, and TellsAfter presses the
 * button, waits for the window that reports the failure, closes it and waits until the page takes
 * input again. Without that last wait the second attempt could be lost.
 */
using Qel.Client.App;
using Qel.Client.Tests.Home;
using Qel.Engine;
using Qel.Engine.Tests;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests.Profile;

/// <summary>The player's own profile with a real server: what he changes there is saved, or he hears that it isn't.</summary>
public sealed class ProfileTests() : HomeWorld(options: options => options with { GivesAllLooks = true })
{
    /// <summary>Frames in which a window opens.</summary>
    private const int Opening = 40;

    // TellsAfter knows the window that reports a failure by this title.
    private static string CouldntSave => Message.Get(MstMessageEnum.TeamEditErrorTitle);

    private static DisplayData Own => Data.User!.DisplayData!;

    private static ProfileDialogMain Profile => Components.Find<ProfileDialogMain>()!;

    // Pick replaces this static handler, which would otherwise stay in place for the tests that
    // follow.
    public override void Dispose()
    {
        QelFileSelectorPlugin.ChooseFile = Platform.ChooseFile;
        base.Dispose();
    }

    [Fact]
    public void An_icon_that_is_refused_can_be_chosen_again()
    {
        Open();
        Profile.ShowIconEditDialog();
        var page = Wait<ProfileDialogChangeIcon>();
        // Counted from zero, so from 10001, which the player has at first, 4 leads to 10005.
        page.OnClick(4);
        Refuse(page, page.OnPushOkOriginal);
        Assert.Equal(10001, Own.IconId);
        page.OnPushOkOriginal();
        StepUntil(() => !page.IsAlive());
        Assert.Equal(10005, Own.IconId);
    }

    [Fact]
    public void A_title_that_is_refused_can_be_chosen_again()
    {
        Open();
        Profile.ShowArchiveDialog();
        var page = Wait<ProfileDialogAchieveList>();
        page.OnClick(2);
        Refuse(page, page.ExceptionalOk);
        Assert.Equal(0, Own.TitleId);
        page.ExceptionalOk();
        StepUntil(() => !page.IsAlive());
        Assert.Equal(1, Own.TitleCount);
    }

    [Fact]
    public void A_new_name_is_typed_at_once()
    {
        Open();
        var name = Own.UserName;
        Profile.ShowNameEditDialog();
        var page = Wait<ProfileDialogUpdateString>();
        // Nothing is clicked first: the field must have the focus by itself and hold the old name,
        // with the cursor at its end.
        Hand.Type("2");
        Hand.Press(Key.Enter);
        StepUntil(() => !page.IsAlive());
        Assert.Equal(name + "2", Own.UserName);
    }

    [Fact]
    public void Stamps_that_are_refused_can_be_exchanged_again()
    {
        Open();
        Profile.ShowStampDialog();
        var page = Wait<ProfileDialogStamp>();
        // The places of the deck come first in the tree and are four; the stamps to choose from
        // follow.
        var (places, owned) = (Icons(page)[..4], Icons(page)[4..]);
        // With 1, 2, 3, 4 in the deck, stamp 7 first takes place 0, which gives 7, 2, 3, 4. Then
        // it moves on to the last place, and the 4 from there goes back to place 0: 4, 2, 3, 7.
        Hand.Click(places[0]);
        Hand.Click(owned[6]); // takes the place
        Hand.Click(owned[6]);
        Hand.Click(places[3]); // goes on to another one, which gives its own back
        Refuse(page, page.ExceptionalOk);
        page.ExceptionalOk();
        StepUntil(() => !page.IsAlive());
        Assert.Equal([4, 2, 3, 7], Data.User!.StampDeck!.Select(stamp => stamp.StampId));
    }

    [Fact]
    public void An_own_picture_shows_when_it_has_arrived()
    {
        var photo = Path.Combine(Folders.Data, "photo.png");
        File.WriteAllBytes(photo, Pictures.EncodePng(new(40, 30, [.. Enumerable.Repeat((byte)200, 40 * 30 * 4)])));
        // Addresses of uploaded pictures have to lead back to this wire, so that the client can
        // fetch them from it.
        Wire.Server.IconRoot = new(Wire.Root, "icons/");
        Open();
        Profile.ShowIconEditDialog();
        var page = Wait<ProfileDialogChangeIcon>();

        // A choice of null is a file dialog that was closed without a file. The page then closes
        // on OK without asking for an upload address.
        Pick(page, new FileChoice(null));
        PressUntil(page.OnPushOkOriginal, () => !page.IsAlive()); // nothing was chosen
        Assert.DoesNotContain("/api/Lom/GetIconUploadUrl", Wire.Log);

        Profile.ShowIconEditDialog();
        page = Wait<ProfileDialogChangeIcon>();
        Pick(page, new FileChoice(photo));
        // Here it is the upload of the file that fails, not a request to the game server, so
        // TellsAfter is used without Refuse.
        Wire.FailsPut = true;
        TellsAfter(page, page.OnPushOkOriginal);
        Assert.Equal((10001, null), (Own.IconId, Own.UploadIconUrl));

        Wire.FailsPut = false;
        page.OnPushOkOriginal();
        StepUntil(() => !page.IsAlive());
        Assert.Equal(1, Own.IconId);
        // Still v=1, although this was the second attempt.
        Assert.EndsWith(".png?v=1", Own.UploadIconUrl);
        Assert.True(UserIconManager.Instance.isCacheUserIcon(Own.UserId));
    }

    // Hidden icons are left out, so that the indexes count what the player sees.
    private static StampIcon[] Icons(DialogContents page) =>
        [.. page.SceneObject.Tree().Select(part => part.Get<StampIcon>()).OfType<StampIcon>().Where(icon => icon.SceneObject.IsActive)];

    private static T Wait<T>() where T : DialogContents
    {
        // A page can be found before it hangs in its window and is active. After that it still
        // needs the frames of its opening before the tests use it.
        StepUntil(() => Components.Find<T>() is { Parent: not null } page && page.SceneObject.IsActive);
        Step(Opening);
        return Components.Find<T>()!;
    }

    private static void Pick(ProfileDialogChangeIcon page, FileChoice choice)
    {
        // The answer is posted, so it comes after the call has returned and not in the middle of
        // it.
        QelFileSelectorPlugin.ChooseFile = (_, _, answer) => MainThread.Post(() => answer(choice));
        page.OnPushUserIcon();
    }

    /// <summary>A button does nothing while the page is busy.</summary>
    private static void PressUntil(Action press, Func<bool> isDone) => StepUntil(() =>
    {
        // Not pressed again once it is done, or a second save would follow the first.
        if (!isDone())
            press();
        return isDone();
    });

    private void Open()
    {
        GoHome();
        HomeDialogManager.Instance.ShowUserInfoDialog();
        Wait<ProfileDialogMain>();
    }

    /// <summary>The server says no to whatever is saved.</summary>
    private void Refuse(DialogContents page, Action save)
    {
        // Only the two requests that save are refused; null lets the others through to the server.
        Wire.Answer = request => request switch
        {
            ProtocolCmdAppSetUserProfileRequest => new ProtocolCmdAppSetUserProfileResponse { ResCode = -1, Message = "Not now." },
            ProtocolCmdAppSetStampDeckRequest => new ProtocolCmdAppSetStampDeckResponse { ResCode = -1, Message = "Not now." },
            _ => null,
        };
        TellsAfter(page, save);
        Wire.Answer = _ => null;
    }

    private static void TellsAfter(DialogContents page, Action save)
    {
        // Searched anew at each call, since the window comes and goes while the test waits.
        OvDialog? News() =>
            Components.All<OvDialog>().Cast<OvDialog>()
                .FirstOrDefault(window => window.SceneObject.GetBelow<TitleRibbon>()?.Text == CouldntSave);
        PressUntil(save, () => News().IsAlive());
        Step(Opening);
        News()!.RequestForceClose();
        // The page stands by while the news lies over it, and a press at that time would have no
        // effect.
        StepUntil(() => !News().IsAlive() && !page.Parent!.ForceStandby);
        Step(2);
    }
}
