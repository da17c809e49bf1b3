using Qel.Content.Figures;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Figures in rows on the field, of both teams. Each goes through all of its clips.</summary>
internal static class FiguresPage
{
    private const int Columns = 12;
    private const int OnPage = 24;

    /// <summary>As many pages as the cast needs.</summary>
    public static IEnumerable<Page> All => FigureList.All
        .Where(figure => figure.Clips.Count > 0 && figure.Kind == "Unit")
        .Chunk(OnPage)
        .Select((figures, i) => new Page($"Figures {i + 1}", () => Build(figures)));

    private static IEnumerable<SceneObject> Build(Figure[] figures)
    {
        foreach (var thing in Field.Build())
            yield return thing;

        for (var i = 0; i < figures.Length * 2; i++)
        {
            var (x, z) = (i % Columns * 2.05f - 11.3f, 4.9f - i / Columns * 3.5f);
            var figure = Field.Place(figures[i / 2].ModelName, i % 2, x, z);
            figure.GetBelow<ClipPlayer>()!.SceneObject.Add(new Rehearsal());
            yield return figure;
        }
    }
}
