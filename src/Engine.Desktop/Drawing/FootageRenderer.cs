using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// Plays footage on a thread and in a drawing context of its own, so that no picture of the game waits for a scene to be built or
/// for a shader. Only one plays at a time; the next waits for its end.
/// </summary>
sealed class FootageRenderer(GameWindow window, Renderer renderer, Game game) : IDisposable
{
    /// <summary>Milliseconds between two checks whether the footage has gone on.</summary>
    const int CheckInterval = 4;

    GameWindow? hiddenWindow;
    Footage? newest;
    Task last = Task.CompletedTask;

    /// <summary>Plays footage. Call it on the game's thread. Without a second drawing context it only logs a warning.</summary>
    public void Play(Footage footage)
    {
        try
        {
            hiddenWindow ??= new(GameWindow.HiddenTitle, footage.Width, footage.Height);
        }
        catch (DesktopException problem)
        {
            game.Log.Warn($"Footage can't be played: {problem.Message}");
            return;
        }
        finally
        {
            window.MakeCurrent();
        }

        var detail = game.Drawing.Detail;
        newest = footage;
        last = last.ContinueWith(_ => Run(footage, detail), TaskContinuationOptions.LongRunning);
    }

    void Run(Footage footage, Detail detail)
    {
        if (footage.IsDisposed)
            return;

        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        hiddenWindow!.MakeCurrent();
        using var studio = new Game();
        try
        {
            studio.Window.Set(footage.Width, footage.Height);
            studio.Drawing.Detail = detail;
            Scene.Load(footage.Scene);
            studio.Step();
            Draw(footage, studio);
        }
        catch (Exception problem)
        {
            game.Post(() => game.Report(problem));
        }
        finally
        {
            hiddenWindow.ReleaseCurrent();
        }
    }

    void Draw(Footage footage, Game studio)
    {
        using var screen = new RenderTarget(hiddenWindow!.Gl, footage.Width, footage.Height, hasDepth: false);
        using var studioRenderer = new Renderer(hiddenWindow.Gl, renderer, screen);
        studioRenderer.Draw(studio, interpolation: 1);   // builds shaders, which takes so long that this picture comes too late to be shown
        var drawn = -1L;
        while (!footage.IsDisposed)
        {
            while (Time.Now < footage.TargetTime && !footage.IsDisposed)
                studio.Step();

            if (drawn == studio.FrameCount)
            {
                Thread.Sleep(CheckInterval);
                continue;
            }

            drawn = studio.FrameCount;
            studioRenderer.Draw(studio, interpolation: 1);
            screen.Bind();
            var picture = Snapshot.Take(hiddenWindow.Gl, footage.Width, footage.Height);
            picture.SetImmutable();
            footage.Show(SKImage.FromBitmap(picture));
        }
    }

    public void Dispose()
    {
        newest?.Dispose();
        last.Wait();
        hiddenWindow?.Dispose();
    }
}
