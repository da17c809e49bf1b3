/*
 * Checks how Connecting and its helpers keep count of who still needs something: touch blocks go
 * by name, references by owner and number. Blocking ends with the last one who asked, and an owner
 * who is destroyed drops out by himself. The other tests cover the back key during a request and
 * the warning about a slow download.
 */
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Ui;

public sealed class ConnectingTests : World
{
    [Fact]
    public void Touches_are_kept_away_as_long_as_anybody_asks_for_it()
    {
        var (taps, below) = (0, 0);
        var connecting = Place(new Connecting());
        var button = new OvButton(() => below++) { With = [new HitArea()] };
        Place(new Canvas { Children = [button] });
        Step();
        connecting.SetTouchBlock(true, "login", () => taps++);
        connecting.SetTouchBlock(true, "shop");
        // "shop" still blocks after this. The tap therefore doesn't reach the button but goes to
        // the callback that came with "login", which outlives its own block.
        connecting.SetTouchBlock(false, "login");
        Step();
        Hand.Click(button);
        Assert.Equal((1, 0, true), (taps, below, connecting.IsTouchBlocking));

        connecting.SetTouchBlock(false, "shop");
        // A name that never asked must not upset the count.
        connecting.SetTouchBlock(false, "nobody");
        Step();
        Hand.Click(button);
        Assert.Equal((1, 1, false), (taps, below, connecting.IsTouchBlocking));
    }

    [Fact]
    public void The_back_key_does_nothing_while_a_request_is_on_its_way()
    {
        var pushes = 0;
        var connecting = Place(new Connecting());
        connecting.StartRoutine(BackKey.WaitForPush(() => pushes++));
        connecting.SetDispLoadingIcon(true);
        Hand.Press(Key.Escape);
        Assert.Equal(0, pushes);
        connecting.SetDispLoadingIcon(false);
        Hand.Press(Key.Escape);
        Hand.Press(Key.Escape);
        // Two and not three: the press made during the request is dropped, not kept for later.
        Assert.Equal(2, pushes);
    }

    [Fact]
    public void Requests_of_those_who_are_gone_do_not_count()
    {
        Place(new ReferenceCounterManager());
        Step();
        var counter = new ReferenceCounter();
        var owner = Place(new Panel());
        Assert.Equal(0, counter.AddReference(owner));
        Assert.Equal(1, counter.AddReference("another"));
        owner.DestroyNow();
        // The count isn't corrected in the moment of destruction, so some frames are allowed for
        // it.
        Step(40);
        Assert.Equal(1, counter.Referencecount);
        // Numbers are never given twice: this one's end leaves the other's request alone.
        counter.RemoveReference(counter.AddReference("a third"));
        Assert.Equal(1, counter.Referencecount);
        counter.RemoveReference(1);
        Assert.False(counter.IsExistsReference);
    }

    [Theory]
    [InlineData((1 << 20) - 1, 1)]
    [InlineData(1 << 20, 0)]
    [InlineData(0, 0)] // nothing measured
    public void A_slow_download_is_told_once(long bandwidth, int warnings)
    {
        Place(new DialogManager());
        Place(new Connecting { Bandwidth = () => bandwidth });
        Tips.ShowPercent = true;
        // Ten seconds' worth of frames and a few more. The limit is 1 << 20 = 1048576: one less
        // warns, the limit itself doesn't.
        Step(10 * Time.FrameRate + 5);
        Assert.Equal(warnings, DialogManager.Instance.NowOpenDialogNum);
        // Static, so it has to be put back; the warning must then close by itself.
        Tips.ShowPercent = false;
        StepUntil(() => DialogManager.Instance.NowOpenDialogNum == 0); // no scene changes any more
    }
}
