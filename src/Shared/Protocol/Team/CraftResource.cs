namespace Qel.Shared.Common;

/// <summary>Works out what crafting pays.</summary>
public static partial class TeamTool
{
}
