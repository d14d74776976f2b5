using System.Text;

namespace HVPlugins;

using JsonObject = Dictionary<string, object?>;

/// <summary>Data files by name, like "GameData/Offer.json": the downloaded copy, else the one shipped with the game.</summary>
public static partial class GameVariableAPI
{
    const string ShippedFilesPath = "HalvernGamesData/game_variable_api_files/cdn_files";

    public static List<CDNFileInfo>? GetAllFilesInfo() => Configuration?.files;
    public static List<CDNFileInfo>? GetAllRequiredFilesInfo() => Configuration?.requiredFiles;
    public static CDNFileInfo? GetFileInfo(string fileName) => Configuration?.files?.Find(file => file.name == fileName);

    public static void DownloadNonRequiredFiles() => Configuration?.StartFilesDownload(isRequired: false);

    public static string? GetFilePath(string fileName) => GetFileInfo(fileName)?.GenerateLocalPath();

    public static string? GetFileData(string fileName, bool isLocalFileEncrypted) =>
        GetDownloadedFileData(fileName) ?? GetLocalFileData(fileName, isLocalFileEncrypted);

    public static string? GetDownloadedFileData(string fileName) =>
        ReadDownloadedFile(fileName) is { Length: > 0 } bytes ? DecodeText(bytes) : null;

    public static byte[]? GetFileData_Bytes(string fileName) =>
        ReadDownloadedFile(fileName) is { Length: > 0 } bytes ? bytes : GetLocalFileData_Byte(fileName);

    /// <summary>Reads the downloaded copy on another thread.</summary>
    public static void GetFileData_Asynchronous(string fileName, Action<string?> callback, bool isLocalFileEncrypted) =>
        ReadInBackground(fileName, bytes =>
            callback(bytes is null ? GetLocalFileData(fileName, isLocalFileEncrypted) : DecodeText(bytes)));

    public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?> callback) =>
        ReadInBackground(fileName, bytes => callback(bytes ?? GetLocalFileData_Byte(fileName)));

    static byte[]? ReadDownloadedFile(string fileName) =>
        HasExtension(fileName) && GetFilePath(fileName) is { } path ? Util.ReadFile_Bytes(path) : null;

    static void ReadInBackground(string fileName, Action<byte[]?> callback)
    {
        if (HasExtension(fileName) && GetFilePath(fileName) is { } path)
            Util.ReadFile_Asynchronous_Bytes(path, bytes => callback(bytes is { Length: > 0 } ? bytes : null));
        else
            callback(null);
    }

    /// <summary>Reads the file shipped with the game, not the downloaded copy.</summary>
    public static string? GetLocalFileData(string fileName, bool isLocalFileEncrypted)
    {
        if (GetLocalFileData_Byte(fileName) is not { } bytes)
            return null;

        return isLocalFileEncrypted ? CryptoUtil.DecryptData(DecodeText(bytes)) : DecodeText(bytes);
    }

    /// <summary>Reads the shipped file. A file for this platform comes before the one for all platforms.</summary>
    public static byte[]? GetLocalFileData_Byte(string fileName) => !HasExtension(fileName)
        ? null
        : Util.ReadFileFromResourceFolder_Bytes($"{ShippedFilesPath}_{PlatformFolder}/{fileName}")
            ?? Util.ReadFileFromResourceFolder_Bytes($"{ShippedFilesPath}/{fileName}");

    static string DecodeText(byte[] bytes) => Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');

    /// <summary>Names without an extension are folders.</summary>
    static bool HasExtension(string fileName) => fileName.Contains('.');

    /// <summary>After an update of the game, deletes downloaded files that differ from the shipped ones. The server's versions are then downloaded again.</summary>
    static void InitializeMD5ForFile()
    {
        if (!GameBalancingPlugin.IsBuildVersionChanged)
            return;

        foreach (var file in CDNFileInfo.ReadAll(GetLocalDefaultData()) ?? [])
        {
            var downloadedVersion = file.GetLocalMD5();
            var shippedVersion = file.md5;
            if (downloadedVersion == shippedVersion)
                continue;

            file.DeleteCDNFile();
            file.UpdateLocalMD5(shippedVersion);
        }
    }

    /// <summary>Asks the server like a refresh does, but changes nothing.</summary>
    public static Steps IsAnyRequiredFileChangeOnServer(Action<bool> callback)
    {
        JsonObject? reply = null;
        yield return Wait.Until(HVEngineManager.taskHost.StartTask(GetJSONFromServer(withNews: false, json => reply = json)));
        callback(CDNFileInfo.ReadAll(reply)?.Exists(file => file.isRequiredOnLaunch && file.isFileChangedOnServer) == true);
    }
}
