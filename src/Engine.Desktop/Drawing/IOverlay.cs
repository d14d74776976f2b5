namespace Engine.Desktop;

/// Something flat that lies over the scenes, such as the canvases.
public interface IOverlay : IDisposable
{
    /// Nothing is missing in the last picture.
    bool IsComplete { get; }

    /// Runs while the graphics driver is still busy with the scenes: the place for slow work without it.
    void Prepare(Game game, float share);

    /// Draws into the window, which is bound and has this size.
    void Draw(int width, int height);
}
