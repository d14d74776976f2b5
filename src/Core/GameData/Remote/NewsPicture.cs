namespace HVPlugins;

/// <summary>A picture of a piece of news: where it comes from and its file on this device.</summary>
public sealed class NewsPicture(string url, string pathWithoutExtension)
{
    public readonly string Url = url;
    public readonly string Path = pathWithoutExtension + GetExtension(url);

    public Picture? Texture;

    public bool IsDownloaded => Util.IsFileExist(Path);

    static string GetExtension(string url)
    {
        if (url.EndsWith(".png"))
            return ".png";

        return url.EndsWith(".jpeg") ? ".jpeg" : ".jpg";
    }

    public void Unload()
    {
        Texture?.Dispose();
        Texture = null;
    }
}
