namespace Qel.Shared.Constants.Common;

/// <summary>Rules for paying with crystals.</summary>
public static partial class CommonItemUtil
{
}
