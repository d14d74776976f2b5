namespace HVPlugins;

/// <summary>A picture of a piece of news: where it comes from and its file on this device.</summary>
public sealed class NewsPicture(string url, string pathWithoutExtension)
{
    public readonly string Url = url;
    public readonly string Path =
        pathWithoutExtension + (url.EndsWith(".png") ? ".png" : url.EndsWith(".jpeg") ? ".jpeg" : ".jpg");

    public Picture? Texture;

    public bool IsDownloaded => Util.IsFileExist(Path);

    public void Unload()
    {
        Texture?.Dispose();
        Texture = null;
    }
}
