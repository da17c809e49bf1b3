using Qel.Content.Effects;
using Qel.Content.Figures;
using Qel.Content.Interface;
using Qel.Content.Kit;
using Qel.Content.Scenery;
using Qel.Engine;

namespace Qel.Content;

/// <summary>Everything that is seen and heard, by path.</summary>
public static class Recipes
{
    public static IReadOnlyList<Recipe> All { get; } =
    [
        new("2D/Interface", () => Sheet.Pack("Interface", Drawings.Of(typeof(Frames), typeof(Buttons), typeof(Controls), typeof(Icons)))),
        new("3D/Effect/Pictures", () => Sheet.Pack("Effects", Drawings.Of(typeof(EffectPictures)), hasMipmaps: true)),
        new(FigureSource.Files + "*", [.. FigureList.All.Select(figure => figure.ModelName)], name => FigureList.Find(name)?.Build()),
        new("3D/Map/*", [.. FieldLook.All.Select(look => look.Name)], _ => FieldGround.Build()),
        new("3D/Filed/*", [.. Stadium.All.Select(stadium => stadium.Name)], name => Array.Find(Stadium.All, stadium => stadium.Name == name)?.Build()),
        new("2D/Map/BattleMap/*", [.. FieldLook.All.Select(look => look.Name)], PaintMap),
    ];

    private static SpriteSheet? PaintMap(string name)
    {
        if (Array.Find(FieldLook.All, look => look.Name == name) is not { } look)
            return null;

        var (width, height) = (FieldPainter.Columns * FieldPainter.Cell, FieldPainter.Rows * FieldPainter.Cell);
        return Sheet.Pack(name, [(name, new Picture(width, height, canvas => new FieldPainter(canvas, look).Paint()) { Density = 1 })]);
    }
}
