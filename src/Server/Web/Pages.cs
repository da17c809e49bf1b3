using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.FileProviders;

namespace Qel.Server;

/// <summary>What can be fetched without a command: the game's pages and published bundles.</summary>
internal static class Pages
{
    /// <summary>When the news page last changed.</summary>
    public static DateTimeOffset NewsTime { get; } = new(2026, 12, 1, 0, 0, 0, TimeSpan.Zero);

    public static void UsePages(this WebApplication web)
    {
        web.Use((context, next) =>
        {
            if (context.Request.Path == $"{ServerAddresses.PagesPath}/info/top")
            {
                context.Request.Path = $"{ServerAddresses.PagesPath}/support/{FolderOf(context.Request.Query["lang"])}/news.html";
            }
            else if (context.Request.Query.ContainsKey("card")
                && context.Request.Path.StartsWithSegments($"{ServerAddresses.PagesPath}/support", out var page)
                && page.HasValue)
            {
                context.Request.Path = CardPages.Path + page.Value[..page.Value.LastIndexOf('/')];
            }
            return next(context);
        });
        web.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = ServerAddresses.PagesPath, FileProvider = new EmbeddedFileProvider(typeof(Pages).Assembly, "Qel.Server.Pages"),
        });
    }

    /// <summary>Broken downloads can be taken up again, as the files come with a strong tag and in ranges.</summary>
    public static void UseBundles(this WebApplication web, string folder) => web.UseStaticFiles(new StaticFileOptions
    {
        RequestPath = ServerAddresses.ContentPath,
        FileProvider = new PhysicalFileProvider(Path.GetFullPath(folder)),
        ServeUnknownFileTypes = true,
    });

    private static string FolderOf(string? language) => language == "1" ? "Ja" : "En";
}
