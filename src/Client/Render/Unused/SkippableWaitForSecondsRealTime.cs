namespace Qel.Client;

/// <summary>The same in real time.</summary>
public sealed class SkippableWaitForSecondsRealTime(float time) : SkippableWaitForSeconds(time, () => Time.RealNow);
