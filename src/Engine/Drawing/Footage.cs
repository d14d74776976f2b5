using SkiaSharp;

namespace Engine;

/// A scene that plays beside the game, on other cores, and is seen as a moving picture on the canvas.
public sealed class Footage : IDisposable
{
    readonly Game game = Game.Current;
    float at;
    volatile bool isOver;

    /// The name of its scene, and the picture's largest size.
    public readonly string Scene;
    public readonly int Width, Height;

    /// Empty until the scene stands, and for ever where nobody can draw it.
    public readonly Picture Picture = new("Footage");

    public Footage(string scene, int width, int height)
    {
        (Scene, Width, Height) = (scene, width, height);
        game.Drawing.Projector?.Invoke(this);
    }

    /// Seconds up to which it has to play. It goes no further by itself.
    public float At { get => Volatile.Read(ref at); set => Volatile.Write(ref at, value); }

    public bool IsOver => isOver;

    /// Takes the next picture, from any thread.
    public void Show(SKImage next) => game.Post(() =>
    {
        if (isOver)
            next.Dispose();
        else
            Picture.Fill(next);
    });

    public void Dispose()
    {
        isOver = true;
        Picture.Dispose();
    }
}
