using SDL;

namespace Engine.Desktop;

/// <summary>Keys by what is printed on them, so that the letters shown in the game are those to press.</summary>
static class KeyMap
{
    static readonly Dictionary<SDL_Keycode, Key> others = new()
    {
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_AC_BACK] = Key.Escape,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_LSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_RSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_LCTRL] = Key.Control,
        [SDL_Keycode.SDLK_RCTRL] = Key.Control,
        [SDL_Keycode.SDLK_LGUI] = Key.Control,   // copies and pastes on a Mac
        [SDL_Keycode.SDLK_LALT] = Key.Alt,
        [SDL_Keycode.SDLK_RALT] = Key.Alt,
        [SDL_Keycode.SDLK_PLUS] = Key.Plus,
        [SDL_Keycode.SDLK_EQUALS] = Key.Plus,
        [SDL_Keycode.SDLK_KP_PLUS] = Key.Plus,
        [SDL_Keycode.SDLK_MINUS] = Key.Minus,
        [SDL_Keycode.SDLK_KP_MINUS] = Key.Minus,
        [SDL_Keycode.SDLK_KP_0] = Key.Digit0,
    };

    public static Key FromKeyCode(SDL_Keycode code) =>
        InRow(code, SDL_Keycode.SDLK_A, Key.A, 26)
        ?? InRow(code, SDL_Keycode.SDLK_0, Key.Digit0, 10)
        ?? InRow(code, SDL_Keycode.SDLK_KP_1, Key.Digit1, 9)
        ?? InRow(code, SDL_Keycode.SDLK_F1, Key.F1, 12)
        ?? others.GetValueOrDefault(code);

    static Key? InRow(SDL_Keycode code, SDL_Keycode first, Key key, int count) =>
        code >= first && code - first < count ? key + (int)(code - first) : null;

    public static Key FromButton(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => Key.MouseLeft,
        SDLButton.SDL_BUTTON_RIGHT => Key.MouseRight,
        SDLButton.SDL_BUTTON_MIDDLE => Key.MouseMiddle,
        _ => Key.None,
    };
}
