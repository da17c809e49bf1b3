using System.Diagnostics;

namespace Qel.Client.App;

/// <summary>Measures how fast the scene behind it is drawn, chooses the graphics by it and says so.</summary>
public sealed partial class GraphicSpecSettingDialog : DialogContents<GraphicSpecSettingDialog.State>
{
    private const int Frames = 61;
    private const int DotFrames = 10;

    /// <summary>Milliseconds a frame.</summary>
    private const double SlowFrame = 60;

    private readonly Label _text = new() { Font = Fonts.Body, Alignment = Anchor.MiddleCenter, Width = 700, Height = 120, Wraps = true };
    private int _count;

    public GraphicSpecSettingDialog()
    {
        Layout = new Column { Padding = WindowLook.PageWithButtons, Children = [_text] };
        ShowWaiting();
    }

    public enum State
    {
        CheckPerformance,
        SetGraphicSetting,
    }

    /// <summary>What suits a device that takes so long for a frame. The highest level is only ever chosen by the player.</summary>
    public static GameSetting.Graphic SpecFor(double frameMilliseconds) =>
        frameMilliseconds < SlowFrame ? GameSetting.Graphic.Middle : GameSetting.Graphic.Low;

    public override bool OnPushOk()
    {
        GraphicSpecSetting.Instance.Finish = true;
        return true;
    }

    protected override void OnAwake() => EnableButtons(false);

    private void ShowWaiting() =>
        _text.Text = $"{Words.Of("画面の きれいさを しらべています")}\n{new string('.', 1 + _count++ / DotFrames % 3)}";

    private IEnumerator CheckPerformance()
    {
        while (Scenes.Find(GraphicSpecSetting.SceneName) is not { IsLoaded: true })
        {
            ShowWaiting();
            yield return null;
        }

        var start = Stopwatch.GetTimestamp();
        // A very slow device is known as one before it has drawn all frames.
        for (var i = 0; i < Frames && SpecFor(Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames) != GameSetting.Graphic.Low; i++)
        {
            ShowWaiting();
            yield return null;
        }

        GameSetting.GraphicSpec = SpecFor(Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
        GameSetting.Save();
        Next(State.SetGraphicSetting);
    }

    private IEnumerator SetGraphicSetting()
    {
        EnableButtons(true);
        _text.Text = Message.Get(GameSetting.GraphicSpec == GameSetting.Graphic.Low
            ? MstMessageEnum.GraphicSpecSettingLow
            : MstMessageEnum.GraphicSpecSettingMiddle);
        while (!BackKey.Push(Parent))
            yield return null;

        OnPushOk();
        Close();
    }
}
