namespace Qel.Client.App;

/// <summary>Reads the numbered columns of a kind of draw as a list.</summary>
public static class MstDrawExplainRecordExtensions
{
    /// <summary>What each parameter means.</summary>
    public static MstDrawExplainTypeEnum[] GetParams(this MstDrawExplainRecord legend) =>
    [
        legend.Param1, legend.Param2, legend.Param3, legend.Param4, legend.Param5,
        legend.Param6, legend.Param7, legend.Param8, legend.Param9, legend.Param10,
        legend.Param11, legend.Param12, legend.Param13, legend.Param14, legend.Param15,
        legend.Param16, legend.Param17, legend.Param18, legend.Param19, legend.Param20,
    ];
}
