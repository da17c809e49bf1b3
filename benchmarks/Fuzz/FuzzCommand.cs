using System.Diagnostics;
using Qel.Shared.Chat;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Bench.Fuzz;

/// <summary>
/// Reads damaged and forged records. Each must give a record or the one exception for bad data, at once and without much
/// memory. What doesn't is printed.
/// </summary>
internal static class FuzzCommand
{
    private const int UsualCases = 4_000_000;

    private static readonly Target[] _targets =
    [
        .. Target.Of<UserData>(), .. Target.Of<MstCardRecord[]>(), .. Target.Of<IProtocolData>(), .. Target.Of<MasterPack>(),
        .. Target.Of<ProtocolCmdAppCardPackOpenResponse>(), .. Target.Of<MsgData>(),
    ];

    public static int Run(string[] arguments)
    {
        var cases = arguments.Length > 0 ? int.Parse(arguments[0]) : UsualCases;
        foreach (var target in _targets)
            target.Prepare();

        var failures = 0;
        var start = Stopwatch.GetTimestamp();
        Parallel.For(0, cases, number =>
        {
            var random = new Random(number);
            var target = _targets[number % _targets.Length];
            if (target.Try(random) is { } problem && Interlocked.Increment(ref failures) <= 20)
                Console.WriteLine($"case {number}: {problem}");
        });
        Console.WriteLine($"{cases} cases, {failures} failures, {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
        return failures == 0 ? 0 : 1;
    }
}
