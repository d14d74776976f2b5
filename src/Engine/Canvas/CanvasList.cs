namespace Engine;

/// The flat part of the game: screens, popups, the HUD.
public sealed class CanvasList
{
    internal CanvasList(Game game) { }

    internal void HandleInput() { }

    internal void Layout() { }
}
