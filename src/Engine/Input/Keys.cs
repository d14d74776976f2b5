namespace Engine;

public static class Keys
{
    static Input Input => Game.Current.Input;

    public static bool Held(Key key) => Input.IsHeld(key);

    /// True only in the frame in which the key went down.
    public static bool Pressed(Key key) => Input.IsPressed(key);
    public static bool Released(Key key) => Input.IsReleased(key);

    /// Some key that meant nothing to anybody so far.
    public static bool IsAnyPressed => Input.IsAnyPressed;

    /// Seconds since anything was pressed, held or scrolled.
    public static float Quiet => Input.Quiet;

    /// As Pressed, for the first who asks: one Escape closes one panel.
    public static bool Take(Key key) => Input.TakePress(key);
}

public static class Pointer
{
    static Input Input => Game.Current.Input;

    /// In window pixels from the top left.
    public static Vector2 At => Input.Pointer;
    public static Vector2 Move => Input.PointerMove;
    public static float Wheel => Input.Wheel;

    /// On a panel or a control: the battlefield must not react.
    public static bool IsOverCanvas => Game.Current.Canvases.IsPointerTaken;
}
