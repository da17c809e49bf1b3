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
        [.. (Environment.GetEnvironmentVariable("TEST_PART") ?? "1/1").Split('/').Select(number => int.Parse(number, CultureInfo.InvariantCulture))];

    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> testCases) where TTestCase : ITestCase =>
        testCases.Where(test => Convert.ToInt32(test.UniqueID[..6], fromBase: 16) % _part[1] == _part[0] - 1);
}
