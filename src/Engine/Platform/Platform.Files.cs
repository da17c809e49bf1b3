using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Qel.Engine;

/// <summary>What became of the question for a file: its path, a reason why nobody could be asked, or neither.</summary>
public readonly record struct FileChoice(string? Path, string? Error = null);

/// <summary>The system's disks and its window for files.</summary>
public static unsafe partial class Platform
{
    /// <summary>Bytes that can still be written below a folder.</summary>
    public static long GetFreeSpace(string folder)
    {
        var place = new DirectoryInfo(Path.GetFullPath(folder));
        while (place is { Exists: false, Parent: { } parent })
            place = parent; // it may not have been made yet
        return new DriveInfo(place.FullName).AvailableFreeSpace;
    }

    /// <summary>Lets the player choose a file in the system's own window. The answer comes between two frames.</summary>
    /// <param name="kind">What is looked for, in the player's words.</param>
    /// <param name="extensions">Without dots, such as "png".</param>
    /// <param name="answer">Is called once, whatever happens.</param>
    public static void ChooseFile(string kind, IReadOnlyList<string> extensions, Action<FileChoice> answer)
    {
        if (!IsOpen || IsOffscreen)
        {
            MainThread.Post(() => answer(new FileChoice(null, "There is no window to ask in.")));
            return;
        }

        var question = new FileQuestion(kind, string.Join(';', extensions), answer);
        SDL_ShowOpenFileDialog(&OnFileChosen, question.Handle, _window, question.Filter, 1, (byte*)null, false);
    }

    /// <summary>Runs on whatever thread the system likes.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnFileChosen(nint handle, byte** files, int filter)
    {
        // Some systems answer with an empty name if nothing was chosen.
        var choice = files == null
            ? new FileChoice(null, SDL_GetError() ?? "")
            : new FileChoice(Marshal.PtrToStringUTF8((nint)files[0]) is { Length: > 0 } path ? path : null);
        FileQuestion.End(handle, choice);
    }

    /// <summary>What the system reads until it answers.</summary>
    private sealed class FileQuestion
    {
        private readonly Action<FileChoice> _answer;

        public FileQuestion(string kind, string pattern, Action<FileChoice> answer)
        {
            _answer = answer;
            Filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
            Filter->name = (byte*)Marshal.StringToCoTaskMemUTF8(kind);
            Filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(pattern);
            Handle = GCHandle.ToIntPtr(GCHandle.Alloc(this));
        }

        public nint Handle { get; }

        public SDL_DialogFileFilter* Filter { get; }

        public static void End(nint handle, FileChoice choice)
        {
            var holder = GCHandle.FromIntPtr(handle);
            var question = (FileQuestion)holder.Target!; // it was put there
            holder.Free();
            Marshal.FreeCoTaskMem((nint)question.Filter->name);
            Marshal.FreeCoTaskMem((nint)question.Filter->pattern);
            NativeMemory.Free(question.Filter);
            MainThread.Post(() => question._answer(choice));
        }
    }
}
