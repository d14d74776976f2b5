namespace Engine;

/// <summary>Which keys are down. Presses and releases last one frame.</summary>
sealed class KeyStates
{
    public const int KeyCount = (int)Key.Minus + 1;   // Minus is the last key

    readonly bool[] held = new bool[KeyCount];
    readonly bool[] pressed = new bool[KeyCount];
    readonly bool[] released = new bool[KeyCount];
    readonly bool[] taken = new bool[KeyCount];

    public void NextFrame()
    {
        Array.Clear(pressed);
        Array.Clear(released);
        Array.Clear(taken);
    }

    public void Press(Key key)
    {
        if (key == Key.None)
            return;

        pressed[(int)key] |= !held[(int)key];
        held[(int)key] = true;
    }

    public void Release(Key key)
    {
        released[(int)key] |= held[(int)key];
        held[(int)key] = false;
    }

    public bool IsHeld(Key key) => held[(int)key];
    public bool WasJustReleased(Key key) => released[(int)key];

    /// <summary>A press of this frame, taken or not.</summary>
    public bool HasPress(Key key) => pressed[(int)key];

    /// <summary>A press of this frame that nobody has taken.</summary>
    public bool WasJustPressed(Key key) => pressed[(int)key] && !taken[(int)key];

    public bool IsAnyHeld => held.AsSpan().Contains(true);
    public bool HasAnyPress => pressed.AsSpan().Contains(true);

    public void Take(Key key) => taken[(int)key] = true;

    /// <summary>Takes the presses of this key and of all that follow it in <see cref="Key"/>, where the keyboard comes after the mouse.</summary>
    public void TakeAllStartingAt(Key first) => taken.AsSpan((int)first).Fill(true);
}
