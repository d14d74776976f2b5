namespace HVPlugins.InboxSystem;

/// <summary>A picture of an inbox entry, from the web. Without an address there is no picture.</summary>
public sealed class RewardPicture(string url)
{
    /// <summary>The picture in memory; null unless Download was told to load it.</summary>
    public Picture? Texture { get; private set; }

    public void Download(bool shouldAssign)
    {
        if (url == "")
            return;

        HVImageUtil.DownloadImagesFromUrl(url, count =>
        {
            if (count > 0 && shouldAssign)
                Texture = Load();
        });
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
