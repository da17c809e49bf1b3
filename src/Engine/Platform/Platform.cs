using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Qel.Engine;

/// <summary>
/// The window with its events, and what the system offers beside it. Without a window everything works as far as it
/// can: tests step the game that way.
/// </summary>
public static unsafe partial class Platform
{
    private const int Attempts = 5;
    private const int BetweenAttempts = 400; // milliseconds

    private static SDL_Window* _window;
    private static SDL_GLContextState* _context;
    private static string _clipboard = "";

    public static bool IsOpen => _window != null;

    /// <summary>Pictures are drawn into memory only.</summary>
    public static bool IsOffscreen { get; private set; }

    /// <summary>The player has closed the window, or the game wants to end.</summary>
    public static bool IsEnding { get; private set; }

    public static string Clipboard
    {
        get => IsOpen ? SDL_GetClipboardText() ?? "" : _clipboard;
        set
        {
            _clipboard = value;
            if (IsOpen)
                SDL_SetClipboardText(value);
        }
    }

    /// <summary>Two letters, such as "ja". Where the system names none, it is English.</summary>
    public static string Language { get; set; } = "en";

    /// <summary>The player's country in two capital letters, as the system's settings say; empty when they don't.</summary>
    public static string Region { get; set; } = "";

    /// <summary>The link by which the system has started the game, until somebody takes it.</summary>
    public static string? LaunchLink { get; set; }

    /// <summary>
    /// Opens the window with its graphics device, or draws into memory alone. A busy screen may refuse at first, so it
    /// is asked again.
    /// </summary>
    /// <returns>Why there is nothing to draw on, in the system's words, or null.</returns>
    public static string? Open(string title, bool offscreen = false)
    {
        // The driver that draws nothing never frees what its threads hand on: half a megabyte a frame.
        if (Environment.GetEnvironmentVariable("GALLIUM_NOOP") is not null)
            SDL_setenv_unsafe("GALLIUM_THREAD", "0", 0);
        DriverMemory.KeepFreed();
        if (offscreen)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        for (var attempts = 1; !TryOpen(title); attempts++)
        {
            var reason = SDL_GetError() ?? "";
            Close();
            if (attempts == Attempts)
                return reason;
            Thread.Sleep(BetweenAttempts);
        }

        IsOffscreen = SDL_GetCurrentVideoDriver() == "offscreen";
        ReadLocales();
        SDL_GL_SetSwapInterval(0);
        Device.Open(name => SDL_GL_GetProcAddress(name), finishesFrames: IsOffscreen);
        return null;
    }

    public static void Close()
    {
        Device.Close();
        if (_context != null)
            SDL_GL_DestroyContext(_context);
        if (_window != null)
            SDL_DestroyWindow(_window);
        _context = null;
        _window = null;
        IsEnding = false;
        SDL_Quit();
    }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => IsEnding = true;

    /// <summary>Shows the finished frame.</summary>
    public static void Present()
    {
        if (!Device.IsOpen)
            return;

        var (width, height) = (0, 0);
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        Device.Present(new Vector2(width, height));
        SDL_GL_SwapWindow(_window);
    }

    /// <summary>Takes typed text from now on; the system's input windows open beside the area, in logical pixels.</summary>
    public static void StartTextInput(Area area)
    {
        if (!IsOpen)
            return;

        var (low, high) = (ToWindow(area.Min), ToWindow(area.Max));
        var place = new SDL_Rect
        {
            x = (int)low.X,
            y = (int)high.Y,
            w = (int)(high.X - low.X),
            h = (int)(low.Y - high.Y),
        };
        SDL_SetTextInputArea(_window, &place, 0);
        SDL_StartTextInput(_window);
    }

    public static void StopTextInput()
    {
        if (IsOpen)
            SDL_StopTextInput(_window);
    }

    /// <summary>Shows a message of the system's own and waits until it is closed.</summary>
    public static void ShowMessage(string title, string text)
    {
        if (IsOpen && !IsOffscreen)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, _window);
        else
            Log.Info($"{title}: {text}");
    }

    /// <summary>Opens a page in the system's browser. Other addresses than web pages are refused.</summary>
    public static bool OpenPage(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page)
        && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp)
        && SDL_OpenURL(page.AbsoluteUri);

    /// <summary>Shows a folder in the system's file manager.</summary>
    public static bool ShowFolder(string folder) => SDL_OpenURL(new Uri(folder).AbsoluteUri);

    /// <summary>Keeps the display awake, or lets it go dark after the system's time.</summary>
    public static void KeepAwake(bool isOn) => _ = isOn ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();

    private static bool TryOpen(string title)
    {
        const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_OPENGL
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return false;

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        var size = FitDisplay(Screen.Size);
        _window = SDL_CreateWindow(title, (int)size.X, (int)size.Y, Flags);
        _context = _window == null ? null : SDL_GL_CreateContext(_window);
        return _context != null;
    }

    /// <summary>Small displays would cut off the sides of a window.</summary>
    private static Vector2 FitDisplay(Vector2 size)
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room)
            ? size * MathF.Min(1, MathF.Min(room.w / size.X, room.h / size.Y))
            : size;
    }

    private static void ReadLocales()
    {
        using var locales = SDL_GetPreferredLocales();
        (Language, Region) = ("en", "");
        // The favourite language is the first one. Read from the end, the list leaves that one standing.
        for (var i = (locales?.Count ?? 0) - 1; i >= 0; i--)
        {
            Language = Marshal.PtrToStringUTF8((nint)locales![i].language) ?? Language; // counted above
            Region = Marshal.PtrToStringUTF8((nint)locales[i].country) ?? Region;
        }
    }
}
