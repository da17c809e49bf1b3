using Qel.Content.Effects;
using Qel.Content.Interface;
using Qel.Content.Kit;

namespace Qel.Content;

/// <summary>Everything that is seen and heard, by path.</summary>
public static class Recipes
{
    public static IReadOnlyList<Recipe> All { get; } =
    [
        new("2D/Interface", () => Sheet.Pack("Interface", Drawings.Of(typeof(Frames), typeof(Buttons), typeof(Controls), typeof(Icons)))),
        new("3D/Effect/Pictures", () => Sheet.Pack("Effects", Drawings.Of(typeof(EffectPictures)), hasMipmaps: true)),
    ];
}
