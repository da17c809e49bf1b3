namespace Qel.Client.App;

/// <summary>Reads the numbered columns of a draw as a list.</summary>
public static class MstDrawRecordExtensions
{
    public static float[] GetParams(this MstDrawRecord draw) =>
    [
        draw.Param1, draw.Param2, draw.Param3, draw.Param4, draw.Param5,
        draw.Param6, draw.Param7, draw.Param8, draw.Param9, draw.Param10,
        draw.Param11, draw.Param12, draw.Param13, draw.Param14, draw.Param15,
        draw.Param16, draw.Param17, draw.Param18, draw.Param19, draw.Param20,
    ];
}
