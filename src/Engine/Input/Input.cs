namespace Engine;

/// <summary>
/// Turns queued events into this frame's keys and pointer. Presses and releases last one frame; a click quicker than
/// a frame is spread over two, so that nothing gets lost.
/// </summary>
public sealed class Input
{
    readonly Lock postLock = new();
    readonly List<InputEvent> posted = [];
    readonly List<InputEvent> waiting = [];

    /// <summary>Keys by what is printed on them, for menus and texts.</summary>
    readonly KeyStates printedKeys = new();

    /// <summary>Keys by their place on the keyboard. Those that steer lie together on every keyboard.</summary>
    readonly KeyStates physicalKeys = new();

    /// <summary>The printed or the physical keys, whichever count in this frame.</summary>
    KeyStates keys;

    IReadOnlyDictionary<Key, string> printedNames = new Dictionary<Key, string>();

    public Input() => keys = printedKeys;

    public Vector2 Pointer { get; private set; }
    public Vector2 PointerMove { get; private set; }
    public float Wheel { get; private set; }

    /// <summary>Typed characters of this frame.</summary>
    public string Text { get; private set; } = "";

    /// <summary>Takes an event from any thread.</summary>
    public void Post(InputEvent inputEvent)
    {
        lock (postLock)
            posted.Add(inputEvent);
    }

    internal void NextFrame(bool usesPhysicalKeys)
    {
        printedKeys.NextFrame();
        physicalKeys.NextFrame();
        keys = usesPhysicalKeys ? physicalKeys : printedKeys;
        Wheel = 0;
        Text = "";
        var before = Pointer;
        lock (postLock)
        {
            waiting.AddRange(posted);
            posted.Clear();
        }

        var done = 0;
        while (done < waiting.Count && TryApply(waiting[done]))
            done++;

        waiting.RemoveRange(0, done);
        PointerMove = Pointer - before;
        IdleSeconds = HasAnyPress || Wheel != 0 || keys.IsAnyHeld ? 0 : IdleSeconds + Time.RealDelta;
    }

    /// <summary>False when the event has to wait for the next frame: a second change of the same key, or a move after a press.</summary>
    bool TryApply(InputEvent inputEvent)
    {
        var key = inputEvent.Key;
        var physicalKey = inputEvent.PhysicalKey;
        switch (inputEvent.Kind)
        {
            case InputKind.Press:
                if (printedKeys.WasJustReleased(key) || physicalKeys.WasJustReleased(physicalKey))
                    return false;

                printedKeys.Press(key);
                physicalKeys.Press(physicalKey);
                break;
            case InputKind.Release:
                if (printedKeys.HasPress(key) || physicalKeys.HasPress(physicalKey))
                    return false;

                printedKeys.Release(key);
                physicalKeys.Release(physicalKey);
                break;
            case InputKind.Move:
                if (keys.HasPress(Key.MouseLeft) || keys.WasJustReleased(Key.MouseLeft))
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

    public bool IsHeld(Key key) => keys.IsHeld(key);
    public bool WasJustPressed(Key key) => keys.WasJustPressed(key);
    public bool WasJustReleased(Key key) => keys.WasJustReleased(key);

    /// <summary>A press of any key or button, taken or not.</summary>
    internal bool HasAnyPress => keys.HasAnyPress;

    /// <summary>Seconds since something was pressed, held or scrolled.</summary>
    public float IdleSeconds { get; private set; }

    /// <summary>Some key of the keyboard that nobody has taken.</summary>
    public bool HasUnhandledPress
    {
        get
        {
            for (var key = Key.A; (int)key < KeyStates.KeyCount; key++)
                if (keys.WasJustPressed(key))
                    return true;

            return false;
        }
    }

    /// <summary>True for the first caller that asks for this press; nobody else sees it any more.</summary>
    public bool TakePress(Key key)
    {
        if (!WasJustPressed(key))
            return false;

        keys.Take(key);
        return true;
    }

    /// <summary>Hides this frame's presses from everybody.</summary>
    internal void TakePresses() => keys.TakeAllStartingAt(Key.None);

    /// <summary>Keeps this frame's key presses from the rest of the game, while the player writes a text.</summary>
    public void TakeKeyboard() => keys.TakeAllStartingAt(Key.A);

    /// <summary>Releases all keys, as the window lost the keyboard: even those whose press is still waiting.</summary>
    public void ReleaseAll()
    {
        for (var key = 0; key < KeyStates.KeyCount; key++)
            Post(InputEvent.Release((Key)key));
    }

    /// <summary>What is printed on the key that has this letter on an American keyboard: "Z" for W on a French one.</summary>
    public string GetPrinted(Key physicalKey) => printedNames.GetValueOrDefault(physicalKey) ?? KeyCap.NameOf(physicalKey);

    /// <summary>Sets what is printed on the player's keyboard, for the host.</summary>
    public void SetKeyboard(IReadOnlyDictionary<Key, string> printedLetters) => printedNames = printedLetters;
}
