/*
 * Builds a page of buttons for notices that ask nothing: messages, news, balloons, a popup, a
 * window, the loading curtain and a blocked request. Build first yields a window manager, then the
 * page. Most buttons make a single call; the curtain and the request are routines started on
 * Connecting, since they last over many frames. Speech is the content of both the balloons and the
 * window, and Hint that of the popup.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>What comes and goes without a question: messages, news, balloons and small popups.</summary>
internal static class PopupsPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Comes before the page so that a window manager is there by the time the Window button
        // calls on it.
        yield return new WindowManager().SceneObject;
        // Declared apart because the button's own lambda needs its rectangle. The lambda captures
        // the variable, not its value, so the null given here is replaced by the button before any
        // click can read it.
        OvButton? popup = null;
        yield return Toolkit.MakePage("Popups", new Board("Notices")
        {
            Width = 1020, Height = 480,
            Page = new Engine.Grid
            {
                Columns = 3, CellSize = new(280, 68), Spacing = new(24, 16), Align = Anchor.MiddleCenter,
                Children =
                [
                    new OvButton("Message", ButtonLook.Sky, () => ModelessManager.ShowMessage(Sample.Of("デッキを コピーしました", "Deck copied"))),
                    new OvButton("Not yet", ButtonLook.Sky, ModelessManager.ShowWarningMessage),
                    new OvButton("News", ButtonLook.Sky, () => ModelessManager.ShowInfo(
                        Sample.Of("ハチミツ", "Honey"), Sample.Of("リーグに あがったよ！", "Up into the next league!"), "2D/Character/Face/Cha_Face01_HoneyLancer")),
                    new OvButton("Balloon, left", ButtonLook.Sky, () => OpenBalloon(-400)),
                    new OvButton("Balloon, right", ButtonLook.Sky, () => OpenBalloon(400)),
                    popup = new OvButton("Popup", ButtonLook.Sky, () => CommonPopupWindowManager.Instance.Create(
                        () => new Hint(), popup!.Rect, topOfHierarchy: true)), // clicked when it exists
                    new OvButton("Window", ButtonLook.Sky, () => WindowManager.Open(() => new Speech(), Sample.Of("おしらせ", "News"))),
                    new OvButton("Curtain", ButtonLook.Sky, () => Connecting.Instance.StartRoutine(CloseAndOpen(Toolkit.Curtain))),
                    new OvButton("Request", ButtonLook.Sky, () => Connecting.Instance.StartRoutine(Ask())),
                ],
            },
        });
    }

    /// <summary>
    /// Shows the curtain, fills its gauge frame by frame, then hides it. Each frame adds a third of
    /// the time passed, so the gauge fills in about three seconds at any frame rate. The loop stops
    /// once the part reaches 1, so the last value set lies just below it.
    /// </summary>
    private static IEnumerator CloseAndOpen(NowLoading curtain)
    {
        curtain.Show();
        // A static switch, so it outlives this routine; it is turned off again after the loop to
        // keep the percentage out of later uses of the curtain.
        Tips.ShowPercent = true;
        for (var part = 0f; part < 1; part += Time.Delta / 3)
        {
            curtain.Tips.SetGauge(part);
            // Gives the frame back; without it the loop would spin within one frame and the gauge
            // would not be seen to move.
            yield return null;
        }

        Tips.ShowPercent = false;
        curtain.Hide();
    }

    /// <summary>Nothing can be touched until the answer comes.</summary>
    private static IEnumerator Ask()
    {
        Connecting.Instance.SetDispLoadingIcon(true);
        // The block is set and lifted with the same type as its key, so the two calls belong
        // together and must be changed together.
        Connecting.Instance.SetTouchBlock(true, typeof(PopupsPage));
        // Stands for the time a request takes; icon and block both stay on for these two seconds.
        yield return Wait.Seconds(2);
        // Undoes the steps in reverse order, so touches are free again before the icon goes.
        Connecting.Instance.SetTouchBlock(false, typeof(PopupsPage));
        Connecting.Instance.SetDispLoadingIcon(false);
    }

    /// <summary>
    /// Works as a switch for both balloon buttons. With no balloon left it opens one at the given
    /// x, to the left for -400 and to the right for 400; otherwise it only closes what is there.
    /// Going from the left balloon to the right one thus takes two clicks.
    /// </summary>
    private static void OpenBalloon(float x)
    {
        if (BalloonManager.IsDoneAll())
            BalloonManager.Open(new Balloon.Element { Size = new Area(x, 120, 0, 0), Contents = () => new Speech() });
        else
            BalloonManager.CloseAll();
    }

    private sealed class Speech : BalloonContents
    {
        public Speech()
        {
            (Width, Height) = (300, 90);
            // The text has two lines, set by hand with a line break to suit the fixed width of
            // 300.
            Layout = new Label(Sample.Of("ほしの ちからで、カードを\nつよくしよう！", "Make your cards stronger\nwith the power of stars!"))
            {
                Font = Fonts.Body,
            };
        }
    }

    /// <summary>
    /// A plain element, not balloon contents, since the popup manager takes it from a factory and
    /// places it by the button's rectangle; Y sets it 90 off.
    /// </summary>
    private sealed class Hint : Element
    {
        public Hint()
        {
            (Width, Height, Y) = (330, 120, 90);
            Back = Art.Balloon;
            Layout = new Row
            {
                Padding = 18, Gap = 16, Align = Align.Center,
                Children =
                [
                    new Image(Art.IconGoldKey) { Width = 64, Height = 64 },
                    new Label(Message.Get(MstMessageEnum.Crystal)) { Font = Fonts.Strong, Grow = 1 },
                ],
            };
        }
    }
}
