/*
 * Accepts assertion calls and returns at once from empty bodies, so the caller's next line runs
 * even after a false condition, though arguments, such as interpolated messages, are still
 * evaluated.
 */
namespace Qel.Client.Checks;

/// <summary>Checks that nobody makes: whatever is wrong, these say nothing. Tests have checks of their own.</summary>
public static class Assert
{
    public static void Force(string msg = "") { }

    public static void IsNull<T>(T? p, string msg = "") { }

    /// <summary>
    /// Carries no nullability attribute, so the compiler's view of p stays the same after the call.
    /// </summary>
    public static void IsNotNull<T>(T? p, string msg = "") { }

    public static void IsTrue(bool condition, string msg = "") { }

    public static void IsFalse(bool condition, string msg = "") { }

    public static void AreEqual<T>(T expected, T actual, string msg = "") { }

    public static void AreNotEqual<T>(T expected, T actual, string msg = "") { }

    public static void AreApproximatelyEqual(float expected, float actual, float tolerance, string msg = "") { }

    public static void AreNotApproximatelyEqual(float expected, float actual, float tolerance, string msg = "") { }

    public static void ArrayOutOfRange(int idx, int len) { }
}
