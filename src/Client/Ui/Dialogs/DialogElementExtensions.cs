/*
 * Fluent helpers that fill a dialog element before it is opened. The button methods end in the
 * private Add, which builds a DialogButtonElement and appends it through SetButton. They change
 * the element they are given and return it as its own type T, so calls can be chained, and the
 * order of the calls is the order of the buttons.
 */
namespace Qel.Client.App;

/// <summary>Adds the usual buttons. An empty label gives the usual text in the player's language.</summary>
public static class DialogElementExtensions
{
    public static T Ok<T>(
        this T element, string? label = "", Dialog.ButtonCallback? callback = null, string seName = "") where T : Dialog.Element =>
        element.Add(Dialog.ButtonType.Ok, MstMessageEnum.Ok, label, callback, seName);

    /// <summary>
    /// Differs from Ok in the usual label only: the type is ButtonType.Ok too, so code that looks
    /// at the type can't tell them apart. No and Cancel are paired in the same way.
    /// </summary>
    public static T Yes<T>(
        this T element, string? label = "", Dialog.ButtonCallback? callback = null, string seName = "") where T : Dialog.Element =>
        element.Add(Dialog.ButtonType.Ok, MstMessageEnum.Yes, label, callback, seName);

    public static T Cancel<T>(
        this T element, string? label = "", Dialog.ButtonCallback? callback = null, string seName = "") where T : Dialog.Element =>
        element.Add(Dialog.ButtonType.Cancel, MstMessageEnum.Cancel, label, callback, seName);

    public static T No<T>(
        this T element, string? label = "", Dialog.ButtonCallback? callback = null, string seName = "") where T : Dialog.Element =>
        element.Add(Dialog.ButtonType.Cancel, MstMessageEnum.No, label, callback, seName);

    /// <summary>
    /// Lets a caller give a callback without a label; the empty string passed on makes Add choose
    /// the usual text.
    /// </summary>
    public static T Ok<T>(this T element, Dialog.ButtonCallback callback, string seName = "") where T : Dialog.Element =>
        element.Ok("", callback, seName);

    public static T Yes<T>(this T element, Dialog.ButtonCallback callback, string seName = "") where T : Dialog.Element =>
        element.Yes("", callback, seName);

    public static T Cancel<T>(this T element, Dialog.ButtonCallback callback, string seName = "") where T : Dialog.Element =>
        element.Cancel("", callback, seName);

    public static T No<T>(this T element, Dialog.ButtonCallback callback, string seName = "") where T : Dialog.Element =>
        element.No("", callback, seName);

    /// <summary>Adds no button; it answers the taps that close the window.</summary>
    public static T Close<T>(this T element, Dialog.ButtonCallback callback) where T : Dialog.Element
    {
        // Replaces an earlier callback, whereas buttons add up.
        element.CloseCallback = callback;
        return element;
    }

    public static T SetButton<T>(this T element, params Dialog.DialogButtonElement[] buttons) where T : Dialog.Element
    {
        // Builds a new collection with the old buttons first; null counts as none. Yes().No() on
        // an element without buttons gives two, Yes and then No.
        element.Buttons = [.. element.Buttons ?? [], .. buttons];
        return element;
    }

    private static T Add<T>(
        this T element,
        Dialog.ButtonType type,
        MstMessageEnum usualLabel,
        string? label,
        Dialog.ButtonCallback? callback,
        string seName) where T : Dialog.Element =>
        element.SetButton(new Dialog.DialogButtonElement
        {
            // Only an empty label is replaced; null is passed on as null. A missing callback
            // becomes Dialog.Accept.
            Type = type,
            Label = label == "" ? Message.Get(usualLabel) : label,
            CallBack = callback ?? Dialog.Accept,
            SeName = seName,
        });
}
