/*
 * Names the values that callers hand to Kesto or get back from it, while KestoAndroid translates
 * between them and the client's numbers. For sizes and orientations that translation goes by
 * position, for the others by name.
 */
namespace KestoBinding;

public sealed partial class Kesto
{
    public enum ResultState
    {
        CommitOver,
        LackOfPoint,
        Mismatching,
        Unconnected,
        Success,
        Failure,
        Ok,
        Close,
        Change,
    }

    /// <summary>
    /// The position is an index into KestoAndroid's _sizes, so both must change together:
    /// Size320x50 stands at 1 and gives 201.
    /// </summary>
    public enum BannerSize
    {
        Size224x336,
        Size320x50,
        Size336x224,
        Size480x32,
        SizeNormal,
        SizeNormal2x,
        Size448x672,
        Size640x100,
        Size672x448,
        Size960x64,
        SizeStandard,
        SizeStandard2x,
        SizeWide,
        SizeWide2x,
        SizeStandardFillParentWidth,
        SizeStandard2xFillParentWidth,
        SizeWideFillParentWidth,
        SizeWide2xFillParentWidth,
    }

    /// <summary>Where a banner comes from.</summary>
    public enum BannerEffect
    {
        EffectUp,
        EffectDown,
    }

    /// <summary>
    /// Also an index, into KestoAndroid's _orientations: SensorLandscape stands at 4 and gives 5.
    /// </summary>
    public enum Orientation
    {
        Landscape,
        Portrait,
        ReverseLandscape,
        ReversePortrait,
        SensorLandscape,
        SensorPortrait,
        Sensor,
    }

    public enum OfferButtonImage
    {
        White,
        Black,
    }
}
