/*
 * Checks the picture store: what is shown from it, when it is renewed and when entries are
 * removed. The tests create PNGs whose width marks the version, serve them from a LocalServer and
 * read the width back. A stored picture is handed over at once while a HEAD request compares its
 * ETag, and a changed tag leads to a download that only a later call shows. Other tests cover
 * pictures in memory and the loading sign of a card.
 */
using SkiaSharp;

namespace Kestrova.Tests;

public class PictureCacheTests
{
    static byte[] CreatePicture(int width)
    {
        using var bitmap = new SKBitmap(width, 1);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>
    /// Without a callback the call returns the stored picture directly, so it can be polled; null
    /// means there is none yet.
    /// </summary>
    static int? GetStoredWidth(string url) => HVImageUtil.GetImageFromUrl(url, highQuality: false, shouldCompress: false)?.Width;

    [Fact]
    public void A_known_picture_shows_at_once_and_a_new_version_the_time_after()
    {
        using var game = new Game();
        var width = 1;
        var version = "W/\"5d8c-72a5\"";
        using var server = new LocalServer(game, _ => new(CreatePicture(width), 200, ("ETag", version)));
        var url = server.Url + "offer.png";
        Picture? shown = null;

        HVImageUtil.GetImageFromUrl(url, picture => shown = picture);
        server.RunUntil(() => shown != null);

        shown = null;
        HVImageUtil.GetImageFromUrl(url, picture => shown = picture);
        // No RunUntil comes before this line, so the callback must have run inside the call
        // itself.
        Assert.Equal(1, shown?.Width);
        // Waits for the HEAD request to arrive before the version changes below; otherwise that
        // check could already see the new tag.
        server.RunUntil(() => server.Requests.Count == 2);

        width = 2;
        version = "next";
        HVImageUtil.GetImageFromUrl(url, picture => shown = picture);
        Assert.Equal(1, shown?.Width);
        server.RunUntil(() => GetStoredWidth(url) == 2);
        // First show: GET. Second: HEAD with the same tag, no download. Third: HEAD with a new
        // tag, then GET.
        Assert.Equal(["GET", "HEAD", "HEAD", "GET"], server.Requests.Select(request => request.Method));
    }

    [Fact]
    public void A_page_is_no_picture_and_each_picture_has_versions_of_its_own()
    {
        using var game = new Game();
        var answer = "<html>Log in first</html>"u8.ToArray();
        var version = "1";
        // Picture "a" keeps tag "2" throughout, while "b" starts with "1".
        using var server = new LocalServer(game, request => new(answer, 200, ("ETag", request.Path == "/a" ? "2" : version)));
        Picture? Show(string name)
        {
            Picture? picture = null;
            var isThere = false;
            HVImageUtil.GetImageFromUrl(server.Url + name, shown =>
            {
                picture = shown;
                isThere = true;
            });
            server.RunUntil(() => isThere);
            return picture;
        }
        Assert.Null(Show("a"));
        answer = CreatePicture(1);
        // The tag is the same as when the page was sent, so the picture loads only if neither the
        // page nor its tag was kept.
        Assert.Equal(1, Show("a")?.Width);
        Assert.Equal(1, Show("b")?.Width);

        answer = CreatePicture(2);
        // Now "b" has the tag already known for "a". If tags were not kept per picture, "b" would
        // seem up to date and stay 1 wide.
        version = "2";
        Show("b");
        server.RunUntil(() => GetStoredWidth(server.Url + "b") == 2);
    }

    [Fact]
    public void What_a_hidden_object_shows_stays_in_memory()
    {
        using var game = new Game();
        // The inactive owner still refers to its picture, so UnloadUnused must keep it; the one
        // loaded below has no user and goes.
        new SceneObject("Canvas").OverlayCanvas().Picture("Places/Sadir_Day").Owner.Active = false;
        _ = Resources.Picture("Places/Sadir_Dawn");
        Resources.UnloadUnused();
        Assert.Equal("Places/Sadir_Day", Assert.Single(Resources.Pictures).Name);
    }

    [Fact]
    public void Pictures_that_nobody_has_looked_at_for_16_days_are_deleted()
    {
        using var game = new Game();
        using var server = new LocalServer(game, request => new(CreatePicture(1), request.Path == "/gone" ? 404 : 200));
        string StorePicture(string name, double daysUnseen)
        {
            Util.WriteFile(HVImageUtil.GetImagePath(name)!, CreatePicture(1));
            // Set after the write, because writing the file may itself renew its access time.
            File.SetLastAccessTimeUtc(HVImageUtil.GetImagePath(name)!, DateTime.UtcNow.AddDays(-daysUnseen));
            return name;
        }
        var young = StorePicture("young", 15.9);
        var old = StorePicture("old", 16.1);

        var availableCount = 0;
        // "old" is not in the list, yet it goes: this call also clears out what has been unseen
        // too long. The count of 2 is "young" from the store and "new" from the server, as "gone"
        // gets 404.
        HVImageUtil.DownloadImagesFromUrl([young, server.Url + "gone", server.Url + "new"], count => availableCount = count);
        server.RunUntil(() => availableCount > 0);
        Assert.Equal(2, availableCount);
        Assert.True(HVImageUtil.IsImageDownloaded(young));
        Assert.False(HVImageUtil.IsImageDownloaded(old));
    }

    [Fact]
    public void A_downloaded_picture_replaces_its_loading_sign()
    {
        using var game = new Game();
        using var server = new LocalServer(game, _ => new(CreatePicture(3)));
        var card = new SceneObject("Card").Screen();
        var isShown = false;
        var image = card.Box("Picture").Add<Image>();
        var sign = card.Box("Sign").Add<LoadingFade>();
        UGUI.DownloadTexture(server.Url + "news", image, sign, () => isShown = true);   // only waits for the file
        // A whole second without any download shows that DownloadTexture does not fetch the file
        // itself.
        game.Run(1);
        Assert.Null(image.Picture);
        Assert.True(sign.Owner.Active);
        HVImageUtil.DownloadImagesFromUrl(server.Url + "news", null);
        server.RunUntil(() => isShown);
        // Gives the fade time to end, so that the picture is opaque and the sign inactive.
        game.Run(1);
        Assert.Equal(3, image.Picture!.Width);
        Assert.Equal(255, image.Colour.Alpha);
        Assert.False(sign.Owner.Active);
    }
}
