using System.Globalization;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Qel.Tests;

/// <summary>
/// The game is static, so a process runs its tests one after another. To use more of the machine, several processes run
/// beside each other, and TEST_PART tells each which tests are its own: "2/4" is the second of four.
/// </summary>
public sealed class TestPart : ITestCaseOrderer
{
    private static readonly int[] _part =
        [.. (Environment.GetEnvironmentVariable("TEST_PART") ?? "1/1").Split('/')
            .Select(number => int.Parse(number, CultureInfo.InvariantCulture))];

    /// <summary>Every part gets as many of a class, whose cases take about as long as each other.</summary>
    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> testCases) where TTestCase : ITestCase
    {
        TTestCase[] all = [.. testCases.OrderBy(test => test.UniqueID, StringComparer.Ordinal)];
        // Small classes begin with any part.
        var first = all.Length == 0 ? 0 : Convert.ToInt32(all[0].UniqueID[..6], fromBase: 16);
        return all.Where((_, place) => (first + place) % _part[1] == _part[0] - 1);
    }
}
