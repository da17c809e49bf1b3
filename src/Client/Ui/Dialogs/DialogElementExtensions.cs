namespace Qel.Client.App;

/// <summary>Adds the usual buttons. An empty label gives the usual text in the player's language.</summary>
public static class DialogElementExtensions
{
    public static Dialog.Element Ok(
        this Dialog.Element element, string? label = "", Dialog.ButtonCallback? callback = null, string seName = "") =>
        element.Add(Dialog.ButtonType.Ok, MstMessageEnum.Ok, label, callback, seName);

    public static Dialog.Element Yes(
        this Dialog.Element element, string? label = "", Dialog.ButtonCallback? callback = null, string seName = "") =>
        element.Add(Dialog.ButtonType.Ok, MstMessageEnum.Yes, label, callback, seName);

    public static Dialog.Element Cancel(
        this Dialog.Element element, string? label = "", Dialog.ButtonCallback? callback = null, string seName = "") =>
        element.Add(Dialog.ButtonType.Cancel, MstMessageEnum.Cancel, label, callback, seName);

    public static Dialog.Element No(
        this Dialog.Element element, string? label = "", Dialog.ButtonCallback? callback = null, string seName = "") =>
        element.Add(Dialog.ButtonType.Cancel, MstMessageEnum.No, label, callback, seName);

    public static Dialog.Element Ok(this Dialog.Element element, Dialog.ButtonCallback callback, string seName = "") =>
        element.Ok("", callback, seName);

    public static Dialog.Element Yes(this Dialog.Element element, Dialog.ButtonCallback callback, string seName = "") =>
        element.Yes("", callback, seName);

    public static Dialog.Element Cancel(this Dialog.Element element, Dialog.ButtonCallback callback, string seName = "") =>
        element.Cancel("", callback, seName);

    public static Dialog.Element No(this Dialog.Element element, Dialog.ButtonCallback callback, string seName = "") =>
        element.No("", callback, seName);

    /// <summary>Adds no button; it answers the taps that close the window.</summary>
    public static Dialog.Element Close(this Dialog.Element element, Dialog.ButtonCallback callback)
    {
        element.CloseCallback = callback;
        return element;
    }

    public static Dialog.Element SetButton(this Dialog.Element element, Dialog.DialogButtonElement[] buttons)
    {
        element.Buttons = [.. element.Buttons ?? [], .. buttons];
        return element;
    }

    private static Dialog.Element Add(
        this Dialog.Element element,
        Dialog.ButtonType type,
        MstMessageEnum usualLabel,
        string? label,
        Dialog.ButtonCallback? callback,
        string seName) =>
        element.SetButton(
        [
            new Dialog.DialogButtonElement
            {
                Type = type,
                Label = label == "" ? Message.Get(usualLabel) : label,
                CallBack = callback ?? Dialog.Accept,
                SeName = seName,
            },
        ]);
}
