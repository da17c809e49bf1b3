using System.Diagnostics;

namespace Qel.Client.App;

/// <summary>Measures how fast the scene behind it is drawn, chooses the graphics by it and says so.</summary>
public sealed partial class GraphicSpecSettingDialog : DialogContents, IStateOwner<GraphicSpecSettingDialog.State>
{
    private const int Frames = 61;
    private const int DotFrames = 10;

    /// <summary>Milliseconds a frame.</summary>
    private const double SlowFrame = 60;

    private readonly StateMachine<State> _stateMachine = new(State.CheckPerformance);
    private readonly Label _text = new()
    {
        Font = Fonts.Body, Alignment = Anchor.MiddleCenter, Anchor = Anchor.MiddleCenter, Y = 34, Width = 700, Height = 120,
    };

    private int _count;

    public GraphicSpecSettingDialog()
    {
        (Width, Height) = (760, 300);
        Children = [_text];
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

    public override void UpdateInStandby()
    {
        if (_stateMachine.Current == State.CheckPerformance)
            ShowWaiting(1 + _count++ / DotFrames % 3);
        _stateMachine.Update();
    }

    protected override void OnCreated()
    {
        _stateMachine.SearchAndRegisterRoutine(this);
        ShowWaiting(1);
        EnableButtons(false);
    }

    private void ShowWaiting(int dots) =>
        _text.Text = $"{Message.Get(MstMessageEnum.GraphicSpecSettingTitle)}\n{new string('.', dots)}";

    private void EnableButtons(bool enable)
    {
        if (Parent.IsAlive())
            Parent.Buttons.ForEach(button => button.Button.SetEnable(enable));
    }

    private IEnumerator CheckPerformance()
    {
        while (Scenes.Find(GraphicSpecSetting.SceneName) is not { IsLoaded: true })
            yield return null;

        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
            yield return null;
        GameSetting.GraphicSpec = SpecFor(Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
        GameSetting.Save();
        _stateMachine.Next(State.SetGraphicSetting);
    }

    private IEnumerator SetGraphicSetting()
    {
        EnableButtons(true);
        _text.Text = Message.Get(GameSetting.GraphicSpec == GameSetting.Graphic.Low
            ? MstMessageEnum.GraphicSpecSettingLow
            : MstMessageEnum.GraphicSpecSettingMiddle);
        while (!BackKey.Push())
            yield return null;

        OnPushOk();
        Close();
    }
}
