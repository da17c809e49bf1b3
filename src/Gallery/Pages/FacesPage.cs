/*
 * Shows two pictures for each card that is no tower and has an image name, one above the other in
 * a grid on a single canvas. Build filters the card table after Toolkit.Start, and Faces places
 * each pair by its index among the remaining cards, so skipped cards leave no gaps.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>All cards' faces: on medals, and as they look out of missions and lists.</summary>
internal static class FacesPage
{
    private const int Columns = 21;
    private const float Step = 60;

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return new Canvas
        {
            Name = "Faces",
            Children =
            [
                new Image(Color.Rgb(0x9FDC7C)) { Stretch = 0 },
                .. MasterdataManager.Get<MstCardRecord>().Records!
                    .Where(card => !card.IsTower() && card.ImageName is not null)
                    .SelectMany(Faces),
            ],
        }.SceneObject;
    }

    private static IEnumerable<Element> Faces(MstCardRecord card, int index)
    {
        // A row takes two steps of height, one for each picture. Index 22 gives x = 70 and y =
        // 134, with its second picture at 194.
        var (x, y) = (10 + index % Columns * Step, 14 + index / Columns * 2 * Step);
        yield return Put("IconMastery/Cha_Mastery_", x, y);
        yield return Put("Face/Cha_Face01_", x, y + Step);

        Image Put(string kind, float left, float top) => new(Assets.Get<Sprite>($"2D/Character/{kind}{card.ImageName}"))
        {
            Anchor = Anchor.UpperLeft, X = left, Y = -top, Width = 56, Height = 56,
        };
    }
}
