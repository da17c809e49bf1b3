namespace Qel.Client;

/// <summary>Lets the player choose a picture from the machine.</summary>
public static class QelFileSelectorPlugin
{
    /// <summary>Larger files are no pictures of a player.</summary>
    private const long LargestFile = 32 << 20;

    /// <summary>Asks for a file; gets what it is, its endings, and who hears the answer.</summary>
    public static Action<string, IReadOnlyList<string>, Action<FileChoice>> ChooseFile { get; set; } = Platform.ChooseFile;

    /// <param name="title">What the system's window says it looks for.</param>
    /// <param name="side">Squeezes the picture into a square of this size, if given.</param>
    public static QelFileSelectorAsync ShowImageSelector(string title, int? side = null)
    {
        var selection = new QelFileSelectorAsync();
        ChooseFile(title, ["png", "jpg", "jpeg"], choice => Answer(selection, choice, side));
        return selection;
    }

    /// <summary>The whole picture at another size, squeezed if need be.</summary>
    public static Texture ResizeTexture2D(Texture texture, int width, int height) => Pictures.Resize(texture, width, height);

    /// <summary>Photographs are large, so they are read beside the game.</summary>
    private static void Answer(QelFileSelectorAsync selection, FileChoice choice, int? side)
    {
        if (choice.Path is { } path)
            Task.Run(() => ReadAndTell(selection, path, side));
        else if (choice.Error is { } error)
            selection.SetError(error);
        else
            selection.SetCancel();
    }

    /// <summary>Whatever is wrong with the file, somebody waits for an answer.</summary>
    private static void ReadAndTell(QelFileSelectorAsync selection, string path, int? side)
    {
        byte[]? file = null;
        Texture? texture = null;
        try
        {
            file = new FileInfo(path) is { Exists: true, Length: > 0 and <= LargestFile } ? FileUtil.ReadAllBytes(path) : null;
            texture = file is null ? null : Read(file, side);
        }
        finally
        {
            Tell(selection, texture, file is null ? " bytes is null." : "texture.LoadImage Error.");
        }
    }

    private static void Tell(QelFileSelectorAsync selection, Texture? texture, string error) => MainThread.Post(() =>
    {
        if (texture.IsAlive())
            selection.SetTexture(texture);
        else
            selection.SetError(error);
    });

    private static Texture? Read(byte[] file, int? side)
    {
        if (Pictures.Decode(file) is not { } texture)
            return null;

        return side is { } size && (texture.Width, texture.Height) != (size, size) ? ResizeTexture2D(texture, size, size) : texture;
    }

    /// <summary>An open question for a picture. A routine can yield it to wait for the answer.</summary>
    public sealed class QelFileSelectorAsync : IEnumerator
    {
        private bool _isWaiting = true;

        public bool Error { get; private set; }

        public string ErrorMessage { get; private set; } = "";

        /// <summary>The player has closed the window without a choice.</summary>
        public bool Cancel { get; private set; }

        public Texture? Texture { get; private set; }

        object? IEnumerator.Current => null;

        bool IEnumerator.MoveNext() => _isWaiting;

        void IEnumerator.Reset() { }

        internal void SetTexture(Texture texture) => (_isWaiting, Texture) = (false, texture);

        internal void SetError(string message) => (_isWaiting, Error, ErrorMessage) = (false, true, message);

        internal void SetCancel() => (_isWaiting, Cancel) = (false, true);
    }
}
