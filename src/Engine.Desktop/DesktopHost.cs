using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Runs a game in a window.</summary>
public sealed partial class DesktopHost : IDisposable
{
    /// <summary>Frames by which the game catches up after a stall, at most.</summary>
    const int MaxStepsAtOnce = 5;
    const double StepDuration = 1 / 30.0;

    readonly Game game;
    readonly WindowEvents events;
    readonly Stopwatch clock = Stopwatch.StartNew();

    readonly Action stepAhead;   // made once: a picture allocates nothing
    readonly FootageRenderer footageRenderer;

    /// <summary>Seconds that the game is behind the clock, below 0 when it is a little ahead.</summary>
    double secondsBehind = StepDuration;

    /// <summary>Seconds between the last two pictures.</summary>
    double pictureInterval;

    public readonly GameWindow Window;
    public readonly Renderer Renderer;

    /// <summary>Without a size, the window takes one that suits the screen.</summary>
    public DesktopHost(Game game, string title, int width = 0, int height = 0)
    {
        this.game = game;
        stepAhead = StepAhead;
        Window = new(title, width, height);
        LookForLibraries();
        Renderer = new(Window.Gl) { Overlay = new CanvasLayer(Window.Gl) };
        events = new(game, Window);
        events.UpdateSize();
        events.ReadKeyboard();
        game.Drawing.RenderToImage = Renderer.Photograph;
        footageRenderer = new(Window, Renderer, game);
        game.Drawing.PlayFootage = footageRenderer.Play;
        game.Drawing.GraphicsCard = Window.Gl.GetStringS(StringName.Renderer);
        game.Drawing.Detail = Quality.GetDetail(game.Drawing.GraphicsCard);
        (game.SystemLanguage, game.SystemCountry) = GetLocale();
        game.Web.HasNetwork = new NetworkWatch().HasNetwork;
        game.Window.KeepAwakeRequested += KeepAwake;
        game.Window.ReadClipboard = () => SDL_GetClipboardText() ?? "";
        game.Window.WriteClipboard = text => SDL_SetClipboardText(text);
        game.Window.Notifications = new SystemNotifications();
        game.Window.PageWanted += page => SDL_OpenURL(page.AbsoluteUri);
    }

    static void KeepAwake(bool isWanted)
    {
        if (isWanted)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
    }

    /// <summary>Looks for the system's libraries that texts need. Without them the game would fail at each picture.</summary>
    static void LookForLibraries()
    {
        try
        {
            _ = SkiaSharpVersion.Native;
        }
        catch (Exception problem) when (problem.GetBaseException() is DllNotFoundException missing)
        {
            var name = MissingLibrary().Match(missing.Message) is { Success: true } found ? found.Value : "libSkiaSharp";
            throw new DesktopException($"The game can't draw without {name}: install it on this system.");
        }
    }

    /// <summary>The library that the error names first. What follows are only places where it was looked for.</summary>
    [GeneratedRegex(@"(?m)^[^/\s:]+(?=: cannot open shared object file)")]
    private static partial Regex MissingLibrary();

    static unsafe (string Language, string Country) GetLocale()
    {
        using var locales = SDL_GetPreferredLocales();
        return locales is { Count: > 0 }
            ? (Marshal.PtrToStringUTF8((nint)locales[0].language)!, Marshal.PtrToStringUTF8((nint)locales[0].country) ?? "")
            : ("en", "");
    }

    /// <summary>Runs the game until it quits.</summary>
    public void Run()
    {
        var start = BootClock.Seconds;
        game.RealClock = () => BootClock.Seconds - start;
        var pace = new Pace(Math.Max(1 / Window.RefreshRate, 1 / 60.0));
        var last = clock.Elapsed.TotalSeconds;
        while (!game.IsQuitting)
        {
            events.Read();
            var now = clock.Elapsed.TotalSeconds;
            var isPaused = game.PauseWhileMinimised(Window.IsMinimised);
            if (isPaused)
                WindowEvents.WaitForMore();
            else
            {
                if (game.Drawing.Cameras.Count > 0 && !IsCalm)
                {
                    var isTooSlow = pace.RecordPicture(now - last);
                    if (isTooSlow)
                        game.Drawing.LowerDetail();
                }

                ShowNextPicture(now - last);
                WaitForScreen(now);
            }

            last = now;
        }
    }

    /// <summary>Shows the next picture, this long after the previous one.</summary>
    void ShowNextPicture(double seconds)
    {
        secondsBehind = Math.Min(secondsBehind + seconds, MaxStepsAtOnce * StepDuration);
        pictureInterval = Math.Min(seconds, StepDuration);
        while (secondsBehind >= StepDuration && !game.IsQuitting)
            Step();

        if (Window.IsMinimised)
            return;

        var callback = game.Window.NextPictureCallback;
        game.Window.NextPictureCallback = null;
        Renderer.Draw(game, (float)Math.Max(0, secondsBehind / StepDuration), stepAhead);
        DeliverPicture(callback);
        Window.SwapBuffers();
    }

    /// <summary>Steps the game for the next picture, while the driver is busy with this one.</summary>
    void StepAhead()
    {
        events.Read();
        if (secondsBehind + pictureInterval >= StepDuration && !game.IsQuitting)
            Step();
    }

    void Step()
    {
        secondsBehind -= StepDuration;
        game.Step();
        Window.TakesText = game.Canvases.IsTyping;
    }

    /// <summary>Hands a copy of the picture to the code that asked for it.</summary>
    void DeliverPicture(Action<SKImage>? callback)
    {
        if (callback is null)
            return;

        using var shot = Snapshot.Take(Window.Gl, game.Window.Width, game.Window.Height);
        var picture = SKImage.FromBitmap(shot);
        game.Post(() => callback(picture));
    }

    /// <summary>Whether fewer pictures will do, which saves power: the game is paused, or another window has the focus.</summary>
    bool IsCalm => Time.Scale == 0 || !Window.HasFocus;

    /// <summary>Waits until the next picture is due, where the screen itself doesn't slow the loop down.</summary>
    void WaitForScreen(double frameStart)
    {
        var secondsLeft = (IsCalm ? StepDuration : 1 / Window.RefreshRate) - (clock.Elapsed.TotalSeconds - frameStart);
        if (secondsLeft > 0.001)
            SDL_DelayPrecise((ulong)((secondsLeft - 0.0005) * 1e9));
    }

    /// <summary>Lets the game run for a while, as fast as it can, and writes a picture of the moment after it.</summary>
    public void SaveScreenshot(string file, float seconds)
    {
        var end = game.FrameCount + seconds / Time.SecondsPerFrame;
        while (game.FrameCount < end && !game.IsQuitting)
        {
            events.Read();
            game.Step();
        }

        SaveScreenshot(file);
    }

    /// <summary>Writes a picture of this moment.</summary>
    public void SaveScreenshot(string file)
    {
        for (var picture = 0; picture < 2 || !Renderer.Overlay!.HasLoadedAllImages; picture++)   // two make smooth edges
            Renderer.Draw(game, 1);

        using var shot = Snapshot.Take(Window.Gl, game.Window.Width, game.Window.Height);
        Snapshot.Save(shot, file);
    }

    /// <summary>Draws pictures that are <paramref name="interval"/> seconds of game time from each other, and returns the milliseconds that each took.</summary>
    public double[] DrawAndMeasure(int pictures, double interval = 1 / 60.0)
    {
        var times = new double[pictures];
        foreach (ref var time in times.AsSpan())
        {
            var start = Stopwatch.GetTimestamp();
            events.Read();
            ShowNextPicture(interval);
            Window.Gl.Finish();
            time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        return times;
    }

    public void Dispose()
    {
        footageRenderer.Dispose();
        Renderer.Dispose();
        Window.Dispose();
    }
}
