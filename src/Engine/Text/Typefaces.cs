/*
 * Opens the program's two typefaces once, on the first use of the class, and keeps them for the
 * whole run. Open looks among the program's fonts; if it finds neither, FromSystem goes through
 * the system's font folders for a face with Japanese signs. If that fails too, the static
 * constructor throws and the class can't be used any more.
 */
namespace Qel.Engine;

/// <summary>The two typefaces that come with the program, and what stands in for them.</summary>
public static class Typefaces
{
    /// <summary>Parts of the names of fonts that have Japanese signs, the best first.</summary>
    private static readonly string[] _japanese =
    [
        "NotoSansCJK", "NotoSansJP", "Hiragino", "YuGoth", "meiryo", "ipag", "TakaoPGothic", "msgothic", "DroidSansFallback", "unifont",
    ];

    static Typefaces()
    {
        // Body comes first because Heading falls back on it. With neither file there, "heading" is
        // tried twice, and a single system face serves as both.
        Body = Open("body") ?? Open("heading") ?? FromSystem();
        Heading = Open("heading") ?? Body;
        Body.Fallback = Heading;
        Heading.Fallback = Body;
    }

    /// <summary>Signs of the game's own, which any text can hold.</summary>
    public static Dictionary<int, DrawnSign> DrawnSigns { get; } = [];

    /// <summary>For running text.</summary>
    public static OutlineTypeface Body { get; }

    /// <summary>For headings, buttons and numbers.</summary>
    public static OutlineTypeface Heading { get; }

    private static OutlineTypeface? Open(string name)
    {
        try
        {
            return new OutlineTypeface(Path.Combine(Folders.Program, "fonts", name + ".ttf"));
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Warn($"The font '{name}' is missing: {e.Message}");
            return null;
        }
    }

    private static OutlineTypeface FromSystem()
    {
        // The pattern takes endings such as ttf, ttc and otf. The array keeps the folders from
        // being searched again for each name in _japanese.
        var files = FontFolders().Where(Directory.Exists).SelectMany(folder => Directory.EnumerateFiles(
            folder, "*.?t?", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true })).ToArray();
        var wanted = _japanese.SelectMany(name => files.Where(file => file.Contains(name, StringComparison.OrdinalIgnoreCase)));
        // Preferred names go first, in the order of _japanese, then all files, so a file may be
        // opened twice before the search gives up.
        foreach (var file in wanted.Concat(files))
        {
            if (TryOpen(file) is not { } face)
                continue;
            if (face.Has('あ'))
            {
                Log.Warn($"Texts are shown in this system's font '{face.Name}'.");
                return face;
            }

            face.Dispose();
        }

        throw new FileNotFoundException("There is no font with Japanese signs on this system.");
    }

    /// <summary>
    /// A file that can't be read gives null without a warning, so that the search goes on to the
    /// next.
    /// </summary>
    private static OutlineTypeface? TryOpen(string file)
    {
        try
        {
            return new OutlineTypeface(file);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static IEnumerable<string> FontFolders() =>
    [
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        "/usr/share/fonts",
        "/usr/local/share/fonts",
        "/System/Library/Fonts",
        "/Library/Fonts",
    ];
}
