namespace Qel.Bench;

/// <summary>Something that is measured, and the value that it has to stay under.</summary>
internal sealed record Bar(string What, double Limit, string Unit, Func<double> Measure);
