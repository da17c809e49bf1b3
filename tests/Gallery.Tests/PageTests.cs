/*
 * Opens the gallery's pages and windows with a Visitor and fails if it has noted any faults. The
 * static constructor sets up folders, day and content once for all tests, and GameLoop is reset
 * before and after each. A test makes its visitor, starts the toolkit, places a gallery and only
 * then walks, opens windows or steps through frames; its assertion comes last, so one message
 * lists all faults.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Content.Kit;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Tests;

// The client's services are static, as a process holds one client.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestCaseOrderer("Qel.Tests.TestPart", "Gallery.Tests")]

namespace Qel.Game.Tests;

/// <summary>A new screen owes the gallery one page, and is tested by that.</summary>
public sealed class PageTests : IDisposable
{
    private static readonly Workshop _content;

    /// <summary>
    /// Runs before the first use of any member, thus already when the test runner reads Visits.
    /// </summary>
    static PageTests()
    {
        TimeUtil.Device = new TestDay();
        // A new folder for each run, so data saved by an earlier one isn't found; the cache below
        // has a fixed place and can be used again.
        Folders.Data = Directory.CreateTempSubdirectory("zuv-data-").FullName;
        Folders.Cache = Path.GetFullPath(Path.Combine(Folders.Program, "../../../cache/Zuv"));
        _content = Workshop.ForUser();
        _content.Open();
        Assets.Add(_content);
    }

    /// <summary>
    /// Gives names, not pages, so each case is readable in the runner. Every page comes twice, once
    /// per language.
    /// </summary>
    public static IEnumerable<object[]> Visits =>
        from page in Gallery.Pages
        from language in new[] { LanguageType.Japanese, LanguageType.English }
        select new object[] { page.Name, language };

    /// <summary>
    /// Chosen by the start of the name: a page called otherwise isn't followed through its frames.
    /// </summary>
    public static IEnumerable<object[]> Results => Visits.Where(visit => ((string)visit[0]).StartsWith("Result", StringComparison.Ordinal));

    public PageTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Theory]
    [MemberData(nameof(Visits))]
    public void Everything_can_be_read_and_pressed(string page, LanguageType language)
    {
        using var visitor = new Visitor(page);
        Toolkit.Start();
        GameSetting.Lang = language;
        Scenes.Place(new Gallery(page).SceneObject);
        visitor.Walk();
        Assert.True(visitor.Faults.Count == 0, $"{page}, {language}:\n{string.Join('\n', visitor.Faults)}");
    }

    /// <summary>Whoever works on the game opens them by themselves.</summary>
    [Fact]
    public void Every_window_opens_over_home_and_closes()
    {
        const string home = "Decks";
        using var visitor = new Visitor(home);
        Toolkit.Start();
        Scenes.Place(new Gallery(home).SceneObject);
        // All windows open over the same home, one after the other, so what one leaves behind is
        // there for the next.
        foreach (var (name, open) in Gallery.Windows)
            visitor.Try(name, open);
        Assert.True(visitor.Faults.Count == 0, string.Join('\n', visitor.Faults));
    }

    /// <summary>Each panel is there for a while only.</summary>
    [Theory]
    [MemberData(nameof(Results))]
    public void A_result_can_be_read_all_the_way(string page, LanguageType language)
    {
        const int frames = 750;
        using var visitor = new Visitor(page);
        Toolkit.Start();
        GameSetting.Lang = language;
        Scenes.Place(new Gallery(page).SceneObject);
        for (var frame = 0; frame < frames; frame++)
        {
            GameLoop.Step();
            // Looks at frames 0, 30 and so on up to 720, 25 times in all, to catch panels that
            // come and go.
            if (frame % 30 == 0)
                visitor.Look();
            // Fed after the step, so the next step is the first that can see it; the next look is
            // at frame 510.
            if (frame == 500)
                Tap(new(20, 700));
        }

        Assert.True(visitor.Faults.Count == 0, $"{page}, {language}:\n{string.Join('\n', visitor.Faults)}");
    }

    private static void Tap(System.Numerics.Vector2 place)
    {
        // Both go in before the next step, at one place, so nothing is dragged.
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = place });
        Input.Feed(new InputEvent(InputKind.PointerUp) { Position = place });
    }
}
