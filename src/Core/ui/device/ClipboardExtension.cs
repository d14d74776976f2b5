namespace Kestrova;

public static class ClipboardExtension
{
    /// So that the player can paste it elsewhere.
    public static void CopyToClipboard(this string text) => Screen.Clipboard = text;
}
