namespace Engine;

public static class Keys
{
    static Input Input => Game.Current.Input;

    public static bool IsHeld(Key key) => Input.IsHeld(key);

    /// <summary>True only in the frame in which the key went down.</summary>
    public static bool WasJustPressed(Key key) => Input.WasJustPressed(key);
    public static bool WasJustReleased(Key key) => Input.WasJustReleased(key);

    /// <summary>What is printed on the key that has this letter on an American keyboard: "Z" for W on a French one.</summary>
    public static string GetPrinted(Key physicalKey) => Input.GetPrinted(physicalKey);

    /// <summary>Whether a key of the keyboard was pressed in this frame whose press nobody has taken yet.</summary>
    public static bool HasUnhandledPress => Input.HasUnhandledPress;

    /// <summary>Seconds since anything was pressed, held or scrolled.</summary>
    public static float IdleSeconds => Input.IdleSeconds;

    /// <summary>Like <see cref="WasJustPressed"/>, but true only for the first caller: one Escape closes one panel.</summary>
    public static bool TakePress(Key key) => Input.TakePress(key);
}

public static class Pointer
{
    static Input Input => Game.Current.Input;

    /// <summary>In window pixels from the top left.</summary>
    public static Vector2 Position => Input.Pointer;
    public static Vector2 Move => Input.PointerMove;

    /// <summary>Notches in this frame; above 0 when turned away from the player.</summary>
    public static float Wheel => Input.Wheel;

    /// <summary>On a panel or a control: the battlefield must not react.</summary>
    public static bool IsOverCanvas => Game.Current.Canvases.IsPointerTaken;
}
