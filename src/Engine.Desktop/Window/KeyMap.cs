using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Finds keys by what is printed on them, and by their place on the keyboard.</summary>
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

    /// <summary>
    /// The key that an American keyboard has at this place, for letters and digits. Others are what is printed on them: some players
    /// have moved Esc or Backspace.
    /// </summary>
    public static Key GetPhysicalKey(SDL_Scancode place, Key printed) => place switch
    {
        >= SDL_Scancode.SDL_SCANCODE_A and <= SDL_Scancode.SDL_SCANCODE_Z => Key.A + (place - SDL_Scancode.SDL_SCANCODE_A),
        >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_9 => Key.Digit1 + (place - SDL_Scancode.SDL_SCANCODE_1),
        SDL_Scancode.SDL_SCANCODE_0 => Key.Digit0,
        not SDL_Scancode.SDL_SCANCODE_UNKNOWN when printed is >= Key.A and <= Key.Z => Key.None,   // an American keyboard has no letter there
        _ => printed,
    };

    /// <summary>What the player's keyboard has where an American one has its letters.</summary>
    public static Dictionary<Key, string> ReadLetters()
    {
        var letters = new Dictionary<Key, string>();
        for (var key = Key.A; key <= Key.Z; key++)
        {
            var code = SDL_GetKeyFromScancode(SDL_Scancode.SDL_SCANCODE_A + (key - Key.A), SDL_Keymod.SDL_KMOD_NONE, key_event: true);
            if (SDL_GetKeyName(code) is { Length: > 0 } name)
                letters[key] = name;
        }

        return letters;
    }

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
