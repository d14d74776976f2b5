namespace Engine;

/// Keeps a press from what it wasn't meant for. For a moment nothing takes one: after a popup has come or gone by itself, and after
/// a button that costs something.
sealed class PressGuard(Game game, CanvasList canvases)
{
    /// Seconds that people need to notice a change.
    const float Notice = .5f;

    /// Seconds after a press within which a popup counts as its answer.
    const float Answer = .25f;

    Canvas? front;
    float answeredAt = float.NegativeInfinity, restsUntil;

    public void Rest() => restsUntil = Time.RealNow + Notice;

    /// The player has pressed something that may open or close a popup.
    public void Answered() => answeredAt = Time.RealNow;

    /// Only menus are guarded; a player who steers the drone is never held up.
    public bool IsOn => Time.RealNow < restsUntil && canvases.TakesKeys;

    /// Whether a popup has come or gone.
    public void Look()
    {
        if (canvases.TopPopup is var popup && popup == front)
            return;
        front = popup;
        if (Time.RealNow - answeredAt > Answer)
            Rest();
    }

    public void Handle()
    {
        Look();
        if (IsOn)
            game.Input.TakePresses();
        else if (game.Input.IsPressed(Key.Escape))
            Answered();
    }
}
