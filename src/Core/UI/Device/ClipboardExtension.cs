namespace Kestrova;

public static class ClipboardExtension
{
    /// <summary>Copies a text, so that the player can paste it elsewhere.</summary>
    public static void CopyToClipboard(this string text) => Screen.Clipboard = text;
}
