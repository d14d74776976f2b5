namespace HVPlugins.NewsFeedPlugin;

/// <summary>A picture of a news item, in a file named by the hash of its address. Without an address there is no picture.</summary>
public readonly struct FeedPicture(string? url)
{
    const int MaxPictureBytes = 4 << 20;

    public string Path { get; } =
        string.IsNullOrEmpty(url) ? "" : $"{NewsFeedManager.GetNewsFeedFolderPath()}/{Util.GenerateMD5FromString(url)}";

    public bool IsDownloaded => Util.IsFileExist(Path);

    public void Download()
    {
        if (Path != "" && !IsDownloaded)
            HVEngineManager.taskHost.StartTask(Fetch(url!, Path));
    }

    static Steps Fetch(string url, string path)
    {
        var reply = Web.Send(new(HttpMethod.Get, url) { MaxReplyBytes = MaxPictureBytes });
        yield return Wait.Until(reply);
        if (!reply.Succeeded || !HVImageUtil.IsPicture(reply) || !Util.WriteFile(path, reply.Bytes))
            HVPluginsLogs.Log($"FeedPicture.Fetch()->>No picture from {url}: {reply.Status} {reply.Error}");
    }

    /// <summary>Null if the picture isn't downloaded.</summary>
    public Picture? Load(bool highQuality = false, bool shouldCompress = true)
    {
        if (!IsDownloaded)
            return null;

        Util.Touch(Path);
        return Util.LoadTextureFromFile(Path, highQuality, shouldCompress);
    }

    public void Delete() => Util.DeleteFile(Path);
}
