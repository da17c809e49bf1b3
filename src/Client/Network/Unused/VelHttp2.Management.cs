namespace Qel.Client.Network;

/// <summary>Ways to keep cookies and answers. No request does either.</summary>
public static partial class VelHttp2
{
    public enum CookieManagement
    {
        CookieManagement1,
        CookieManagement2,
    }

    public enum CacheManagement
    {
        CacheManagement1,
        CacheManagement2,
    }
}
