/*
 * Builds a page of four boards, one in each corner: the map choice, the picture book, the portrait
 * and a set of buttons for screen fades. Build makes sure that a fade manager exists before the
 * boards are made, because the buttons take hold of it in their constructor.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Scenes that play by timelines and clips, and what lies over all of them.</summary>
internal static class MomentsPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        // Placed only when there is none yet, so building the page again uses the one that is
        // already there.
        if (!FadeManager.Exists)
            Scenes.Place(new FadeManager().SceneObject);
        yield return Toolkit.MakePage("Moments",
            new Board(Sample.Of("マップ", "Map"))
            {
                Anchor = Anchor.UpperLeft, X = 40, Y = -30, Width = 590, Height = 356,
                Page = new Panel { Children = [new MapChoice()] },
            },
            new Board(Sample.Of("えほん", "Picture book"))
            {
                Anchor = Anchor.LowerLeft, X = 40, Y = 16, Width = 590, Height = 270,
                Page = new Panel { Children = [new Story()] },
            },
            new Board(Sample.Of("なかま", "Friends"), WindowLook.Team)
            {
                Anchor = Anchor.UpperRight, X = -40, Y = -30, Width = 570, Height = 356,
                Page = new Panel { Children = [new Portrait()] },
            },
            new Board(Sample.Of("まくあい", "Curtains"))
            {
                Anchor = Anchor.LowerRight, X = -40, Y = 16, Width = 570, Height = 270, Page = new Curtains(),
            });
    }

    /// <summary>Each opens again by itself, or at a tap.</summary>
    private sealed class Curtains : Engine.Grid
    {
        public Curtains()
        {
            // Read once here and used by the buttons, so the manager must exist by now.
            var fades = FadeManager.Instance;
            Columns = 2;
            CellSize = new(230, 64);
            Spacing = new(14, 14);
            Align = Anchor.MiddleCenter;
            Children =
            [
                new OvButton(Sample.Of("しろくなる", "Fade to white"), ButtonLook.Milk, () => Close(fades.FadeOutWhile)),
                new OvButton(Sample.Of("しろから", "From white"), ButtonLook.Milk, fades.FadeInWhile),
                new OvButton(Sample.Of("まっしろ", "White"), ButtonLook.Sky, () => Close(fades.White)),
                new OvButton(Sample.Of("まっくら", "Black"), ButtonLook.Sky, () => Close(fades.Black)),
            ];
        }

        /// <summary>
        /// Starts a curtain and opens it again after 1.6 seconds, or sooner if the wait is skipped.
        /// The curtain comes in as an action, so three buttons share this way back; the button that
        /// only fades in doesn't need it.
        /// </summary>
        private void Close(Action curtain)
        {
            StartRoutine(Closing());

            IEnumerator Closing()
            {
                curtain();
                yield return new SkippableWaitForSeconds(1.6f);
                FadeManager.Instance.FadeInWhile();
            }
        }
    }
}
