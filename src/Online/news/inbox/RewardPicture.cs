namespace HVPlugins.InboxSystem;

/// A picture of an entry, from the web. There is none without an address.
public sealed class RewardPicture(string url)
{
    /// In memory, where somebody asked for that.
    public Picture? Texture { get; private set; }

    public void Download(bool shouldAssign)
    {
        if (url != "")
            HVImageUtil.DownloadImagesFromUrl(url, count => Texture = count > 0 && shouldAssign ? Load() : Texture);
    }

    public Picture? Load(bool highQuality = false, bool shouldCompress = true) =>
        HVImageUtil.GetImageFromUrl(url, highQuality, shouldCompress);

    public void Delete() => HVImageUtil.DeleteImage(url);

    public void Drop()
    {
        Texture?.Dispose();
        Texture = null;
    }
}
