using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Hands what happens to the window on to the game.</summary>
sealed unsafe class WindowEvents(Game game, GameWindow window)
{
    public void Read()
    {
        SDL_Event windowEvent;
        while (SDL_PollEvent(&windowEvent))
            Handle(windowEvent);
    }

    /// <summary>Sleeps until something happens; for a window that nobody sees.</summary>
    public static void WaitForMore() => SDL_WaitEventTimeout(null, 200);

    void Handle(in SDL_Event windowEvent)
    {
        switch (windowEvent.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                game.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                UpdateSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                game.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                game.Input.ReleaseAll();
                game.SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_KEYMAP_CHANGED:
                ReadKeyboard();
                break;
            default:
                TakeInput(windowEvent);
                break;
        }
    }

    void TakeInput(in SDL_Event windowEvent)
    {
        switch (windowEvent.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(windowEvent.key):
                window.IsFullScreen = !window.IsFullScreen;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Post(ReadKey(windowEvent.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Post(new(InputKind.Text, Text: Marshal.PtrToStringUTF8((nint)windowEvent.text.text) ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MoveTo(windowEvent.motion.x, windowEvent.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                MoveTo(windowEvent.button.x, windowEvent.button.y);
                Post(InputEvent.Press(KeyMap.FromButton(windowEvent.button.Button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                MoveTo(windowEvent.button.x, windowEvent.button.y);
                Post(InputEvent.Release(KeyMap.FromButton(windowEvent.button.Button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Post(new(InputKind.Wheel, Wheel: windowEvent.wheel.y));
                break;
        }
    }

    static bool IsFullScreenKey(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0 && !key.repeat;

    static InputEvent ReadKey(in SDL_KeyboardEvent key)
    {
        var printed = KeyMap.FromKeyCode(key.key);
        var physical = KeyMap.GetPhysicalKey(key.scancode, printed);
        return key.down ? InputEvent.Press(printed, physical) : InputEvent.Release(printed, physical);
    }

    void MoveTo(float x, float y) => Post(InputEvent.Move(new Vector2(x, y) * window.PixelsPerUnit));

    void Post(InputEvent inputEvent)
    {
        if (inputEvent is not { Kind: InputKind.Press or InputKind.Release, Key: Key.None, PhysicalKey: Key.None })
            game.Input.Post(inputEvent);
    }

    /// <summary>Reads what is printed on the keyboard, and shows it.</summary>
    public void ReadKeyboard()
    {
        game.Input.SetKeyboard(KeyMap.ReadLetters());
        game.Canvases.RefreshTexts();
    }

    public void UpdateSize()
    {
        var (width, height) = window.Size;
        game.Window.Set(width, height);
    }
}
