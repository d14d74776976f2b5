namespace Engine;

public enum InputKind : byte { Press, Release, Move, Wheel, Text }

/// <summary>
/// What a person or a test did. <see cref="Key"/> is named after what is printed on it, <see cref="PhysicalKey"/> after what an American
/// keyboard has at its place. Positions are window pixels from the top left.
/// </summary>
public readonly record struct InputEvent(InputKind Kind, Key Key = Key.None, Key PhysicalKey = Key.None, Vector2 At = default,
    float Wheel = 0, string Text = "")
{
    public static InputEvent Press(Key key) => Press(key, key);
    public static InputEvent Press(Key key, Key physicalKey) => new(InputKind.Press, key, physicalKey);
    public static InputEvent Release(Key key) => Release(key, key);
    public static InputEvent Release(Key key, Key physicalKey) => new(InputKind.Release, key, physicalKey);
    public static InputEvent Move(Vector2 position) => new(InputKind.Move, At: position);
}
