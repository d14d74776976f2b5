namespace HVPlugins;

/// <summary>
/// Pictures from the web, kept on this device: shown at once and without a network the next time. Pictures that weren't shown for some days
/// are deleted.
/// </summary>
public static class HVImageUtil
{
    const int DefaultDaysToKeep = 15;

    /// <summary>The largest download of a picture that another player has chosen.</summary>
    const int MaxForeignBytes = 100 << 10;

    /// <summary>Pictures of this width and height still fit into memory.</summary>
    const int MaxSidePixels = 4096;

    /// <summary>The ETag of each stored picture, by its address. Creating this object deletes old pictures.</summary>
    sealed class ETagCache
    {
        public readonly HVPref ETags = new(HVEngineManager.GetHVPluginsDataFolderPath() + "/ImageDownloadedCache.json");

        public ETagCache() => DeleteOldImages(ETags);
    }

    static readonly PerGame<ETagCache> etagCache = new();

    static string Folder => Game.Current.Folders.Player + "/GameImages/";

    /// <summary>
    /// Gives the kept picture at once and asks the server for a newer one for the next time. Only a picture that isn't
    /// kept yet has to be waited for; null when it can't be had.
    /// </summary>
    public static void GetImageFromUrl(string imageUrl, Action<Picture?> callback) =>
        HVEngineManager.taskHost.StartTask(Fetch(imageUrl, callback));

    /// <summary>Loads the stored picture without asking the server; null when there is none. A file that isn't a picture is deleted, and fetched anew the next time.</summary>
    public static Picture? GetImageFromUrl(string imageUrl, bool highQuality, bool shouldCompress)
    {
        if (!IsImageDownloaded(imageUrl))
            return null;

        var path = GetImagePath(imageUrl)!;
        Util.Touch(path);
        var picture = Util.LoadTextureFromFile(path, highQuality, shouldCompress);
        if (picture is null)
            DeleteImage(imageUrl);

        return picture;
    }

    public static void DownloadImagesFromUrl(string imageUrl, Action<int>? callback) =>
        DownloadImagesFromUrl([imageUrl], callback);

    /// <summary>Fetches what isn't kept yet. The callback gets the number of pictures that are there now.</summary>
    public static void DownloadImagesFromUrl(IEnumerable<string>? imageUrls, Action<int>? callback) =>
        HVEngineManager.taskHost.StartTask(FetchAll(imageUrls ?? [], callback, int.MaxValue));

    /// <summary>
    /// Like `DownloadImagesFromUrl`, but only from the internet, and no large files, since other players have chosen the addresses.
    /// </summary>
    public static void DownloadImagesOfOthers(IEnumerable<string> imageUrls, Action<int>? callback) =>
        HVEngineManager.taskHost.StartTask(FetchAll(imageUrls, callback, MaxForeignBytes, isPublicOnly: true));

    /// <summary>A file named by the digest of the address; null for an empty address.</summary>
    public static string? GetImagePath(string? imageUrl) =>
        string.IsNullOrEmpty(imageUrl) ? null : Folder + Util.GenerateMD5FromString(imageUrl);

    public static bool IsImageDownloaded(string? imageUrl) => Util.IsFileExist(GetImagePath(imageUrl));

    public static void DeleteImage(string? url)
    {
        if (GetImagePath(url) is { } path)
            Util.DeleteFile(path);
    }

    static Steps Fetch(string imageUrl, Action<Picture?> callback)
    {
        var storedPicture = GetImageFromUrl(imageUrl, highQuality: false, shouldCompress: true);
        if (storedPicture != null)
        {
            callback(storedPicture);
            var headReply = Web.Head(imageUrl);
            yield return Wait.Until(headReply);
            if (!IsFileChangedOnServer(headReply))
                yield break;
        }

        var reply = Web.Get(imageUrl);
        yield return Wait.Until(reply);
        TryStore(reply);
        if (storedPicture is null)
            callback(GetImageFromUrl(imageUrl, highQuality: false, shouldCompress: true));
    }

    static Steps FetchAll(IEnumerable<string> imageUrls, Action<int>? callback, int maxBytes, bool isPublicOnly = false)
    {
        var count = 0;
        foreach (var url in imageUrls)
        {
            if (!IsImageDownloaded(url))
            {
                var reply = Web.Send(new(HttpMethod.Get, url) { MaxReplyBytes = maxBytes, IsPublicOnly = isPublicOnly });
                yield return Wait.Until(reply);
                if (!TryStore(reply))
                    continue;
            }

            count++;
        }

        callback?.Invoke(count);
    }

    /// <summary>A server that doesn't answer, or names no version, has nothing newer.</summary>
    static bool IsFileChangedOnServer(WebRequest reply) =>
        reply.Succeeded && NetworkUtil.GetServerETag(reply) is { Length: > 0 } version
        && etagCache.Value.ETags.GetString(reply.Url, "") != version;

    static bool TryStore(WebRequest reply)
    {
        var isStored = false;
        if (reply is { Status: 200, Succeeded: true } && IsPicture(reply))
            isStored = Util.WriteFile(GetImagePath(reply.Url)!, reply.Bytes);

        if (!isStored)
        {
            HVPluginsLogs.Log($"HVImageUtil.TryStore()->>No picture from {reply.Url}: {reply.Status} {reply.Error}");
            return false;
        }

        etagCache.Value.ETags.SetString(reply.Url, NetworkUtil.GetServerETag(reply));
        return true;
    }

    /// <summary>Whether the reply is a picture that fits into memory. A network that wants a login first answers with its own page.</summary>
    public static bool IsPicture(WebRequest reply)
    {
        var picture = Picture.FromFile(reply.Url, reply.Bytes);
        var fits = picture != null && Math.Max(picture.Width, picture.Height) <= MaxSidePixels;
        picture?.Dispose();
        return fits;
    }

    static void DeleteOldImages(HVPref etags)
    {
        var remoteDays = Util.ConvertStringToInt(PluginsManager.GetVariableValue("HV_IMAGE_DAYS_DIFF_TO_DELETE"), 0);
        var daysToKeep = remoteDays < 1 ? DefaultDaysToKeep : remoteDays;
        string[] files = Util.IsDirectoryExist(Folder) ? Directory.GetFiles(Folder) : [];
        foreach (var file in files)
            if ((DateTime.UtcNow - File.GetLastAccessTimeUtc(file)).Days > daysToKeep)
                Util.DeleteFile(file);

        foreach (var url in etags.GetDictionary.Keys.Where(url => !IsImageDownloaded(url)).ToArray())
            etags.DeleteKeyWithoutSave(url);

        etags.Save();
    }
}
