namespace Vexo.CustomUI;

/// <summary>
/// The signs of a number, from its units upwards. Codes below ten are digits. The zeros that fill a number up stand
/// between two marks, as they can look different.
/// </summary>
internal sealed class FigureList
{
    public const byte Plus = 10;
    public const byte Comma = 11;
    public const byte Minus = 12;
    public const byte Dot = 13;
    public const byte Space = 14;
    public const byte BeginZeroPadding = 15;
    public const byte EndZeroPadding = 16;

    /// <summary>By so much of the last place binary numbers may fall short of what they stand for.</summary>
    private const double Shortfall = 0.001;

    private readonly byte[] _figures = new byte[28];

    public int Count { get; private set; }

    /// <summary>Digits of the whole part.</summary>
    public int Digits { get; private set; }

    /// <summary>In the order of reading.</summary>
    public byte this[int index] => _figures[Count - 1 - index];

    public bool HasCommas { private get; set; }

    public override string ToString() =>
        string.Create(Count, this, static (text, list) =>
        {
            for (var i = 0; i < text.Length; i++)
                text[i] = "0123456789+,-. []"[list[i]];
        });

    public void Clear() => (Count, Digits) = (0, 0);

    /// <summary>What finds no room is left out.</summary>
    public void Push(byte figure)
    {
        if (Count < _figures.Length)
            _figures[Count++] = figure;
    }

    /// <summary>Writes a digit of the whole part, after a comma where a group of three is full.</summary>
    public void PushDigit(int digit)
    {
        if (HasCommas && Digits > 0 && Digits % 3 == 0)
            Push(Comma);
        Push((byte)digit);
        Digits++;
    }

    public void PushWhole(long value)
    {
        do
            PushDigit((int)(value % 10));
        while ((value /= 10) > 0);
    }

    /// <summary>Fills up with zeros to a number of digits.</summary>
    public void Fill(int digits)
    {
        while (Digits < digits && Count < _figures.Length)
            PushDigit(0);
    }

    /// <summary>A part of a whole, cut off after some places. Zeros at its end are left out unless they are wanted.</summary>
    public void PushDecimals(double part, int places, bool keepsZeros)
    {
        var parts = Math.Pow(10, places);
        var value = (long)Math.Min(part * parts + Shortfall, parts - 1);
        if (value == 0 && !keepsZeros)
        {
            Push(0);
            return;
        }

        var isNeeded = keepsZeros;
        for (var i = 0; i < places; i++, value /= 10)
        {
            isNeeded |= value % 10 != 0;
            if (isNeeded)
                Push((byte)(value % 10));
        }
    }
}
