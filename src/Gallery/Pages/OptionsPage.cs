using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>The options, with all that opens from them.</summary>
internal static class OptionsPage
{
    private static readonly (string Name, Action Open)[] _windows =
    [
        ("Options", () => HomeDialogManager.Instance.ShowOptionDialog()),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        DataManager.Instance.PresentCount = 3;
        return
        [
            new SceneObject("Home") { With = [new HomeDataManager(), new HomeDialogManager()] },
            Toolkit.MakePage("Options", new Board("オプション") { Width = 1140, Height = 600, Page = Toolkit.MakeOpeners(4, _windows) }),
        ];
    }
}
