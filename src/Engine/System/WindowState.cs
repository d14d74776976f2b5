using SkiaSharp;

namespace Engine;

/// The window as the game sees it. A host keeps it up to date; without one it has the design's size.
public sealed class WindowState
{
    public int Width { get; private set; } = 1920;
    public int Height { get; private set; } = 1080;

    /// Asks the host for a page in the player's browser.
    public event Action<Uri>? PageWanted;

    /// Asks the host to keep the screen lit while nobody touches anything, or no longer.
    public event Action<bool>? LightWanted;

    /// Others wait for the player: the game goes on while its window is minimised.
    public Func<bool> IsAwaited = () => false;

    /// Comes a few times a second while the window is minimised and the game stands still.
    public event Action? Resting;

    /// From a host on a system that has them.
    public ISystemNotes? Notes;

    /// Waits for the next picture that a host draws; it is posted there once.
    public Action<SKImage>? PictureWanted;

    /// What the player has copied, here or in another program. A host puts the system's own in place.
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

    public void Set(int width, int height) => (Width, Height) = (width, height);

    internal void Rest() => Resting?.Invoke();

    public void WantLight(bool on) => LightWanted?.Invoke(on);

    public bool WantPage(string address)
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

    /// In window pixels.
    public static int Width => Window.Width;
    public static int Height => Window.Height;

    /// What the player has copied, here or in another program.
    public static string Clipboard { get => Window.Clipboard; set => Window.Clipboard = value; }

    /// Opens a web page outside the game. Addresses may come from services: any other kind could start a program, and
    /// is refused.
    public static bool OpenPage(string address) => Window.WantPage(address);

    /// Whether OpenPage would open this address.
    public static bool CanOpenPage(string address) => WindowState.PageAt(address) != null;

    /// Whether the screen stays lit while nobody touches anything.
    public static void StayLit(bool on) => Window.WantLight(on);

    /// Takes a picture of what the player sees next. Without a window there is none.
    public static void TakePicture(Action<SKImage> taken) => Window.PictureWanted += taken;
}
