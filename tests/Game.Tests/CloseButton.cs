/*
 * Asks a window to close by sending it the X11 client message a window manager would send. The
 * click opens a connection of its own to the display, looks up the two atoms, sends the event and
 * closes the connection again.
 */
using System.Runtime.InteropServices;

namespace Qel.Game.Tests;

/// <summary>The bare screen has no frames around its windows, so this tells a window what its frame would.</summary>
internal static partial class CloseButton
{
    private const string Library = "libX11.so.6";
    private const int ClientMessage = 33;

    public static void Click(string display, nint window)
    {
        var screen = XOpenDisplay(display);
        // Fields left out stay zero. Format 32 says that the content is read as whole longs, the
        // first of which names the request.
        var message = new Message
        {
            Type = ClientMessage, Window = window, Kind = XInternAtom(screen, "WM_PROTOCOLS", false), Format = 32,
            Content = XInternAtom(screen, "WM_DELETE_WINDOW", false),
        };
        // With an empty mask the event goes to the client that created the window.
        _ = XSendEvent(screen, window, false, 0, ref message);
        // Closing also flushes the event, which until then may only be queued.
        _ = XCloseDisplay(screen);
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, [MarshalAs(UnmanagedType.Bool)] bool onlyIfExists);

    [LibraryImport(Library)]
    private static partial int XSendEvent(
        nint display, nint window, [MarshalAs(UnmanagedType.Bool)] bool propagates, nint mask, ref Message message);

    [LibraryImport(Library)]
    private static partial int XCloseDisplay(nint display);

    /// <summary>As large as the largest event.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nint Window;
        public nint Kind;
        public int Format;
        /// <summary>
        /// First of the five longs in the C struct.
        /// </summary>
        public nint Content;
    }
}
