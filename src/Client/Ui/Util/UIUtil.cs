using System.Globalization;

namespace Qel.Client.App;

/// <summary>Fills the parts of a screen. Parts that are missing are passed over.</summary>
public static partial class UIUtil
{
    public static char WhiteSpace { get; } = ' ';

    public static char NbSapce { get; } = '\u00A0';

    /// <summary>No text leaves the old one.</summary>
    public static void SetText(TextElement? label, string? text)
    {
        if (label.IsAlive() && text is not null)
            label.Text = text;
    }

    /// <summary>Keeps a label from breaking its lines at the spaces.</summary>
    public static string? ReplaceToNoBreakSpace(string? text) => text?.Replace(WhiteSpace, NbSapce);

    public static void SetTimeTextMMddHHmm(TextElement? label, DateTimeOffset time) =>
        SetText(label, time.LocalDateTime.ToString("MM/dd HH:mm", CultureInfo.InvariantCulture));

    public static void SetDisplay(SceneObject? subject, bool onOff)
    {
        if (subject.IsAlive())
            subject.SetActive(onOff);
    }

    /// <summary>Switches the picture alone; what lies below it stays.</summary>
    public static void SetDisplay(Image? image, bool onOff)
    {
        if (image.IsAlive())
            image.Enabled = onOff;
    }

    public static void SetDisplay(OvButton? button, bool onOff)
    {
        if (button.IsAlive())
            button.IsShown = onOff;
    }

    public static string GetBadgeNum(long count) => count < 100 ? count.ToString(CultureInfo.InvariantCulture) : "99+";

    /// <summary>However often this runs, a click calls back once.</summary>
    public static void InitButton(OvButton? button, bool enable, Action? callback)
    {
        if (!button.IsAlive())
            return;

        if (callback is not null)
        {
            button.Clicked -= callback;
            button.Clicked += callback;
        }

        SetButton(button, enable);
    }

    public static void SetButton(OvButton? button, bool enable)
    {
        if (!button.IsAlive())
            return;

        button.SetEnable(enable);
        SetButtonColor(button, enable);
    }

    /// <summary>For buttons that show by colours of their own whether they can be used.</summary>
    public static void SetButtonColor(OvButton? button, bool enable)
    {
        if (button.IsAlive())
            button.SceneObject.Get<ColorExchangeBase>()?.ChangeColor(enable);
    }

    public static void InitInputFieldValidate(InputField? field, int endEditCutTextNum)
    {
        if (field.IsAlive())
            (field.SceneObject.Get<InputFieldValidate>() ?? field.SceneObject.Add<InputFieldValidate>()).Init(endEditCutTextNum);
    }

    /// <summary>Shows how much time is left by the server's clock. Nothing is shown when it is over.</summary>
    public static void SetLimitTime(SceneObject header, TextElement label, DateTimeOffset limitTime, out bool isValidatedPeriod)
    {
        var left = limitTime - TimeUtil.ServerTime;
        isValidatedPeriod = left > TimeSpan.Zero;
        SetDisplay(header, isValidatedPeriod);
        SetText(label, isValidatedPeriod ? TextOf(left) : "");
    }

    private static string TextOf(TimeSpan left) => left switch
    {
        { TotalDays: >= 1 } => Join(left.Days, MstMessageEnum.Days, left.Hours, MstMessageEnum.Hours),
        { TotalHours: >= 1 } => Join(left.Hours, MstMessageEnum.Hours, left.Minutes, MstMessageEnum.Minutes),
        { TotalMinutes: >= 1 } => Join(left.Minutes, MstMessageEnum.Minutes, left.Seconds, MstMessageEnum.Seconds),
        _ => $"{left.Seconds}{Message.Get(MstMessageEnum.Seconds)}",
    };

    private static string Join(int number, MstMessageEnum unit, int rest, MstMessageEnum restUnit) =>
        $"{number}{Message.Get(unit)}{rest:00}{Message.Get(restUnit)}";
}
