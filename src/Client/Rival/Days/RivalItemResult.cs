using static Qel.Client.App.RivalBattleResultUtil;

namespace Qel.Client.App;

/// <summary>The mark of a battle that has been fought.</summary>
public sealed class RivalItemResultLogo : QelElement
{
    private readonly Color _winToday = Color.White;
    private readonly Color _winAfter = Color.White;
    private readonly Color _other = Color.White;
    private readonly Image _logo = new(Art.IconCrown) { Stretch = 0, PreserveAspect = true };

    public RivalItemResultLogo(float size)
    {
        (Width, Height) = (size, size);
        Anim = new Animator { States = RivalResultStates.Usual };
        With = [Anim];
        Children = [_logo];
    }

    public Animator Anim { get; }

    public void SetColor(bool isToday, WinState state)
    {
        _logo.Sprite = state switch
        {
            WinState.Win => Art.IconCrown,
            WinState.Draw => Art.IconTie,
            _ => Art.IconDefeat,
        };
        _logo.Color = state != WinState.Win ? _other : isToday ? _winToday : _winAfter;
    }
}

/// <summary>The same as a word.</summary>
public sealed class RivalItemResultText : QelElement
{
    private readonly Label _resultText = new() { Stretch = 0, Font = Fonts.Strong, Fit = (15, 19), Alignment = Anchor.MiddleCenter };

    public RivalItemResultText(float width)
    {
        (Width, Height) = (width, 24);
        Anim = new Animator { States = RivalResultStates.Usual };
        With = [Anim];
        Children = [_resultText];
    }

    public Animator Anim { get; }

    public void SetResult(WinState state) => _resultText.Text = state switch
    {
        WinState.Win => Message.Get(MstMessageEnum.RivalBattleResultWin),
        WinState.Draw => Message.Get(MstMessageEnum.RivalBattleResultDraw),
        WinState.Lose => Message.Get(MstMessageEnum.RivalBattleResultLose),
        _ => "",
    };
}

/// <summary>Results fall into their places, wins with more force.</summary>
internal static class RivalResultStates
{
    public static AnimatorStates Usual { get; } = new()
    {
        Start = "Wait", ["Wait"] = Motions.Still,
        ["In_Win"] = Motions.Drop(90, 0.45f), ["In_Other"] = Motions.Grow(0.3f), ["Gone"] = Motions.Vanish(),
        Transitions =
        [
            Transition.On("Win", null, "In_Win"), Transition.On("Other", null, "In_Other"),
            Transition.On("Out", null, "Gone"),
        ],
    };
}
