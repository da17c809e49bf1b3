namespace Qel.Client.App;

/// <summary>What a unit's player may draw.</summary>
public sealed record UnitDrawParameter
{
    private const float CameraShare = 0.8f;

    public MstDrawActionTypeEnum Drawtype { get; init; } = MstDrawActionTypeEnum.FREELINE_SOLID_POINT;

    /// <summary>Of a free line.</summary>
    public float Maxlength { get; init; } = 10;

    /// <summary>How far it reaches.</summary>
    public float Radius { get; init; } = 5;

    /// <summary>A rectangular reach, where it is above 0.</summary>
    public float AreaWidth { get; init; }

    public float AreaHeight { get; init; }

    /// <summary>Height of the camera while the player draws.</summary>
    public float CameraDist { get; init; } = 50;

    public static UnitDrawParameter Of(MstDrawRecord draw) => new()
    {
        Drawtype = draw.DrawActionType,
        Maxlength = draw.LineMaxLength,
        Radius = draw.ReachRange1,
        AreaWidth = draw.ReachRange2,
        AreaHeight = draw.ReachRange3,
        CameraDist = GameCamera.Exists ? GameCamera.Instance.PosY * CameraShare : 50,
    };
}
