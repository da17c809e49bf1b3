using Microsoft.AspNetCore.Http;
using Qel.Shared.GdprAgegate;
using Qel.Shared.GdprLegals;
using Qel.Shared.GdprVersions;

namespace Qel.Server;

/// <summary>What clients outside Japan ask before their players agree to anything.</summary>
internal static class LegalDocuments
{
    public const string Path = "/wp-admin/admin-ajax.php";

    private const int AgeOfConsent = 16;

    private static readonly string[] _regions = ["de", "es", "fr", "is", "it", "li", "nl", "no", "pt"];

    private static readonly Dictionary<string, byte[]> _byAction = new()
    {
        ["legals2-version"] = Records.ToJson(new GdprVersionsData { L = 1, C = 1 }),
        ["agegate"] = Records.ToJson(new GdprCountryData
        {
            AgegateList = [.. _regions.Select(region => new GdprAgegateData { Id = region, Age = AgeOfConsent, Type = "consent" })],
        }),

        // Clients keep this longer than this server keeps its port. Without addresses they show the pages that they bring along.
        ["legals2"] = Records.ToJson(new GdprLegalsData { PpUrl = "", TouUrl = "" }),
    };

    public static byte[]? Find(HttpRequest request) =>
        request.Path == Path ? _byAction.GetValueOrDefault(request.Query["action"].ToString()) : null;
}
