/*
 * Runs the groups of bars named on the command line, or every group without names, and prints a
 * row for each bar. The exit code is the number of bars missed, so zero means that all of them
 * held. A first argument of "balance" or "fuzz" hands the remaining arguments to a command of its
 * own instead.
 */
using System.Globalization;
using Qel.Bench;
using Qel.Bench.Balance;
using Qel.Bench.Fuzz;

// Each group has its rows in a file of its own.
var groups = new Dictionary<string, IReadOnlyList<Bar>>
{
    ["gallery"] = GalleryBars.All,
    ["battle"] = BattleBars.All,
    ["motion"] = MotionBars.All,
    ["toolkit"] = ToolkitBars.All,
    ["simulation"] = SimulationBars.All,
    ["store"] = StoreBars.All,
    ["records"] = RecordBars.All,
    ["server"] = ServerBars.All,
    ["online"] = OnlineBars.All,
    ["sound"] = SoundBars.All,
    ["shop"] = ShopBars.All,
    ["league"] = LeagueBars.All,
    ["rivals"] = RivalBars.All,
    ["triarena"] = TriArenaBars.All,
    ["tutorial"] = TutorialBars.All,
    ["home"] = HomeBars.All,
    ["collection"] = CollectionBars.All,
    ["options"] = OptionBars.All,
    ["team"] = TeamBars.All,
    ["presents"] = PresentBars.All,
    ["missions"] = MissionBars.All,
    ["chat"] = ChatBars.All,
    ["crowd"] = CrowdBars.All,
};

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is ["balance", .. var rest])
    return BalanceCommand.Run(rest);
if (args is ["fuzz", .. var cases])
    return FuzzCommand.Run(cases);
// Names are checked before anything is measured, so a mistyped one ends the run at once.
if (args.FirstOrDefault(name => !groups.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no group '{unknown}', only: {string.Join(", ", groups.Keys)}");
    return 1;
}

var misses = 0;
foreach (var bar in (args.Length > 0 ? args : [.. groups.Keys]).SelectMany(name => groups[name]))
{
    var value = bar.Measure();
    // Both bounds are exclusive: with a limit of -15 and a least of -17, -16 holds but -15 misses.
    var holds = value < bar.Limit && value > bar.Least;
    misses += holds ? 0 : 1;
    Console.WriteLine($"{bar.What,-66} {value,8:0.00} {bar.Unit,-3} bar {bar.Range,5}  {(holds ? "holds" : "misses")}");
}

return misses;
