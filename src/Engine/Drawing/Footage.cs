using SkiaSharp;

namespace Engine;

/// <summary>A scene that plays beside the game, on other cores, and is seen as a moving picture on the canvas.</summary>
public sealed class Footage : IDisposable
{
    readonly Game game = Game.Current;
    float targetTime;
    volatile bool isDisposed;

    /// <summary>The scene's name.</summary>
    public readonly string Scene;

    /// <summary>The size of the picture, in pixels.</summary>
    public readonly int Width;
    public readonly int Height;

    /// <summary>Empty until the scene stands, and for ever where nobody can draw it.</summary>
    public readonly Picture Picture = new("Footage");

    public Footage(string scene, int width, int height)
    {
        Scene = scene;
        Width = width;
        Height = height;
        game.Drawing.PlayFootage?.Invoke(this);
    }

    /// <summary>Seconds up to which it has to play. It goes no further by itself.</summary>
    public float TargetTime { get => Volatile.Read(ref targetTime); set => Volatile.Write(ref targetTime, value); }

    public bool IsDisposed => isDisposed;

    /// <summary>Takes the next picture, from any thread.</summary>
    public void Show(SKImage next) => game.Post(() =>
    {
        if (isDisposed)
            next.Dispose();
        else
            Picture.Fill(next);
    });

    public void Dispose()
    {
        isDisposed = true;
        Picture.Dispose();
    }
}
