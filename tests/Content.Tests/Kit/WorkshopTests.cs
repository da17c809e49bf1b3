/*
 * Runs a Workshop over two small recipes in a temporary folder and checks which pieces are made,
 * which come back from files and which arrive early. Create clears Assets and builds a new
 * Workshop, as a new start of the program would, so whatever is there afterwards without a new
 * entry in _made has come from the folder. Make adds a name to _made for each piece made, and that
 * list lives as long as the test, across its workshops. The events handed to Create hold single
 * pieces back, so that a test can look at an opening that is half done.
 */
using Qel.Content.Kit;
using Qel.Engine;

namespace Qel.Content.Tests.Kit;

public sealed class WorkshopTests : IDisposable
{
    /// <summary>
    /// The test runner builds an instance for each test, so each one has an empty folder and an
    /// empty list.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("workshop").FullName;
    private readonly List<string> _made = [];

    /// <summary>
    /// Assets is static and would carry pieces from one test into the next.
    /// </summary>
    public WorkshopTests() => Assets.Clear();

    public void Dispose()
    {
        Assets.Clear();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Only_missing_and_damaged_files_are_made()
    {
        Open();
        // Sorted, because the order in which pieces are made isn't promised.
        Assert.Equal(["Hello", "Number 1", "Number 2"], _made.Order());
        Assert.Equal("2!", Assets.Get<string>("Text/Number/2"));

        Open();
        Assert.Equal(3, _made.Count);

        // The end of a file tells whether it is whole.
        var file = Directory.GetFiles(_folder, "*Number*").Single();
        Assert.True(Create().TryOpen());
        // Without its last byte the file no longer counts as whole: TryOpen says no and makes
        // nothing, which is why the count below is still 3.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^1]);
        Assert.False(Create().TryOpen());
        Assert.Equal(3, _made.Count);
        Open();
        // The first three entries are from the first opening. Both numbers lie in one file, so
        // both are made again, while the greeting is kept.
        Assert.Equal(["Number 1", "Number 2"], _made[3..].Order());
    }

    [Fact]
    public void What_no_file_has_is_made_when_asked_for()
    {
        var workshop = Open();

        // The recipe lists only 1 and 2, so 77 is made on request, and the path is found in lower
        // case too. For "none" the recipe returns null, and so does Find.
        Assert.Equal("77!", Assets.Get<string>("text/number/77"));
        Assert.Null(Assets.Find<string>("Text/Number/none"));
        Assert.Equal(1, workshop.Progress);
    }

    [Fact]
    public void Damage_inside_a_file_costs_only_that_file()
    {
        Open();
        var file = Directory.GetFiles(_folder, "*Number*").Single();
        var bytes = File.ReadAllBytes(file);
        // Length and end stay as they were, unlike in a file that is cut short.
        bytes[0] ^= 1;
        File.WriteAllBytes(file, bytes);

        Open();
        Assert.Equal("1!", Assets.Get<string>("Text/Number/1"));
        Assert.False(File.Exists(file));
        Assert.Equal("hello", Assets.Get<string>("Text/Hello"));
    }

    [Theory]
    [InlineData("Text/Number/*", true)]
    [InlineData("nothing", false)]
    public async Task What_is_needed_first_does_not_wait_for_the_rest(string last, bool isNextThere)
    {
        using var mayGoOn = new ManualResetEventSlim();
        // The first filter and the path name what must be there on return; the second filter names
        // what next doesn't wait for. Number 2 is held back, so next can finish only if the
        // numbers are left to the end.
        var (next, whole) = Create(mayGoOn).OpenFirst(
            recipe => recipe.Pattern == "Text/Hello", recipe => recipe.Pattern == last, "Text/Number/1");
        Assert.Equal(("hello", "1!", 2), (Assets.Get<string>("Text/Hello"), Assets.Get<string>("Text/Number/1"), _made.Distinct().Count()));
        if (isNextThere)
            await next;
        Assert.Equal(isNextThere, next.IsCompleted);
        mayGoOn.Set();
        await whole;
        Assert.Equal("2!", Assets.Get<string>("Text/Number/2"));
        // Number 1 is made twice: alone, because it was asked for first, and again with the rest
        // of its recipe.
        Assert.Equal(["Hello", "Number 1", "Number 1", "Number 2"], _made.Order());
    }

    [Fact]
    public async Task Who_waits_for_another_program_sees_how_far_that_is()
    {
        using var mayGoOn = new ManualResetEventSlim();
        var other = Task.Run(Create(mayGoOn).Open);
        // The file "turn" shows that the other workshop has begun. Without this wait the second
        // one could come first.
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(_folder, "turn").Length > 0, TimeSpan.FromSeconds(20)));
        var workshop = Create();
        var opening = Task.Run(workshop.Open);
        // With number 2 held back, two of three pieces can be made, and the waiting workshop has
        // to show that though it makes none itself.
        Assert.True(SpinWait.SpinUntil(() => workshop.Progress > 0.6f, TimeSpan.FromSeconds(20)));
        Assert.False(opening.IsCompleted);

        mayGoOn.Set();
        await Task.WhenAll(other, opening);
        Assert.Equal(3, _made.Count);
    }

    [Fact]
    public async Task Who_waits_for_another_program_goes_on_as_soon_as_what_he_needs_first_is_there()
    {
        using var numbersMayCome = new ManualResetEventSlim();
        using var helloMayCome = new ManualResetEventSlim();
        var first = Create(numbersMayCome, helloMayCome);
        var other = Task.Run(() => OpenNumbers(first));
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(_folder, "turn").Length > 0, TimeSpan.FromSeconds(20)));
        var workshop = Create(numbersMayCome, helloMayCome);
        var opening = Task.Run(() => OpenNumbers(workshop));
        Assert.True(SpinWait.SpinUntil(() => workshop.Progress > 0, TimeSpan.FromSeconds(20)));

        // The greeting stays held back, so the second opening can return only if it doesn't wait
        // for all of the first one's work.
        numbersMayCome.Set();
        var (_, whole) = await opening.WaitAsync(TimeSpan.FromSeconds(20)); // the other one has begun with the rest by now
        helloMayCome.Set();
        await Task.WhenAll((await other).Whole, whole);
        Assert.Equal(3, _made.Count);

        static (Task Next, Task Whole) OpenNumbers(Workshop workshop) =>
            workshop.OpenFirst(recipe => recipe.Pattern == "Text/Number/*", _ => false);
    }

    private Workshop Open()
    {
        var workshop = Create();
        workshop.Open();
        return workshop;
    }

    /// <param name="secondWaits">Keeps the second number back.</param>
    /// <param name="helloWaits">Keeps the greeting back.</param>
    private Workshop Create(ManualResetEventSlim? secondWaits = null, ManualResetEventSlim? helloWaits = null)
    {
        Assets.Clear();
        return new Workshop(
        [
            new Recipe("Text/Hello", () =>
            {
                helloWaits?.Wait();
                return Make("Hello", "hello");
            }),
            new Recipe("Text/Number/*", ["1", "2"], value =>
            {
                if (value == "2")
                    secondWaits?.Wait();
                return int.TryParse(value, out _) ? Make($"Number {value}", value + "!") : null;
            }),
        ], _folder);
    }

    private string Make(string name, string text)
    {
        // Two workshops may make pieces on different threads at once.
        lock (_made)
            _made.Add(name);
        return text;
    }
}
