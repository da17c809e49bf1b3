namespace Qel.Shared.Master;

/// <summary>Turns a text of the master data into the one to show.</summary>
public interface IMasterdataLocalizer
{
    string? Convert(string? text);
}

/// <summary>Holds the converter that the texts of master records pass when they are read.</summary>
public static class MasterdataLocalizer
{
    public static IMasterdataLocalizer? Instance { get; set; }

    public static string? Localize(string? text) => Instance is { } localizer ? localizer.Convert(text) : text;
}
