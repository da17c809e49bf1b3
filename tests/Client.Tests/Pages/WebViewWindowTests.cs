/*
 * Leads a WebViewWindow through pages that the test serves itself: as an asset source it gives
 * _page for page.html and null for any other path, which makes a page missing. Follow writes a
 * page with a single link, loads it and clicks the link. What came of it is read from the window's
 * state, from the shop jump in HomeSequence and from the number of open dialogs.
 */
using System.Collections;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.WebView;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Pages;

public sealed class WebViewWindowTests : World, IAssetSource
{
    private readonly WebViewWindow _window = new() { Width = 700, Height = 500 };
    private string _page = "";

    public WebViewWindowTests()
    {
        Assets.Add(this);
        Place(new DialogManager());
        Place(new GdprManager());
        // The tests only read from it which shop a link asked for, so it is disabled.
        Place(new HomeSequence { Enabled = false });
        Place(new Canvas { Children = [_window] });
    }

    object? IAssetSource.Load(string path) => path == "page.html" ? _page : null;

    /// <summary>
    /// 23 is split into shop 2 and tab 3, while 30 and 5 are shop numbers as they stand. A negative
    /// number, a missing one or an unknown command changes nothing and leaves the window open.
    /// </summary>
    [Theory]
    [InlineData("ClientGoShop?param=23", 2, 3, true)]
    [InlineData("Client:GoShop?param=30", 30, 0, true)]
    [InlineData("ClientGoShop?param=5", 5, 0, true)]
    [InlineData("ClientGoShop?param=-1", 0, 0, false)]
    [InlineData("ClientGoShop", 0, 0, false)]
    [InlineData("ClientGoNowhere?param=5", 0, 0, false)]
    public void A_link_leads_into_the_shop(string link, int shop, int tab, bool closes)
    {
        Follow("devtrvcomzuv://" + link);
        Assert.Equal((shop, tab, closes), (HomeSequence.Instance.JumpShopNo, HomeSequence.Instance.JumpShopTab, _window.IsDone));
    }

    [Fact]
    public void A_legal_page_opens_over_the_one_that_asks_for_it()
    {
        string? title = null;
        // Follow loads the asking page first, and the last change wins, so the title must be that
        // of the legal page.
        _window.TitleChanged += changed => title = changed;
        Follow("devtrvcomzuv:PrivacyPolicy");
        Assert.Equal(("Privacy Policy", true), (title, _window.Nested));

        // A page loaded directly is no longer nested, even if the window was before.
        _window.Load(WebPages.Local + "page.html");
        Step();
        Assert.Equal((false, true), (_window.Nested, _window.IsLoadFinished));
    }

    [Fact]
    public void A_page_that_is_missing_is_asked_for_again_when_the_player_wants_it()
    {
        ExpectLog("WebView Error");
        _window.Load(WebPages.Local + "page.html");
        Step(30);
        Assert.Equal((1, false), (DialogManager.Instance.NowOpenDialogNum, _window.IsLoadFinished));

        _page = "<p>Here I am</p>";
        // The failed load may still be remembered, so it is dropped before the new text can be
        // found.
        Assets.Forget("page.html");
        // The last button of the question tries again; the first one, used in the next test, gives
        // up.
        Hand.Click(Components.Find<OvDialog>()!.Buttons[^1].Button);
        Step(30);
        Assert.Equal((0, true), (DialogManager.Instance.NowOpenDialogNum, _window.IsLoadFinished));
    }

    [Theory]
    [InlineData("Escape")]
    [InlineData("cross")]
    [InlineData("button")]
    public void Whoever_gives_up_a_missing_page_is_back_where_he_was(string way)
    {
        ExpectLog("WebView Error");
        Follow("missing.html");
        Step(30);
        var question = Components.Find<OvDialog>()!;
        if (way == "Escape")
            Hand.Press(Key.Escape);
        else
            Hand.Click(way == "cross" ? question.SceneObject.GetAllBelow<OvButton>().Last() : question.Buttons[0].Button);
        Step(30);
        // The question is gone, the window stays open and the page with the link is shown again,
        // whichever way was taken.
        Assert.Equal((0, false), (DialogManager.Instance.NowOpenDialogNum, _window.IsDone));
        Assert.Equal("Go", Assert.Single(_window.SceneObject.GetAllBelow<OvButton>()).Text);
    }

    [Fact]
    public void A_first_page_that_is_missing_closes_with_its_question()
    {
        ExpectLog("WebView Error");
        _window.Load(WebPages.Local + "missing.html");
        Step(30);
        // No page came before this one, so there is nothing to go back to and giving up ends the
        // window as well.
        Hand.Press(Key.Escape);
        Assert.True(_window.IsDone);
    }

    [Fact]
    public void What_is_wrong_with_a_page_is_told_above_it_also_when_another_window_has_only_just_closed()
    {
        ExpectLog("WebView Error");
        var pages = Place(new WebViewManager());
        pages.StartRoutine(ShowBoth());
        Step(30);
        Hand.Click(Components.Find<OvDialog>()!.Buttons[0].Button);
        Step(60);
        var page = Components.All<Canvas>().Cast<Canvas>().Single(canvas => canvas.Name == "Page");
        // The question must lie above the page it is about, or the player could neither see nor
        // answer it.
        Assert.True(Components.Find<OvDialog>()!.SortingOrder > page.SortingOrder);

        // The page is asked for as soon as the news has been closed by the click above, so the
        // question about it follows right after another dialog.
        IEnumerator ShowBoth()
        {
            yield return DialogManager.OpenModal(new Dialog.Element("News", "There are some.").Ok());
            yield return pages.Open(WebPages.Local + "missing.html");
        }
    }

    [Theory]
    [InlineData("GDPR/en/ConsentGateA.html")]
    [InlineData("GDPR/en/ConsentGateB.html")]
    public void Every_link_of_the_pages_that_ask_for_consent_leads_somewhere(string page)
    {
        // A followed link replaces the page, so it is loaded anew for each of its first three
        // buttons. That also resets Nested, which then tells about this link alone.
        for (var i = 0; i < 3; i++)
        {
            _window.Load(WebPages.Local + page);
            Step(2);
            Hand.Click(_window.SceneObject.GetAllBelow<OvButton>().ElementAt(i));
            Step(2);
            Assert.True(_window.Nested);
        }
    }

    /// <summary>
    /// The scheme is matched in any case, with or without slashes, and a slash at the end is
    /// dropped. Arguments are split before they are decoded, so a%3Db is the value a=b. The scheme
    /// inside another address's query makes no message.
    /// </summary>
    [Theory]
    [InlineData("devtrvcomzuv:Client:GoWeb?param=a%3Db&x=1", "Client:GoWeb param=a=b x=1")]
    [InlineData("DEVTRVCOMZUV://TermsOfUse/", "TermsOfUse")]
    [InlineData("https://zuv/?devtrvcomzuv:", null)]
    public void Links_of_the_games_scheme_are_messages(string link, string? message)
    {
        var parsed = WebMessage.Parse(link, "devtrvcomzuv");
        Assert.Equal(
            message,
            parsed is null
                ? null
                : string.Join(' ', [parsed.Path, .. parsed.Args.Select(argument => $"{argument.Name}={argument.Value}")]));
    }

    /// <summary>
    /// The link goes into the attribute as it is, so it must not contain a double quote. A relative
    /// one such as missing.html is looked up beside the page.
    /// </summary>
    private void Follow(string link)
    {
        _page = $"<p><a href=\"{link}\">Go</a></p>";
        _window.Load(WebPages.Local + "page.html");
        Step(2);
        Hand.Click(_window.SceneObject.GetBelow<OvButton>()!);
        Step();
    }
}
