using Qel.Client;
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Opens windows of all kinds.</summary>
internal static class DialogsPage
{
    private static Dialog.Element Question => new Dialog.Element
    {
        Title = "デッキを コピー",
        Message = "いまの「デッキ2」は きえてしまいます。\nコピーしても いいですか？",
    }.Cancel().Ok("コピーする");

    private static Dialog.Element News => new Dialog.Element
    {
        Title = "Festival",
        Message = "From the first day of spring until the last snow has melted, every win in the Mushroom League earns double coins.\nTeam up!",
    }.Ok();

    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        yield return new Canvas
        {
            Name = "Dialogs",
            With = [new OvCanvasScaler()],
            Children =
            [
                new Image(Color.Rgb(0x9FDC7C)) { Stretch = 0 },
                new Column
                {
                    Anchor = Anchor.MiddleLeft, X = 60, Gap = 14, Width = 300, Align = Align.Stretch,
                    Children =
                    [
                        new OvButton("Question", ButtonLook.Sky, () => DialogManager.OpenModeless(Question)),
                        new OvButton("Long text", ButtonLook.Sky, () => DialogManager.OpenModeless(News)),
                        new OvButton("System", ButtonLook.Sky, () => DialogManager.OpenModeless(Question, DialogManager.DialogType.System)),
                        new OvButton("Team", ButtonLook.Sky, () => DialogManager.OpenModeless(
                            Question, templateType: DialogManager.DialogTemplateType.Team)),
                        new OvButton("Rival", ButtonLook.Sky, () => DialogManager.OpenModeless(
                            Question, templateType: DialogManager.DialogTemplateType.Rival)),
                    ],
                },
            ],
        }.SceneObject;
    }
}
