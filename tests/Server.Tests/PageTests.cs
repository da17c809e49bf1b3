/*
 * Fetches over plain HTTP what clients load besides commands: help, news, card pages, drop rates,
 * consent rules and content bundles. A small bundle folder is written before the world starts, as
 * the options must name it by then. Pages are read as text and searched with two patterns, Link
 * for addresses and Rate for percentages, so a change of their markup can break these tests.
 */
using System.Globalization;
using System.Net;
using System.Net.Http.Headers;
using System.Text.RegularExpressions;
using Qel.Shared.GdprAgegate;
using Qel.Shared.Master;

namespace Qel.Server.Tests;

/// <summary>What clients fetch without a command.</summary>
public sealed partial class PageTests : IAsyncLifetime
{
    private readonly World _world = new();

    private Uri Pages => _world.Host.Addresses.Pages;

    public Task InitializeAsync()
    {
        // The content folder is two levels up from here, Bundles itself, so that addresses go on
        // with the version and the platform. It lies inside the data folder.
        var bundles = Directory.CreateDirectory(Path.Combine(_world.Options.DataFolder, "Bundles", "1.0", "Android_Jp"));
        File.WriteAllText(Path.Combine(bundles.FullName, "a.bdl"), "0123456789");
        _world.Options = _world.Options with { ContentFolder = bundles.Parent!.Parent!.FullName };
        return _world.InitializeAsync();
    }

    public Task DisposeAsync() => _world.DisposeAsync();

    /// <summary>Players begin with the news, which have an address of their own.</summary>
    [Theory]
    [InlineData("En", 2, "How to play")]
    [InlineData("Ja", 1, "あそびかた")]
    public async Task Every_link_leads_to_a_page_and_every_page_can_be_reached(string language, int code, string known)
    {
        var pages = new Dictionary<Uri, string>();
        var open = new Queue<Uri>([
            new Uri(Pages, $"support/{language}/index.html?timestamp=1&platform=2&deviceregion=jp"),
            new Uri(Pages, $"info/top?friendcode=1&lang={code}"),
        ]);
        // Follows links until no new address turns up. Pages link back to each other, so those
        // already read are skipped, or the loop would not end.
        while (open.TryDequeue(out var page))
        {
            if (pages.ContainsKey(page))
                continue;
            // GetStringAsync throws for an error status, so a dead link fails the test here.
            var text = await _world.Http.GetStringAsync(page);
            pages.Add(page, text);
            foreach (Match link in Link().Matches(text))
                open.Enqueue(new Uri(page, link.Groups[1].Value));
        }

        // Addresses are counted with their query, so one path with two queries makes two pages.
        Assert.Equal(15, pages.Count);
        Assert.Contains(pages.Values, text => text.Contains($"<h1>{known}</h1>"));
    }

    /// <summary>A card's address goes on from that of the help pages. Whom it likes to meet is linked.</summary>
    [Theory]
    [InlineData("En", "Frog Prince")]
    [InlineData("Ja", "かえる王子")]
    public async Task Every_card_has_a_page(string language, string known)
    {
        var cards = _world.Host.Server.MasterData.Rows<MstCardRecord>().Where(card => !string.IsNullOrEmpty(card.WebUrl)).ToArray();
        var links = new HashSet<string>();
        var isKnown = false;
        foreach (var card in cards)
        {
            // The card's address is appended as it is, not resolved as a link.
            var page = await _world.Http.GetStringAsync(new Uri(Pages, $"support/{language}/index.html{card.WebUrl}"));
            Assert.Contains($"data-card=\"{card.Id}\"", page);
            links.UnionWith(Link().Matches(page).Select(link => link.Groups[1].Value));
            // Decoded first, since letters beyond ASCII may be written as entities. One card with
            // the known name is enough.
            isKnown |= WebUtility.HtmlDecode(page).Contains($"<h1>{known}</h1>");
        }

        Assert.True(isKnown);
        // The links found must all be addresses of cards in the table. The empty set would pass as
        // well, hence the next check.
        Assert.Subset(cards.Select(card => $"index.html{card.WebUrl}").ToHashSet(), links);
        Assert.NotEmpty(links);
        Assert.Equal(
            HttpStatusCode.NotFound,
            (await _world.Http.GetAsync(new Uri(Pages, $"support/{language}/index.html?card=none"))).StatusCode);
    }

    [Theory]
    [InlineData("1", "お知らせ")]
    [InlineData("2", "News")]
    public async Task The_news_come_in_the_players_language(string language, string title) =>
        Assert.Contains(title, await _world.Http.GetStringAsync($"/web/info/top?friendcode=1&lang={language}"));

    [Theory]
    [InlineData(5, 1, "Rainbow chest Drop rates", 400)] // one card of each rarity
    [InlineData(5, 2, "Rainbow chest of choice Drop rates", 310)]
    [InlineData(6, 1, "Festival chest Drop rates", 315)]
    [InlineData(7, 21, "Explorer's chest Drop rates", 400)]
    public async Task Drop_rates_are_told_for_every_card(int shopType, long id, string title, double sum)
    {
        var device = await Device.Enter(_world);
        await device.Fetch();
        using var request = new HttpRequestMessage(
            HttpMethod.Get, $"/web/cardpack/index?friendcode=1&lang=2&shopType={shopType}&mstId={id}");
        // The page is given to a player who is logged in, known by this header.
        request.Headers.Add("SessionId", device.SessionId);
        using var reply = await _world.Http.SendAsync(request);
        var page = WebUtility.HtmlDecode(await reply.Content.ReadAsStringAsync());
        Assert.Contains($"<h1>{title}</h1>", page);
        // Each place in the pack adds 100, so 400 means four places in which some card is certain.
        // The tolerance of 1 leaves room for rounding in the single rates.
        Assert.Equal(sum, Rate().Matches(page).Sum(rate => double.Parse(rate.Groups[1].Value, CultureInfo.InvariantCulture)), 1.0);

        // The same address without the session's header is not found. A request message cannot be
        // sent twice, so just its address is used again.
        Assert.Equal(HttpStatusCode.NotFound, (await _world.Http.GetAsync(request.RequestUri)).StatusCode);
    }

    [Fact]
    public async Task Consent_is_asked_for_from_16_on_in_nine_countries()
    {
        var gates = Records.FromJson<GdprCountryData>(
            await _world.Http.GetByteArrayAsync("/wp-admin/admin-ajax.php?action=agegate&game=zuv"));
        Assert.Equal(9, gates!.AgegateList!.Count);
        Assert.All(gates.AgegateList, gate => Assert.Equal((16, "consent"), (gate.Age, gate.Type)));
        // Compared as text, so even the order of the fields and the lack of spaces count.
        Assert.Equal("""{"L":1,"C":1}""", await _world.Http.GetStringAsync("/wp-admin/admin-ajax.php?action=legals2-version&game=zuv"));
    }

    [Fact]
    public async Task A_broken_download_goes_on_where_it_stopped()
    {
        var bundle = new Uri(_world.Host.Addresses.Content, "1.0/Android_Jp/a.bdl");
        using var whole = await _world.Http.GetAsync(bundle);
        Assert.Equal(10, whole.Content.Headers.ContentLength);
        // If-Range works only with a strong tag; with a weak one the server would have to send the
        // whole file again.
        Assert.False(whole.Headers.ETag!.IsWeak);

        using var rest = new HttpRequestMessage(HttpMethod.Get, bundle)
        {
            Headers = { Range = new RangeHeaderValue(6, null), IfRange = new RangeConditionHeaderValue(whole.Headers.ETag) },
        };
        using var reply = await _world.Http.SendAsync(rest);
        Assert.Equal((HttpStatusCode.PartialContent, "6789"), (reply.StatusCode, await reply.Content.ReadAsStringAsync()));
    }

    [Theory]
    [InlineData("/content/../server.db")]
    [InlineData("/content/%2e%2e/server.db")]
    [InlineData("/content/..%2fserver.db")]
    [InlineData("/content/1.0/Android_Jp/none.bdl")]
    public async Task Nothing_else_is_given_out(string path)
    {
        // The content folder lies directly in the data folder, so one step up would leave it. Such
        // a path gets the same answer as a bundle that does not exist.
        using var request = new HttpRequestMessage(HttpMethod.Get, new Uri(_world.Host.Addresses.Game, path));
        Assert.Equal(HttpStatusCode.NotFound, (await _world.Http.SendAsync(request)).StatusCode);
    }

    /// <summary>
    /// Takes the number after a colon at the end of a list entry, with a point for decimals; this
    /// is why it is parsed with the invariant culture.
    /// </summary>
    [GeneratedRegex("<li>[^<]*: ([0-9.]+)%</li>")]
    private static partial Regex Rate();

    [GeneratedRegex("href=\"([^\"]+)\"")]
    private static partial Regex Link();
}
