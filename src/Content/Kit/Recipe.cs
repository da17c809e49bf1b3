namespace Qel.Content.Kit;

/// <summary>
/// How a family of assets is made. The pattern is their path; where one recipe makes many, it has a star in the place
/// of what differs.
/// </summary>
/// <param name="Pattern">Such as "2D/Character/Icon/Cha_Icon01_*".</param>
/// <param name="Values">What stands for the star in the assets that are kept in the cache.</param>
/// <param name="Make">Makes one of them, or null when there is no such thing.</param>
public sealed record Recipe(string Pattern, IReadOnlyList<string> Values, Func<string, object?> Make)
{
    /// <summary>One asset.</summary>
    public Recipe(string path, Func<object?> make) : this(path, [""], _ => make())
    {
    }

    /// <summary>How many may be made at the same time, as long as there is other work: some need much memory.</summary>
    public int AtOnce { get; init; } = int.MaxValue;

    /// <summary>Of the file that holds them all.</summary>
    public string FileName => string.Concat(Pattern.Select(sign => char.IsLetterOrDigit(sign) ? sign : '_'));

    public IEnumerable<string> Paths => Values.Select(value => Pattern.Replace("*", value, StringComparison.Ordinal));

    /// <summary>What stands for the star in a path, or null when this recipe doesn't make it.</summary>
    public string? Match(string path)
    {
        var star = Pattern.IndexOf('*', StringComparison.Ordinal);
        if (star < 0)
            return path.Equals(Pattern, StringComparison.OrdinalIgnoreCase) ? "" : null;

        var (head, tail) = (Pattern[..star], Pattern[(star + 1)..]);
        return path.Length >= head.Length + tail.Length
            && path.StartsWith(head, StringComparison.OrdinalIgnoreCase)
            && path.EndsWith(tail, StringComparison.OrdinalIgnoreCase)
            ? path[head.Length..^tail.Length]
            : null;
    }
}
