namespace Qel.Client.Gfx;

public abstract partial class Dialog
{
    /// <summary>The answer of whoever needn't be asked: the window may close.</summary>
    public static readonly ButtonCallback Accept = static _ => true;

    /// <summary>Answers whether the window may close.</summary>
    public delegate bool ButtonCallback(Dialog window);

    public enum ButtonType
    {
        Ok,
        Cancel,
        Close,
        Other,
    }

    /// <summary>What a window shows and asks. Each opening takes a new one.</summary>
    public class Element
    {
        public Element()
        {
        }

        public Element(string title, string message) => (Title, Message) = (title, message);

        public Element(MstMessageEnum title, MstMessageEnum message) : this(App.Message.Get(title), App.Message.Get(message))
        {
        }

        public Element(string title, Func<DialogContents> contents) => (Title, Contents) = (title, contents);

        public Element(MstMessageEnum title, Func<DialogContents> contents) : this(App.Message.Get(title), contents)
        {
        }

        /// <summary>Makes what stands in the window in place of the message.</summary>
        public Func<DialogContents>? Contents { get; init; }

        public string Title { get; set; } = "";

        public string Message { get; set; } = "";

        /// <summary>Runs every frame while the window waits for an answer.</summary>
        public Action<Dialog>? UpdateAction { get; set; }

        public bool ShowCloseButton { get; set; } = true;

        /// <summary>Together with <see cref="EnableCloseCollision"/> it also lets the back key close the window.</summary>
        public bool EnableCloseButton { get; set; } = true;

        /// <summary>A tap outside closes the window.</summary>
        public bool EnableCloseCollision { get; set; } = true;

        /// <summary>Asked on a tap outside, on the close button and on the back key.</summary>
        public ButtonCallback? CloseCallback { get; set; } = Accept;

        public Action? InfoCallback { get; set; }

        public object? UserData { get; set; }

        public DialogButtonElement[] Buttons { get; set; } = [];

        /// <summary>The window's frame, if not that of its type.</summary>
        public WindowLook? Look { get; set; }

        /// <summary>Space between the buttons; 0 keeps the window's own.</summary>
        public int ButtonGridSpacing { get; set; }

        /// <summary>Width of each button; 0 keeps the window's own.</summary>
        public int ButtonWidth { get; set; }

        /// <summary>Off leaves what lies behind in its colours.</summary>
        public bool EnableSaturation { get; set; } = true;

        /// <summary>The window slides in from here, unless it is zero.</summary>
        public Vector2 StartPosition { get; set; }

        /// <summary>Off hides the button that shares a picture of the screen.</summary>
        public bool EnableScreenShotButton { get; set; } = true;

        /// <summary>The window stands, with its contents.</summary>
        internal virtual void InitContents()
        {
        }
    }

    /// <summary>One whose caller talks with the contents while the window is open.</summary>
    public sealed class Element<T> : Element where T : DialogContents
    {
        private T? _shown;

        public Element(string title, Func<T> contents) : base(title, "") => Contents = () => _shown = contents();

        public Element(MstMessageEnum title, Func<T> contents) : this(App.Message.Get(title), contents)
        {
        }

        /// <summary>The contents, while the window is open.</summary>
        public T Shown => _shown.IsAlive() ? _shown : throw new InvalidOperationException("The window isn't open.");

        /// <summary>Gets the contents once the window stands. What they need from the start is for their constructor.</summary>
        public Action<T>? ContentsInit { get; init; }

        internal override void InitContents() => ContentsInit?.Invoke(Shown);
    }

    public sealed class DialogButtonElement
    {
        /// <summary>The contents press it from inside; there is no button to see.</summary>
        public bool DontCreate { get; set; }

        public ButtonType Type { get; set; }

        /// <summary>The click's sound, in place of the button's own.</summary>
        public string? SeName { get; set; }

        /// <summary>Makes a button of its own kind.</summary>
        public Func<DialogButton>? SpecialButtonTemplate { get; set; }

        /// <summary>Gets the button that was made.</summary>
        public Action<DialogButton>? ButtonInit { get; set; }

        public string? Label { get; set; }

        public ButtonCallback CallBack { get; set; } = Accept;
    }
}
