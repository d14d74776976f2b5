using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Hands what happens to the window on to the game.</summary>
sealed unsafe class WindowEvents(Game game, GameWindow window)
{
    public void Read()
    {
        SDL_Event what;
        while (SDL_PollEvent(&what))
            Take(what);
    }

    /// <summary>Sleeps until something happens; for a window that nobody sees.</summary>
    public static void WaitForMore() => SDL_WaitEventTimeout(null, 200);

    void Take(in SDL_Event what)
    {
        switch (what.Type)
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
                game.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                game.Input.ReleaseAll();
                game.Focus(false);
                break;
            default:
                TakeInput(what);
                break;
        }
    }

    void TakeInput(in SDL_Event what)
    {
        switch (what.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(what.key):
                window.IsFullScreen = !window.IsFullScreen;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Post(InputEvent.Press(KeyMap.Of(what.key.key)));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Post(InputEvent.Release(KeyMap.Of(what.key.key)));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Post(new(InputKind.Text, Text: Marshal.PtrToStringUTF8((nint)what.text.text) ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MoveTo(what.motion.x, what.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                MoveTo(what.button.x, what.button.y);
                Post(InputEvent.Press(KeyMap.OfButton(what.button.Button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                MoveTo(what.button.x, what.button.y);
                Post(InputEvent.Release(KeyMap.OfButton(what.button.Button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Post(new(InputKind.Wheel, Wheel: what.wheel.y));
                break;
        }
    }

    static bool IsFullScreenKey(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0 && !key.repeat;

    void MoveTo(float x, float y) => Post(InputEvent.Move(new Vector2(x, y) * window.PixelsPerUnit));

    void Post(InputEvent what)
    {
        if (what is not { Kind: InputKind.Press or InputKind.Release, Key: Key.None })
            game.Input.Post(what);
    }

    public void UpdateSize()
    {
        var (width, height) = window.Size;
        game.Window.Set(width, height);
    }
}
