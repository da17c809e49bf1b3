/*
 * Turns a double into figures that the base class lays out and draws. A new Counter value calls
 * SetForceDirty, which has Write refill the figure list if there is a picture, and drawing reads
 * that same list later. Write pushes from the right end of the number to the left: decimals, dot,
 * whole digits, filling zeros, sign.
 */
using Vexo.CustomUI;

namespace CustomUI;

/// <summary>Shows a number with or without decimals, which are cut off, never rounded.</summary>
public class NumImage : NumImageBase
{
    public const int MaxDecimalDigits = 5;

    private const double AlmostZero = 1e-10;

    public double Counter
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

    /// <summary>
    /// Reading cuts towards zero, so -2.7 gives -2.
    /// </summary>
    public int CounterAsInt { get => (int)Counter; set => Counter = value; }

    public bool IsDecimal { get; set; }

    /// <summary>Digits after the dot.</summary>
    public int DecimalNumDigits { get; set; } = 1;

    /// <summary>Size of the decimals as parts of a digit's.</summary>
    public Vector2 DecimalScale { get; set; } = Vector2.One;

    public float DecimalCharSpacing { get; set; }

    public float DecimalYOffset { get; set; }

    public float DecimalDotYOffset { get; set; }

    public float DecimalDotSidePadding { get; set; }

    /// <summary>Keeps zeros at the end of the decimals.</summary>
    public bool DecimalZeroPadding { get; set; }

    public bool DecimalUseIntegerSpacing { get; set; }

    /// <summary>The zero before the dot counts as filled up.</summary>
    public bool PaddingIncludeZero { get; set; }

    private protected override NumberStyle StyleAtStart => new(Size, 0, CharSpacing);

    /// <summary>
    /// Walk asks this after placing the dot, so the spacing behind the dot is already that of the
    /// decimals. A DecimalScale of 0.5 on a Size of 50 gives digits of 25.
    /// </summary>
    private protected override NumberStyle StyleAfter(NumberStyle style, byte figure, int digits) => figure != FigureList.Dot
        ? style
        : new(DecimalScale * Size, DecimalYOffset, DecimalUseIntegerSpacing ? CharSpacing : DecimalCharSpacing);

    private protected override void Write(FigureList figures)
    {
        var amount = Math.Abs(Counter);
        var whole = (long)amount;
        if (IsDecimal)
        {
            figures.PushDecimals(amount - whole, DecimalNumDigits, DecimalZeroPadding);
            figures.Push(FigureList.Dot);
        }

        var includesZero = IsDecimal && ZeroPadding && PaddingIncludeZero;
        // The end mark goes in before the whole part here, so the 0 of 0.5 lies inside the filled
        // stretch and can take its look.
        var isFilled = includesZero && whole == 0;
        if (isFilled)
            figures.Push(FigureList.EndZeroPadding);
        figures.PushWhole(whole);
        if (ZeroPadding && !isFilled && (figures.Digits < NumDigits || (includesZero && figures.Digits <= NumDigits)))
        {
            figures.Push(FigureList.EndZeroPadding);
            isFilled = true;
        }

        if (isFilled)
            figures.Fill(NumDigits);
        // Without decimals -0.5 shows as 0 and gets no minus, and 0.5 counts as zero for
        // IsEraseZeroSign.
        PushSign(figures, Counter < 0 && (IsDecimal || whole > 0), IsDecimal ? amount < AlmostZero : whole == 0);
        if (isFilled)
            figures.Push(FigureList.BeginZeroPadding);
    }

    /// <summary>
    /// Walk adds this on both sides, so 3 widens the number by 6.
    /// </summary>
    private protected override float SideOf(byte figure) =>
        figure == FigureList.Dot ? DecimalDotSidePadding : base.SideOf(figure);

    private protected override float OffsetOf(byte figure) =>
        figure == FigureList.Dot ? DecimalDotYOffset : base.OffsetOf(figure);
}
