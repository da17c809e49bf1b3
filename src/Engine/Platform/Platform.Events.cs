/*
 * Empties SDL's event queue when ReadEvents is called. Handle reacts to window events itself: it
 * ends the game, reshapes the picture or tells components about pause and focus. Other events go
 * to Translate, and what it can express is fed to Input; null means that the event is dropped.
 * Pointer places pass through ToPicture, whose inverse ToWindow serves text input; both ask
 * PictureInWindow anew each time, so they follow the present sizes of window and picture.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Qel.Engine;

/// <summary>Translates the window's events.</summary>
public static unsafe partial class Platform
{
    /// <summary>
    /// Looked up by keycode, so the letter follows the keyboard layout and not the place of the
    /// key. Both Enter keys become one. A key that is missing here causes neither KeyDown nor
    /// KeyUp, though what it types still arrives as text.
    /// </summary>
    private static readonly Dictionary<SDL_Keycode, Key> _keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_1] = Key.Number1,
        [SDL_Keycode.SDLK_2] = Key.Number2,
        [SDL_Keycode.SDLK_3] = Key.Number3,
        [SDL_Keycode.SDLK_4] = Key.Number4,
        [SDL_Keycode.SDLK_5] = Key.Number5,
        [SDL_Keycode.SDLK_6] = Key.Number6,
        [SDL_Keycode.SDLK_7] = Key.Number7,
        [SDL_Keycode.SDLK_8] = Key.Number8,
        [SDL_Keycode.SDLK_9] = Key.Number9,
        [SDL_Keycode.SDLK_0] = Key.Number0,
        [SDL_Keycode.SDLK_A] = Key.A,
        [SDL_Keycode.SDLK_C] = Key.C,
        [SDL_Keycode.SDLK_V] = Key.V,
        [SDL_Keycode.SDLK_X] = Key.X,
        [SDL_Keycode.SDLK_Z] = Key.Z,
        [SDL_Keycode.SDLK_F1] = Key.F1,
        [SDL_Keycode.SDLK_F2] = Key.F2,
        [SDL_Keycode.SDLK_F3] = Key.F3,
        [SDL_Keycode.SDLK_F4] = Key.F4,
        [SDL_Keycode.SDLK_F5] = Key.F5,
        [SDL_Keycode.SDLK_F12] = Key.F12,
    };

    /// <summary>Hands on what has happened since the last frame.</summary>
    public static void ReadEvents()
    {
        SDL_Event happened;
        // IsOpen is asked before each poll, because handling an event can run code that closes the
        // window. Quit only sets a flag, so the rest of the queue is still handled.
        while (IsOpen && SDL_PollEvent(&happened))
            Handle(happened);
    }

    private static void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Quit();
                break;
            // This event carries pixels, while mouse events use window units. Offscreen the guard
            // sends it to the default case, where Translate gives null and the picture keeps its
            // size.
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED when !IsOffscreen:
                Screen.Fill(new Vector2(happened.window.data1, happened.window.data2));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                Components.Tell(Callbacks.Paused, component => component.OnPaused(true));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                Components.Tell(Callbacks.Paused, component => component.OnPaused(false));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Components.Tell(Callbacks.FocusChanged, component => component.OnFocusChanged(true));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Components.Tell(Callbacks.FocusChanged, component => component.OnFocusChanged(false));
                break;
            default:
                if (Translate(happened) is { } input)
                    Input.Feed(input);
                break;
        }
    }

    private static InputEvent? Translate(in SDL_Event happened) => happened.Type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_MOTION =>
            new(InputKind.PointerMove) { Position = ToPicture(happened.motion.x, happened.motion.y) },
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN => Press(InputKind.PointerDown, happened.button),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP => Press(InputKind.PointerUp, happened.button),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL => new(InputKind.Wheel)
        {
            Position = ToPicture(happened.wheel.mouse_x, happened.wheel.mouse_y),
            Amount = happened.wheel.y,
        },
        SDL_EventType.SDL_EVENT_KEY_DOWN => KeyPress(InputKind.KeyDown, happened.key),
        SDL_EventType.SDL_EVENT_KEY_UP => KeyPress(InputKind.KeyUp, happened.key),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => new(InputKind.Text) { Text = happened.text.GetText() ?? "" },
        SDL_EventType.SDL_EVENT_TEXT_EDITING => new(InputKind.Composition) { Text = happened.edit.GetText() ?? "" },
        _ => null,
    };

    /// <summary>
    /// Down and up share this mapping, so a release names the same button as its press.
    /// </summary>
    private static InputEvent Press(InputKind kind, SDL_MouseButtonEvent press) => new(kind)
    {
        Position = ToPicture(press.x, press.y),
        Button = press.Button switch
        {
            SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
            SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
            _ => PointerButton.Left,
        },
    };

    /// <summary>
    /// Modifiers come from the event, so they are those of the moment of the press, even if it is
    /// handled later. The GUI key, Command on a Mac, counts as control too.
    /// </summary>
    private static InputEvent? KeyPress(InputKind kind, SDL_KeyboardEvent press) =>
        _keys.TryGetValue(press.key, out var key)
            ? new(kind)
            {
                Key = key,
                IsRepeat = press.repeat,
                HasShift = (press.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0,
                HasControl = (press.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0,
            }
            : null;

    /// <summary>From the window's places, y down, to logical pixels, y up.</summary>
    private static Vector2 ToPicture(float x, float y)
    {
        var (picture, scale) = PictureInWindow();
        // With a picture of 1280 x 1024 in a window of 1000 x 1000, the corner is (0, 100) and the
        // scale 0.78125. The mouse at (500, 100) gives (640, 0), then (640, 1024) after the flip:
        // the top edge. Nothing is clamped, so the mouse at y 50, on the bar, gives 1088.
        var place = (new Vector2(x, y) - picture) / scale;
        return place with { Y = Screen.Size.Y - place.Y };
    }

    /// <summary>
    /// Undoes ToPicture: y is flipped before scaling. The upper edge of an area therefore gets the
    /// smaller y in the window.
    /// </summary>
    private static Vector2 ToWindow(Vector2 place)
    {
        var (picture, scale) = PictureInWindow();
        return picture + new Vector2(place.X, Screen.Size.Y - place.Y) * scale;
    }

    private static (Vector2 Corner, float Scale) PictureInWindow()
    {
        var (width, height) = (0, 0);
        // Window units, because mouse places come in them; on dense displays the size in pixels
        // can be larger and would shift the pointer.
        SDL_GetWindowSize(_window, &width, &height);
        var picture = Screen.FitInto(new Vector2(width, height));
        return (picture.Min, picture.Width / Screen.Size.X);
    }
}
