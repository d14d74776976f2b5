namespace HVPlugins;

using JsonObject = Dictionary<string, object?>;

/// <summary>The remote configuration as it was read: its variables, files and news. It isn't a JSON schema.</summary>
public sealed partial class JsonSchema
{
    public float gameVariableVersion = -1;

    /// <summary>The group of players that the service has put this device in.</summary>
    public int cohortId = -1;

    public JsonObject gameVariables = [];

    /// <summary>Null when the configuration says nothing of files.</summary>
    public List<CDNFileInfo>? files;

    public JsonSchema() { }

    /// <summary>Throws for a number that can't be read.</summary>
    public JsonSchema(JsonObject json)
    {
        gameVariableVersion = Util.GetFloatFromJson(json, "gameVariableVersion", -1);
        cohortId = Util.GetIntFromJson(json, "cohortId", -1);
        gameVariables = json.GetValueOrDefault("gameVariables") as JsonObject ?? [];
        files = CDNFileInfo.ReadAll(json);
        newsFeedList = ReadNews(json);
    }

    public List<CDNFileInfo>? requiredFiles => files?.FindAll(file => file.isRequiredOnLaunch);

    /// <summary>Files that the start needs come first. The last of them starts the download of the others.</summary>
    public void DownloadFiles() => StartFilesDownload(isRequired: !GameBalancingPlugin.IsAllRequiredFilesDownloadComplete());

    public void StartFilesDownload(bool isRequired)
    {
        foreach (var file in files ?? [])
            if (file.isRequiredOnLaunch == isRequired && !file.isFileDownloaded)
                HVEngineManager.taskHost.StartTask(file.DownloadFile_Bytes());
    }
}
