namespace Kestrova;

public static class ClipboardExtension
{
    /// Copies a text, so that the player can paste it elsewhere.
    public static void CopyToClipboard(this string text) => Screen.Clipboard = text;
}
