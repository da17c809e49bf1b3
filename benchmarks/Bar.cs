namespace Qel.Bench;

/// <summary>Something that is measured, and the value that it has to stay under.</summary>
internal sealed record Bar(string What, double Limit, string Unit, Func<double> Measure)
{
    /// <summary>Where too little is as wrong as too much.</summary>
    public double Least { get; init; } = double.NegativeInfinity;

    public string Range => double.IsInfinity(Least) ? $"{Limit:0.##}" : $"{Least:0.##} to {Limit:0.##}";
}
