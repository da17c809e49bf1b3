/*
 * Stands in for the crash reporter and keeps everything in memory: user ids and extra values in
 * the order they came, log messages in a queue that several threads may fill.
 */
using System.Collections.Concurrent;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Client.Tests;

/// <summary>Notes what crash reports would tell.</summary>
internal sealed class Reports : ICrashReports
{
    public List<string> Heard { get; } = [];

    public ConcurrentQueue<string> Lines { get; } = [];

    public void HandleLog(string message, string stackTrace, LogLevel type) => Lines.Enqueue(message);

    public void SetUserId(string userId) => Heard.Add(userId);

    public void SetExtraData(string key, string value) => Heard.Add(value);
}
