/*
 * Sets up the book table with a column of buttons that play its scenes. Build yields the table
 * first and then the Buttons canvas, which hangs its own question, rating card and prompt into the
 * table. Each button starts a routine, either one of the table's own or one from here that joins a
 * step of the table with the animators of those parts. The question and the card share the page of
 * the book, so the routines that turn it hide the question first.
 */
using System.Collections;
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The table with the picture book: a button for each thing that can happen on it.</summary>
internal static class TablePage
{
    public static IEnumerable<SceneObject> Build()
    {
        var table = new BookTable();
        // Ties the table to the scene, so that it doesn't stay behind when another is loaded.
        table.SceneObject.SurvivesSceneLoads = false;
        yield return table.SceneObject;
        yield return new Buttons(table).SceneObject;
    }

    private sealed class Buttons : Canvas
    {
        private readonly BookTable _table;
        private readonly RatingCard _card = new();
        private readonly StartPrompt _prompt = new();
        private readonly Board _question = new("Question", WindowLook.Book)
        {
            Width = 600, Height = 360,
            Page = new Panel
            {
                Children =
                [
                    new Label(Sample.Of("なかまの うごきは、ときどき かわります。\nそれでも いいですか？", "Things change at times.\nIs that all right?"))
                    {
                        Font = Fonts.Lead, Y = 50, Alignment = Anchor.MiddleCenter,
                    },
                    new OvButton(Sample.Of("はい", "Yes"), ButtonLook.Gold) { Y = -76, Width = 250, Height = 68 },
                ],
            },
        };

        public Buttons(BookTable table)
        {
            _table = table;
            SceneObject.Add<OvCanvasScaler>();
            _question.SceneObject.SetParent(table.Page.SceneObject);
            _card.SceneObject.SetParent(table.Page.SceneObject);
            _prompt.SceneObject.SetParent(table.Front.SceneObject);
            // The question stays hidden until Ask has turned the page for it.
            _question.SceneObject.SetActive(false);
            Children =
            [
                new Column
                {
                    Anchor = Anchor.MiddleLeft, X = 8, Gap = 8,
                    Children =
                    [
                        Play("Gauge", Fill), Play("Logo", ShowLogo), Play("Question", Ask), Play("Rating", ShowRating),
                        Play("Close", table.CloseBook), Play("Title", ShowTitle), Play("Tap", Tap), Play("Open", table.OpenBook),
                    ],
                },
            ];
        }

        /// <summary>
        /// Takes the method and not its result, because a routine can be run through only once:
        /// each press calls show for a fresh one.
        /// </summary>
        private OvButton Play(string name, Func<IEnumerator> show) =>
            new(name, ButtonLook.Sky, () => StartRoutine(show())) { Width = 110, Height = 48 };

        private IEnumerator Fill()
        {
            // A third of the frame time is added per frame, which fills the gauge in about three
            // seconds, or 150 frames of 0.02.
            for (var part = 0f; part < 1; part += Time.Delta / 3)
            {
                _table.Progress = part;
                yield return null;
            }

            // The loop ends before it has shown 1, so the full gauge is set here.
            _table.Progress = 1;
        }

        private IEnumerator ShowLogo()
        {
            _table.Lettering.Animator.SetTrigger("Begin");
            yield return Wait.Seconds(2.5f);
            _table.Lettering.Animator.SetTrigger("End");
        }

        private IEnumerator Ask()
        {
            // Hidden before the page turns and shown after it, so the question never rides on the
            // turning page, even when asked twice.
            _question.SceneObject.SetActive(false);
            yield return _table.TurnPage();
            _question.SceneObject.SetActive(true);
        }

        private IEnumerator ShowRating()
        {
            // A question left over from Ask would lie on the same page as the card.
            _question.SceneObject.SetActive(false);
            yield return _table.TurnPage();
            _card.Animator.SetTrigger("Begin");
            yield return Wait.Seconds(2.5f);
            _card.Animator.SetTrigger("End");
        }

        private IEnumerator ShowTitle()
        {
            // The prompt comes in only when the table has finished its title.
            yield return _table.ShowTitle();
            _prompt.Animator.Play("in", 0);
        }

        private IEnumerator Tap()
        {
            _prompt.Animator.Play("out", 0);
            _table.Greet();
            // There is nothing to wait for, but this makes the method an iterator, which Play asks
            // for.
            yield break;
        }
    }
}
