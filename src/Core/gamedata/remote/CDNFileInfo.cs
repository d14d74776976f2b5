using System.Text;
using System.Text.Json;

namespace HVPlugins;

using JsonObject = Dictionary<string, object?>;

/// A data file on the content servers, and its copy on this device.
public sealed class CDNFileInfo
{
    /// The file's name, with its folders and its extension.
    public readonly string name;
    public readonly string cdnUrl;

    /// Changes with the file. It needn't be an MD5 digest, despite the name.
    public readonly string md5;

    /// How the file is sent: as Base64 text unless it is in bytes.
    public readonly bool isEncrypted, isCompressed, isContentInBytes;

    /// The game's start waits for this file.
    public readonly bool isRequiredOnLaunch;

    /// Whether the server had another version when it was asked.
    public readonly bool isFileChangedOnServer;

    /// Whether the copy is the server's version.
    public bool isFileDownloaded;

    public CDNFileInfo(JsonObject fileInfo)
    {
        name = Text("name");
        cdnUrl = Text("cdnUrl");
        md5 = Text("md5");
        isEncrypted = Is("isEncrypted", "yes");
        isCompressed = Is("isCompressed", "yes");
        isContentInBytes = Util.GetBoolFromJson(fileInfo, "isContentInBytes", false);
        isRequiredOnLaunch = Is("isRequiredOnLaunch", "1");
        isFileDownloaded = md5 == GetLocalMD5() && Util.IsFileExist(GenerateLocalPath());
        isFileChangedOnServer = !isFileDownloaded;

        string Text(string key) => Util.GetStringFromJson(fileInfo, key, "")!;
        bool Is(string key, string value) => Text(key).Trim().Equals(value, StringComparison.OrdinalIgnoreCase);
    }

    static string Folder => HVEngineManager.GetHVPluginsDataFolderPath() + "/CDN_Files/";

    /// Null without a list. Files that would stand outside their folder are left out.
    public static List<CDNFileInfo>? ReadAll(JsonObject? configuration) =>
        configuration?.GetValueOrDefault("files") is List<object?> entries
            ? [.. entries.OfType<JsonObject>().Where(entry => IsSafe(entry.GetValueOrDefault("name") as string))
                .Select(entry => new CDNFileInfo(entry))]
            : null;

    static bool IsSafe(string? name) => !string.IsNullOrEmpty(name) && !name.Contains('\0')
        && Path.GetFullPath(Folder + name).StartsWith(Path.GetFullPath(Folder), StringComparison.Ordinal);

    public string GenerateLocalPath() => Folder + name;

    /// The digest of the copy.
    public string GetLocalMD5() => HVPlayerPref.GetString($"{name}_local_md5", "") ?? "";
    public void UpdateLocalMD5(string digest) => HVPlayerPref.SetString($"{name}_local_md5", digest);

    public void DeleteCDNFile() => Util.DeleteFile(GenerateLocalPath());

    /// The copy stays as it was until the new one is complete.
    public Steps DownloadFile_Bytes()
    {
        var request = Web.Get(cdnUrl, timeout: 600);
        yield return Wait.Until(request);
        if (!request.Succeeded || Content(request.Bytes) is not { } content || !IsWhatItIsCalled(content)
            || !Util.WriteFile(GenerateLocalPath(), content))
        {
            GameBalancingPlugin.Log($"{name} can't be downloaded: {request.Error}");
            yield break;
        }
        UpdateLocalMD5(md5);
        isFileDownloaded = true;
        GameBalancingPlugin.OnFileDownloadComplete.Raise(name);
        if (isRequiredOnLaunch && GameBalancingPlugin.IsAllRequiredFilesDownloadComplete())
        {
            GameVariableAPI.DownloadNonRequiredFiles();
            GameBalancingPlugin.OnAllRequiredFilesDownloadComplete.Raise();
        }
    }

    /// A network that wants a login first answers with its own page, as if that were the file.
    bool IsWhatItIsCalled(byte[] content) => Path.GetExtension(name).ToLowerInvariant() switch
    {
        ".json" => HVJsonHelper.DeserializeObject_Bytes<JsonElement?>(content) != null,
        ".html" or ".xml" => true,
        _ => !Encoding.UTF8.GetString(content).TrimStart('\uFEFF', ' ', '\t', '\r', '\n').StartsWith('<'),
    };

    /// Some servers send text where they promise bytes.
    byte[]? Content(byte[] body) => !isEncrypted && !isCompressed
        ? body
        : (isContentInBytes ? Open(body) : null) ?? Open(FromBase64(body));

    byte[]? Open(byte[]? body)
    {
        var plain = isEncrypted ? CryptoUtil.DecryptBytes(body) : body;
        return isCompressed ? Util.DecompressBytes(plain) : plain;
    }

    static byte[]? FromBase64(byte[] text)
    {
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64Chars(Encoding.UTF8.GetChars(text), bytes, out var length) ? bytes[..length] : null;
    }
}
