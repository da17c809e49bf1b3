using System.Globalization;

namespace Qel.Client.App;

/// <summary>A line about a card: one figure at its level and, if it can still grow, at the next one.</summary>
public sealed class UnitStatusInfo
{
    /// <summary>Values will be written as figures of that type are.</summary>
    public UnitStatusInfo(MstStatusTypeEnum type)
    {
        if (MasterdataManager.Get<MstStatusTypeRecord>((long)type) is not { } record)
            return;

        Format = record.Format.IsNullOrEmpty() ? "{0}" : $"{{0:{record.Format}}}";
        Unit = record.Unit ?? "{0}";
    }

    /// <summary>None until it is labelled.</summary>
    public MstStatusTypeEnum Type { get; set; }

    public string? Label { get; set; }

    public string Param { get; set; } = "";

    /// <summary>Empty if there is no next level.</summary>
    public string NextParam { get; set; } = "";

    public string ParamDiff { get; set; } = "";

    public string Format { get; set; } = "{0}";

    /// <summary>The words around the value.</summary>
    public string Unit { get; set; } = "{0}";

    /// <summary>More about a friend that this line names.</summary>
    public List<UnitStatusInfo>? Info { get; set; }

    /// <summary>It will be more at the next level.</summary>
    public bool IsGrowParam { get; set; }

    /// <summary>The value with its words.</summary>
    public string Text => string.Format(CultureInfo.InvariantCulture, Unit, Param);

    /// <summary>Writes a number in this line's way. Texts stay as they are.</summary>
    public string Parse(object value) => value switch
    {
        string text => text,
        float number when Format.Contains("{0:0}", StringComparison.Ordinal) => Write((long)number),
        // Without the traces of binary numbers: 0.3 and not 0.30000001.
        float number => Write((decimal)number),
        _ => Write(value),
    };

    /// <summary>Shows a value that will be another one at the next level; null if there is none.</summary>
    public UnitStatusInfo Grow(object now, object? next)
    {
        Param = Parse(now);
        if (next is null)
            return this;

        NextParam = Parse(next);
        CalcParamDiff();
        IsGrowParam = true;
        return this;
    }

    /// <summary>The gain is what lies between both values. Words count as 0.</summary>
    public void CalcParamDiff() => ParamDiff = Parse(NumberOf(NextParam) - NumberOf(Param));

    private static float NumberOf(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private string Write(object value) => string.Format(CultureInfo.InvariantCulture, Format, value);
}
