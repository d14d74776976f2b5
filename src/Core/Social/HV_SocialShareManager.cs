namespace Kestrova;

/// <summary>Lets players show others how they fly: a picture is put into a folder, and the words for it into the clipboard.</summary>
public static class HV_SocialShareManager
{
    static string Folder => Path.Combine(Game.Current.Folders.Player, "pictures");

    public static void CaptureScreenShot(string textMessage, string title) =>
        ScreenShot.TakeScreenshot(picture => SavePicture(() => Encode(picture), textMessage, done: picture.Dispose));

    static byte[] Encode(Picture picture)
    {
        using var png = picture.Image!.Encode();
        return png.ToArray();
    }

    /// <summary>Writes the picture to a file, copies the text to the clipboard, and tells the player. Sends nothing.</summary>
    public static void _ShareImageToAll(byte[] png, string textMessage, string title) => SavePicture(() => png, textMessage, done: () => { });

    /// <summary>Copies the text to the clipboard, and tells the player. Sends nothing.</summary>
    public static void _ShareTextToAll(string textMessage, string title)
    {
        textMessage.CopyToClipboard();
        ShowMessage("Label_TextCopied");
    }

    /// <summary>Writes the picture on another thread: a large one would hold up a frame.</summary>
    static void SavePicture(Func<byte[]> encode, string text, Action done)
    {
        var file = Path.Combine(Folder, $"kestrova-{DateTime.Now:yyyy-MM-dd-HHmmss}.png");
        HVMainThreadHelper.RunInBackground(() => Write(file, encode), isKept =>
        {
            done();
            if (isKept)
                text.CopyToClipboard();

            ShowMessage(isKept ? "Label_PictureKept" : "Label_PictureLost", file);
        });
    }

    static bool Write(string file, Func<byte[]> encode)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, encode());
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    static void ShowMessage(string key, string file = "") => D_Panel_SimpleOk.Open("Label_Share", LocalizationPlatform.FormatText(key, file), backKeyAnswers: true);
}
