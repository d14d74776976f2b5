/*
 * Turns one JSON entry into typed fields and manages the pictures and flags that belong to it. The
 * constructor reads the entry and works out the file paths; DownloadImages then starts one task
 * per picture, which fetches a missing file and can load it into memory. Files are kept by id and
 * language, but the stored flags by name, so two entries with the same name share their flags.
 */
namespace HVPlugins;

using JsonObject = Dictionary<string, object?>;

/// <summary>
/// Nothing in the game shows this news: the home screen has `HVPlugins.NewsFeedPlugin.NewsFeed`. A piece of news that came with the remote
/// configuration, its pictures on this device and what the player did with it.
/// </summary>
public sealed class NewsFeed
{
    public readonly int id;
    public readonly int position;
    public readonly float version;
    public readonly string name;
    public readonly string language;

    /// <summary>Where the news leads: the address of a page, or JSON that names a place in the game.</summary>
    public readonly string callOfAction;

    public readonly bool isExternalUrl;
    public bool isNewsFeedNew;
    public bool canShow;

    /// <summary>The entry as it was received.</summary>
    public readonly JsonObject serverNewsFeedData;

    public readonly NewsPicture Banner;
    public readonly NewsPicture Thumbnail;
    public readonly NewsPicture Preview;

    public NewsFeed(JsonObject newsFeed)
    {
        serverNewsFeedData = newsFeed;
        id = GetInt("feedId");
        position = GetInt("position");
        version = GetText("feedVersion") is { Length: > 0 } text ? Utility.ParseStrToFloat(text, 0) : -1;
        name = GetText("feedName");
        callOfAction = GetText("callOfAction");
        var code = GetText("language");
        // The code becomes a folder name in the picture paths, so only ASCII letters, digits,
        // hyphens and underscores pass: "pt-BR" stays, while "a/b" or an empty text becomes "en".
        language = IsFolderName(code) ? code : "en";
        isExternalUrl = IsYes("isExternalURL");
        isNewsFeedNew = IsYes("isNew");
        // Only a stored "no" hides the news; without a stored value it can show.
        canShow = HVPlayerPref.GetString(name + "_canShow", "yes") != "no";
        // Folder is built from id and language, so both must be set before the pictures are made.
        Banner = new(GetText("urlBanner"), Folder + "banner");
        Thumbnail = new(GetText("urlThumbnail"), Folder + "thumbnail");
        Preview = new(GetText("urlPreview"), Folder + "preview");

        static bool IsFolderName(string text) => text != "" && text.All(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_');
        string GetText(string key) => Util.GetStringFromJson(newsFeed, key, "")!;
        // A missing number gives -1, an unreadable one 0.
        int GetInt(string key) => GetText(key) is { Length: > 0 } text ? Utility.ParseStrToInt(text, 0) : -1;
        bool IsYes(string key) => GetText(key).Trim().Equals("yes", StringComparison.OrdinalIgnoreCase);
    }

    string FolderOfAllLanguages => $"{HVEngineManager.GetHVPluginsDataFolderPath()}/News_Feeds_Images/{id}";
    string Folder => $"{FolderOfAllLanguages}/{language}/";

    public NewsPicture[] Pictures => [Banner, Thumbnail, Preview];

    public void DownloadImages(bool shouldLoadInMemory)
    {
        foreach (var picture in Pictures)
            HVEngineManager.taskHost.StartTask(DownloadImage(picture, shouldLoadInMemory));
    }

    public Steps DownloadImage(NewsPicture picture, bool shouldLoadInMemory)
    {
        if (!picture.IsDownloaded)
        {
            var request = Web.Get(picture.Url);
            yield return Wait.Until(request);
            // The file's existence alone counts as downloaded, so a failed or non-picture response
            // must not be written: it would block later attempts.
            if (request.Succeeded && HVImageUtil.IsPicture(request))
                Util.WriteFile(picture.Path, request.Bytes);
        }

        if (shouldLoadInMemory)
            picture.Texture = Util.LoadTextureFromFile(picture.Path, highQuality: true, shouldCompress: false);
    }

    /// <summary>
    /// Frees only the textures in memory; the files stay and can be loaded again.
    /// </summary>
    public void UnloadPictures()
    {
        foreach (var picture in Pictures)
            picture.Unload();
    }

    public void DeletePictures()
    {
        // Removes the folder above the language folders, so pictures stored under an earlier
        // language of the same id go too.
        if (Util.IsDirectoryExist(FolderOfAllLanguages))
            Util.DeleteDirectory(FolderOfAllLanguages);
    }

    public void SetCanShowFlag(bool value)
    {
        HVPlayerPref.SetString(name + "_canShow", value ? "yes" : "no");
        canShow = value;
        if (!value)
            UnloadPictures();
    }

    /// <summary>
    /// Deleting the key is enough, because the constructor reads a missing one as "yes".
    /// </summary>
    public void Reset_CanShowFlag()
    {
        HVPlayerPref.DeleteKey(name + "_canShow");
        canShow = true;
    }

    public void SetIsNewFlag(bool value)
    {
        HVPlayerPref.SetString(name + "_isNew", value ? "yes" : "no");
        isNewsFeedNew = value;
    }

    /// <summary>A piece of news that the player has seen stays seen. Nothing calls this method.</summary>
    public void ManageIsNewFlag()
    {
        // News marked new with nothing stored is saved as "yes". Otherwise the stored value
        // decides: "no" makes it seen even if the entry says new, and a missing value counts as
        // "no".
        if (isNewsFeedNew && !HVPlayerPref.HasKey(name + "_isNew"))
            SetIsNewFlag(true);
        else
            isNewsFeedNew = HVPlayerPref.GetString(name + "_isNew", "no") == "yes";
    }

    /// <summary>
    /// Leaves isNewsFeedNew as it is and clears only the stored value.
    /// </summary>
    public void DeleteStoredIsNewFlagValue() => HVPlayerPref.DeleteKey(name + "_isNew");
}
