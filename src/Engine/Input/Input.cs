namespace Engine;

public enum InputKind : byte { Press, Release, Move, Wheel, Text }

/// <summary>What a person or a test did. Places are window pixels from the top left.</summary>
public readonly record struct InputEvent(InputKind Kind, Key Key = Key.None, Vector2 At = default,
    float Wheel = 0, string Text = "")
{
    public static InputEvent Press(Key key) => new(InputKind.Press, key);
    public static InputEvent Release(Key key) => new(InputKind.Release, key);
    public static InputEvent Move(Vector2 position) => new(InputKind.Move, At: position);
}

/// <summary>
/// Turns queued events into this frame's keys and pointer. Presses and releases last one frame; a click quicker than
/// a frame is spread over two, so that nothing gets lost.
/// </summary>
public sealed class Input
{
    const int KeyCount = (int)Key.Minus + 1;

    readonly Lock posting = new();
    readonly List<InputEvent> posted = [];
    readonly List<InputEvent> waiting = [];
    readonly bool[] held = new bool[KeyCount];
    readonly bool[] pressed = new bool[KeyCount];
    readonly bool[] released = new bool[KeyCount];
    readonly bool[] taken = new bool[KeyCount];

    public Vector2 Pointer { get; private set; }
    public Vector2 PointerMove { get; private set; }
    public float Wheel { get; private set; }

    /// <summary>Typed characters of this frame.</summary>
    public string Text { get; private set; } = "";

    /// <summary>Takes an event from any thread.</summary>
    public void Post(InputEvent inputEvent)
    {
        lock (posting)
            posted.Add(inputEvent);
    }

    internal void NextFrame()
    {
        Array.Clear(pressed);
        Array.Clear(released);
        Array.Clear(taken);
        Wheel = 0;
        Text = "";
        var before = Pointer;
        lock (posting)
        {
            waiting.AddRange(posted);
            posted.Clear();
        }

        var done = 0;
        while (done < waiting.Count && TryApply(waiting[done]))
            done++;

        waiting.RemoveRange(0, done);
        PointerMove = Pointer - before;
        Quiet = HasPress || Wheel != 0 || held.AsSpan().Contains(true) ? 0 : Quiet + Time.RealDelta;
    }

    /// <summary>False when the event has to wait for the next frame: a second change of the same key, or a move after a press.</summary>
    bool TryApply(InputEvent inputEvent)
    {
        var key = (int)inputEvent.Key;
        switch (inputEvent.Kind)
        {
            case InputKind.Press:
                if (released[key])
                    return false;

                pressed[key] |= !held[key];
                held[key] = true;
                break;
            case InputKind.Release:
                if (pressed[key])
                    return false;

                released[key] |= held[key];
                held[key] = false;
                break;
            case InputKind.Move:
                if (pressed[(int)Key.MouseLeft] || released[(int)Key.MouseLeft])
                    return false;

                Pointer = inputEvent.At;
                break;
            case InputKind.Wheel:
                Wheel += inputEvent.Wheel;
                break;
            case InputKind.Text:
                Text += inputEvent.Text;
                break;
        }

        return true;
    }

    public bool IsHeld(Key key) => held[(int)key];
    public bool IsPressed(Key key) => pressed[(int)key] && !taken[(int)key];
    public bool IsReleased(Key key) => released[(int)key];

    /// <summary>A press of any key or button, taken or not.</summary>
    internal bool HasPress => pressed.AsSpan().Contains(true);

    /// <summary>Seconds since something was pressed, held or scrolled.</summary>
    public float Quiet { get; private set; }

    /// <summary>Some key of the keyboard that nobody has taken.</summary>
    public bool IsAnyPressed => pressed.Where((isPressed, key) => isPressed && !taken[key] && key >= (int)Key.A).Any();

    /// <summary>True for the first caller that asks for this press; nobody else sees it any more.</summary>
    public bool TakePress(Key key)
    {
        if (!IsPressed(key))
            return false;

        return taken[(int)key] = true;
    }

    /// <summary>Hides this frame's presses from everybody.</summary>
    internal void TakePresses() => taken.AsSpan().Fill(true);

    /// <summary>Keeps this frame's key presses from the rest of the game, while the player writes a text.</summary>
    public void TakeKeyboard() => taken.AsSpan((int)Key.A).Fill(true);

    /// <summary>The window lost the keyboard: nothing stays held, nor what was pressed a moment ago.</summary>
    public void ReleaseAll()
    {
        for (var key = 0; key < KeyCount; key++)
            Post(InputEvent.Release((Key)key));
    }
}
