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
        table.SceneObject.SurvivesSceneLoads = false;
        yield return table.SceneObject;
        yield return new Buttons(table).SceneObject;
    }

    private sealed class Buttons : Canvas
    {
        private readonly BookTable _table;

        public Buttons(BookTable table)
        {
            _table = table;
            SceneObject.Add<OvCanvasScaler>();
            Children =
            [
                new Row
                {
                    Anchor = Anchor.LowerCenter, Y = 8, Gap = 8,
                    Children =
                    [
                        Play("Gauge", Fill), Play("Logo", ShowLogo), Play("Page", table.TurnPage), Play("Close", table.CloseBook),
                        Play("Title", table.ShowTitle), Play("Greet", Greet), Play("Open", table.OpenBook),
                    ],
                },
            ];
        }

        private OvButton Play(string name, Func<IEnumerator> show) => new(name, ButtonLook.Sky, () => StartRoutine(show())) { Width = 110, Height = 52 };

        private IEnumerator Fill()
        {
            for (var part = 0f; part < 1; part += Time.Delta / 3)
            {
                _table.Progress = part;
                yield return null;
            }

            _table.Progress = 1;
        }

        private IEnumerator ShowLogo()
        {
            _table.Lettering.Animator.SetTrigger("Begin");
            yield break;
        }

        private IEnumerator Greet()
        {
            _table.Greet();
            yield break;
        }
    }
}
