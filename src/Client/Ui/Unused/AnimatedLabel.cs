using System.Text;

namespace Qel.Client.App;

/// <summary>Sets the text of the label on its object, and may make a show of it.</summary>
public class AnimatedLabel : Component
{
    private RoutineHandle? _animation;

    protected Label? Label => SceneObject.Get<Label>();

    public void SetText(string str, bool anim = true)
    {
        if (!Label.IsAlive())
            return;

        StopRoutine(_animation);
        Label.Text = str;
        if (anim && SceneObject.IsActive)
            _animation = StartRoutine(Animation(str));
    }

    protected virtual IEnumerator Animation(string str)
    {
        yield return null;
    }
}

/// <summary>Rolls its signs like a slot machine; they come to rest from left to right.</summary>
public sealed class LabelNumberTextAnimation : AnimatedLabel
{
    private readonly Random _dice = new(1);
    private readonly StringBuilder _rolled = new();

    /// <summary>Number of signs that roll.</summary>
    public int CharLength { get; init; } = 2;

    /// <summary>Frames until the first comes to rest.</summary>
    public int LoopCount { get; init; } = 15;

    /// <summary>Frames between two of them.</summary>
    public int ConfirmInterval { get; init; } = 5;

    /// <summary>After so many signs a dot is shown while they roll; 0 for none.</summary>
    public int DemicalPoint { get; init; }

    protected override IEnumerator Animation(string str)
    {
        for (var frame = 0; frame < LoopCount + ConfirmInterval * (CharLength - 1); frame++)
        {
            Label!.Text = Roll(str, frame); // set by SetText before
            yield return null;
        }

        Label!.Text = str; // see above
    }

    private string Roll(string str, int frame)
    {
        _rolled.Clear();
        for (var i = 0; i < CharLength; i++)
        {
            if (frame <= LoopCount + i * ConfirmInterval)
                _rolled.Append(_dice.Next(9));
            else if (i < str.Length)
                _rolled.Append(str[i]);
            if (DemicalPoint == i + 1)
                _rolled.Append('.');
        }

        return _rolled.ToString();
    }
}
