namespace Qel.Client;

/// <summary>
/// The service for offers and banners. It has no version for desktops: nobody is told who plays, and each question is
/// answered with no at once.
/// </summary>
public static class QelKestoPlugin
{
    public static string? GetKestoID() => null;

    /// <summary>There is something to offer.</summary>
    public static bool GetOfferFlag() => false;

    /// <param name="guid">Whom the offer is for.</param>
    /// <param name="callback">Hears whether it was shown.</param>
    public static void OfferGlobalOrientation(string guid, Action<bool>? callback = null) => callback?.Invoke(false);

    /// <param name="x">Left end of the place, in pixels of the screen.</param>
    /// <param name="y">Its upper end.</param>
    /// <param name="callback">Hears whether it was shown.</param>
    public static void ShowBannerView(float x, float y, Action<bool>? callback = null) => callback?.Invoke(false);

    public static void CloseBanner() { }
}
