using SkiaSharp;

namespace Engine;

/// <summary>The window as the game sees it. A host keeps it up to date; without one it has the design's size.</summary>
public sealed class WindowState
{
    public int Width { get; private set; } = 1920;
    public int Height { get; private set; } = 1080;

    /// <summary>Asks the host for a page in the player's browser.</summary>
    public event Action<Uri>? PageWanted;

    /// <summary>Asks the host to keep the screen lit while nobody touches anything, or no longer.</summary>
    public event Action<bool>? KeepAwakeRequested;

    /// <summary>Others wait for the player: the game goes on while its window is minimised.</summary>
    public Func<bool> RunsMinimised = () => false;

    /// <summary>Raised a few times a second while the game is paused because its window is minimised.</summary>
    public event Action? MinimisedTick;

    /// <summary>Set by a host whose system can show notifications.</summary>
    public ISystemNotifications? Notifications;

    /// <summary>Gets the next picture that a host draws, once.</summary>
    public Action<SKImage>? NextPictureCallback;

    /// <summary>The system's clipboard, set by a host. Without it the game has a clipboard of its own.</summary>
    public Func<string>? ReadClipboard;
    public Action<string>? WriteClipboard;

    internal string Clipboard
    {
        get => ReadClipboard?.Invoke() ?? field;
        set
        {
            field = value;
            WriteClipboard?.Invoke(value);
        }
    } = "";

    public void Set(int width, int height)
    {
        Width = width;
        Height = height;
    }

    internal void RaiseMinimisedTick() => MinimisedTick?.Invoke();

    public void RequestKeepAwake(bool isLit) => KeepAwakeRequested?.Invoke(isLit);

    public bool RequestPage(string address)
    {
        if (PageAt(address) is not { } page)
            return false;

        PageWanted?.Invoke(page);
        return true;
    }

    internal static Uri? PageAt(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https" ? page : null;
}

public static class Screen
{
    static WindowState Window => Game.Current.Window;

    /// <summary>In window pixels.</summary>
    public static int Width => Window.Width;
    public static int Height => Window.Height;

    /// <summary>What the player has copied, here or in another program.</summary>
    public static string Clipboard { get => Window.Clipboard; set => Window.Clipboard = value; }

    /// <summary>
    /// Opens a web page outside the game. Addresses may come from services: any other kind could start a program, and
    /// is refused.
    /// </summary>
    public static bool OpenPage(string address) => Window.RequestPage(address);

    /// <summary>Whether OpenPage would open this address.</summary>
    public static bool CanOpenPage(string address) => WindowState.PageAt(address) != null;

    /// <summary>Whether the screen stays lit while nobody touches anything.</summary>
    public static void KeepAwake(bool isLit) => Window.RequestKeepAwake(isLit);

    /// <summary>Takes a picture of what the player sees next. Without a window there is none.</summary>
    public static void TakePicture(Action<SKImage> taken) => Window.NextPictureCallback += taken;
}
