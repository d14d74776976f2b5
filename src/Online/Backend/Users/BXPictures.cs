using SkiaSharp;

namespace Brevix;

/// <summary>Loads users' pictures.</summary>
static class BXPictures
{
    const int EmptySideLength = 128;

    /// <summary>Returns an empty picture, and fills it when the download is complete. It stays empty after a failure.</summary>
    public static Picture Load(string? url)
    {
        var picture = new Picture(url ?? "nobody", SKImage.Create(new(EmptySideLength, EmptySideLength)));
        if (!string.IsNullOrEmpty(url))
            BXManager.instance?.StartTask(Fill(picture, url));

        return picture;
    }

    static Steps Fill(Picture picture, string url)
    {
        BXManager.Note(() => $"ImgLoader: loading image from url: {url}");
        var download = PictureDownload.Start(url);
        yield return Wait.Until(download);
        var image = PictureDownload.Read(download);
        if (image != null)
            picture.Fill(image);

        BXManager.Note(() => $"ImgLoader: {(image != null ? "downloaded" : $"no picture: {download.Error}")}");
    }
}
