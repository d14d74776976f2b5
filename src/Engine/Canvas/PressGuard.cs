namespace Engine;

/// <summary>
/// Ignores presses for a moment after a popup has come or gone by itself, and after a click on a button that costs something: they were
/// hardly meant for what is there now.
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

    public void Activate() => activeUntil = Time.RealNow + NoticeDuration;

    /// <summary>The player has pressed something that may open or close a popup.</summary>
    public void NotePress() => pressedAt = Time.RealNow;

    /// <summary>Only menus are guarded; a player who steers the drone is never held up.</summary>
    public bool IsOn => Time.RealNow < activeUntil && canvases.TakesKeys;

    /// <summary>Activates the guard if a popup has come or gone without a press of the player.</summary>
    public void ActivateIfPopupChanged()
    {
        var popup = canvases.TopPopup;
        if (popup == front)
            return;

        front = popup;
        if (Time.RealNow - pressedAt > MaxAnswerDelay)
            Activate();
    }

    public void FilterPresses()
    {
        ActivateIfPopupChanged();
        if (IsOn)
            game.Input.TakePresses();
        else if (game.Input.WasJustPressed(Key.Escape))
            NotePress();
    }
}
