using System.Text;
using System.Text.Json;

namespace HVPlugins;

using JsonObject = Dictionary<string, object?>;

/// <summary>A data file on the content servers, and its copy on this device.</summary>
public sealed class CDNFileInfo
{
    /// <summary>Seconds that the download of a file may take.</summary>
    const int DownloadTimeout = 600;

    /// <summary>The file's name, with its folders and its extension.</summary>
    public readonly string name;
    public readonly string cdnUrl;

    /// <summary>The file's version on the server. It needn't be an MD5 digest, despite the name.</summary>
    public readonly string md5;

    public readonly bool isEncrypted;
    public readonly bool isCompressed;

    /// <summary>False if an encrypted or compressed file is sent as Base64 text. Other files are always sent as they are.</summary>
    public readonly bool isContentInBytes;

    /// <summary>The game's start waits for this file.</summary>
    public readonly bool isRequiredOnLaunch;

    /// <summary>Whether the server had another version when it was asked.</summary>
    public readonly bool isFileChangedOnServer;

    /// <summary>Whether the copy is the server's version.</summary>
    public bool isFileDownloaded;

    public CDNFileInfo(JsonObject fileInfo)
    {
        name = GetText("name");
        cdnUrl = GetText("cdnUrl");
        md5 = GetText("md5");
        isEncrypted = HasValue("isEncrypted", "yes");
        isCompressed = HasValue("isCompressed", "yes");
        isContentInBytes = Util.GetBoolFromJson(fileInfo, "isContentInBytes", false);
        isRequiredOnLaunch = HasValue("isRequiredOnLaunch", "1");
        isFileDownloaded = md5 == GetLocalMD5() && Util.IsFileExist(GenerateLocalPath());
        isFileChangedOnServer = !isFileDownloaded;

        string GetText(string key) => Util.GetStringFromJson(fileInfo, key, "")!;
        bool HasValue(string key, string value) => GetText(key).Trim().Equals(value, StringComparison.OrdinalIgnoreCase);
    }

    static string Folder => HVEngineManager.GetHVPluginsDataFolderPath() + "/CDN_Files/";

    /// <summary>Reads a configuration's list of files; null when it has none. Leaves out names that lead out of <see cref="Folder"/>.</summary>
    public static List<CDNFileInfo>? ReadAll(JsonObject? configuration) =>
        configuration?.GetValueOrDefault("files") is List<object?> entries
            ? [.. entries.OfType<JsonObject>().Where(entry => IsSafe(entry.GetValueOrDefault("name") as string))
                .Select(entry => new CDNFileInfo(entry))]
            : null;

    static bool IsSafe(string? name) => !string.IsNullOrEmpty(name) && !name.Contains('\0')
        && Path.GetFullPath(Folder + name).StartsWith(Path.GetFullPath(Folder), StringComparison.Ordinal);

    /// <summary>The path of the downloaded copy, not of the shipped file.</summary>
    public string GenerateLocalPath() => Folder + name;

    /// <summary>The noted version of the downloaded copy; without a copy, that of the shipped file, if there is one.</summary>
    public string GetLocalMD5() => HVPlayerPref.GetString($"{name}_local_md5", "") ?? "";
    public void UpdateLocalMD5(string version) => HVPlayerPref.SetString($"{name}_local_md5", version);

    public void DeleteCDNFile() => Util.DeleteFile(GenerateLocalPath());

    /// <summary>Downloads the file. The old copy stays until the new one is complete.</summary>
    public Steps DownloadFile_Bytes()
    {
        var request = Web.Get(cdnUrl, timeout: DownloadTimeout);
        yield return Wait.Until(request);
        var isStored = false;
        if (request.Succeeded && Decode(request.Bytes) is { } content && MatchesExtension(content))
            isStored = Util.WriteFile(GenerateLocalPath(), content);

        if (!isStored)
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

    /// <summary>False when the content can't be the file, such as the login page of a captive portal.</summary>
    bool MatchesExtension(byte[] content) => Path.GetExtension(name).ToLowerInvariant() switch
    {
        ".json" => HVJsonHelper.DeserializeObject_Bytes<JsonElement?>(content) != null,
        ".html" or ".xml" => true,
        _ => !Encoding.UTF8.GetString(content).TrimStart('\uFEFF', ' ', '\t', '\r', '\n').StartsWith('<'),
    };

    /// <summary>Decrypts and unpacks a reply. Some servers send Base64 text although <see cref="isContentInBytes"/> is set.</summary>
    byte[]? Decode(byte[] body)
    {
        if (!isEncrypted && !isCompressed)
            return body;

        var content = isContentInBytes ? Unpack(body) : null;
        return content ?? Unpack(FromBase64(body));
    }

    byte[]? Unpack(byte[]? body)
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
