namespace Engine.Desktop;

/// <summary>Something flat that lies over the scenes, such as the canvases.</summary>
public interface IOverlay : IDisposable
{
    /// <summary>False if the last frame lacks an image that was still being read.</summary>
    bool HasLoadedAllImages { get; }

    /// <summary>
    /// Runs while the graphics driver is busy with the scenes: do slow work here that doesn't need the driver. <paramref name="interpolation"/> is how
    /// far the picture lies between the frame before (0) and the last one (1).
    /// </summary>
    void Prepare(Game game, float interpolation);

    /// <summary>Draws into the window, which is bound and has this size.</summary>
    void Draw(int width, int height);
}
