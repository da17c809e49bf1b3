namespace Qel.Engine;

/// <summary>How much work the pictures may be. Things follow a change at once.</summary>
public static class Quality
{
    public const int Lightest = 0;
    public const int Normal = 1;
    public const int Highest = 2;

    public static event Action? Changed;

    public static int Level
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            Changed?.Invoke();
        }
    } = Normal;
}
