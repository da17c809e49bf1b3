/*
 * Turns an int into figures for the base class, which calls Write when Counter changes and asks
 * for a style at each digit while it walks from the left. Write itself pushes from the right:
 * digits, filling zeros, sign.
 */
using Vexo.CustomUI;

namespace CustomUI;

/// <summary>Shows a whole number, whose first digits may be larger.</summary>
public class NumImageInt : NumImageBase
{
    public const int MaxUpperDigits = 4;

    public int Counter
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            SetForceDirty();
        }
    }

    public bool UseUpper { get; set; }

    /// <summary>Number of the first digits.</summary>
    public int UpperNumDigits { get; set; } = 1;

    /// <summary>Their size.</summary>
    public Vector2 UpperScale { get; set; } = Vector2.One;

    public float UpperCharSpacing { get; set; }

    public float UpperYOffset { get; set; }

    /// <summary>Space between them and the others.</summary>
    public float UpperLowerSpace { get; set; }

    public bool UpperUseIntegerSpacing { get; set; }

    private protected override NumberStyle StyleAtStart => UseUpper
        ? new(UpperScale, UpperYOffset, UpperUseIntegerSpacing ? CharSpacing : UpperCharSpacing)
        : new(Size, 0, CharSpacing);

    /// <summary>
    /// The count holds the digits already passed, so with UpperNumDigits 1 the number 250 changes
    /// style at the 5. The gap comes with that change only, as later digits keep the same style.
    /// </summary>
    private protected override NumberStyle StyleAfter(NumberStyle style, byte figure, int digits) =>
        UseUpper && figure < 10 && digits == UpperNumDigits ? new(Size, 0, CharSpacing, UpperLowerSpace) : style;

    private protected override void Write(FigureList figures)
    {
        // Widened first, because Math.Abs throws for int.MinValue.
        var amount = Math.Abs((long)Counter);
        figures.PushWhole(amount);
        // With NumDigits 3, 7 becomes 007, while 1234 stays as it is.
        var isFilled = ZeroPadding && figures.Digits < NumDigits;
        if (isFilled)
        {
            figures.Push(FigureList.EndZeroPadding);
            figures.Fill(NumDigits);
        }

        PushSign(figures, Counter < 0, Counter == 0);
        if (isFilled)
            figures.Push(FigureList.BeginZeroPadding);
    }
}
