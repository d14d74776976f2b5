namespace Engine;

/// <summary>
/// Ignores presses for a moment after a popup has come or gone by itself, and after a click on a button that costs something: they were
/// hardly meant for what is there now. After the player has closed a popup, only a repeat of that press is ignored.
/// </summary>
sealed class PressGuard(Game game, CanvasList canvases)
{
    /// <summary>Seconds that people need to notice a change.</summary>
    const float NoticeDuration = 0.5f;

    /// <summary>Seconds after a press within which a popup counts as its answer.</summary>
    const float MaxAnswerDelay = 0.25f;

    Canvas? front;
    float pressedAt = float.NegativeInfinity;
    float activeUntil;
    float ignoresRepeatsUntil;

    /// <summary>Where the pointer was when the player closed a popup.</summary>
    Vector2 closedAt;

    public void Activate() => activeUntil = Time.RealNow + NoticeDuration;

    /// <summary>The player has pressed something that may open or close a popup.</summary>
    public void NotePress() => pressedAt = Time.RealNow;

    /// <summary>Only menus are guarded; a player who steers the drone is never held up.</summary>
    public bool IsOn => Time.RealNow < activeUntil && canvases.TakesKeys;

    /// <summary>The player has just closed a popup. A second Enter or click would press what stood behind it.</summary>
    public bool IgnoresRepeats => Time.RealNow < ignoresRepeatsUntil && canvases.TakesKeys;

    /// <summary>Looks whether a popup has come or gone, and whether the player has done that.</summary>
    public void ActivateIfPopupChanged()
    {
        var popup = canvases.TopPopup;
        if (popup == front)
            return;

        var isClosed = front is { IsGone: true };
        front = popup;
        if (Time.RealNow - pressedAt > MaxAnswerDelay)
            Activate();
        else if (isClosed)
        {
            ignoresRepeatsUntil = Time.RealNow + NoticeDuration;
            closedAt = game.Input.Pointer;
        }
    }

    public void FilterPresses()
    {
        ActivateIfPopupChanged();
        if (IsOn)
        {
            game.Input.TakePresses();
            return;
        }

        if (IgnoresRepeats)
            TakeRepeats();

        if (game.Input.WasJustPressed(Key.Escape))
            NotePress();
    }

    /// <summary>
    /// Takes the keys that press whatever has the focus, and a click at the same place. Any other press has a new aim, and so has an Enter that
    /// follows it.
    /// </summary>
    void TakeRepeats()
    {
        var input = game.Input;
        input.TakePress(Key.Enter);
        input.TakePress(Key.Space);
        if (Vector2.Distance(input.Pointer, closedAt) <= CanvasPointer.MaxClickDistance * canvases.Scale)
            input.TakePress(Key.MouseLeft);

        if (input.HasUnhandledPress || input.WasJustPressed(Key.MouseLeft))
            ignoresRepeatsUntil = 0;
    }
}
