using Qel.Engine;

namespace Qel.Content.Sound;

/// <summary>Stands in for sounds that nobody has made yet: two sour notes that nobody overhears.</summary>
internal static class Placeholder
{
    public static Wave Make(string name)
    {
        Log.Warn($"There is no sound '{name}'.");
        return new Effect(-14, 0, new Notes("bassoon", "F^cF^c", 0, 0) { Step = 0.12f, Force = 0.95f }).Make().Pack();
    }
}
