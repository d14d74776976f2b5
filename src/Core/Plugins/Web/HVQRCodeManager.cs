using System.Security.Cryptography;
using System.Text;

namespace HVPlugins;

/// <summary>
/// Redeems promotional codes: the service says what a code is worth, and is told once the player has it. The messages of both sides are
/// encrypted with a key that only this service uses.
/// </summary>
public static class HVQRCodeManager
{
    /// <summary>The error code of the service's rate limit.</summary>
    public const string RateLimitCode = "429";

    /// <summary>The service's answer. Nothing is filled in when it couldn't be reached.</summary>
    public sealed class ServerResponse
    {
        public string? status;

        /// <summary>The key of the bundle that the code gives the player.</summary>
        public string? developerData;

        public string? errorCode;
        public string? errorMessage;

        /// <summary>The id of this player's use of the code, not of the code. <see cref="SendAckToServer"/> confirms it once the player has the reward.</summary>
        public string? qrCodeId;

        public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
    }

    static string KEY => Settings.Text("qrCipherKey");
    static string IV => Settings.Text("qrCipherVector");

    /// <summary>The callback gets null for an answer that can't be read.</summary>
    public static void CheckCodeWithServer(string qrCode, string? email, Action<ServerResponse?>? callback) =>
        HVEngineManager.taskHost.StartTask(Check(qrCode, callback));

    public static void CheckQRCodeWithServer(string code, string? email, Action<ServerResponse?>? callback) =>
        CheckCodeWithServer(code, email, callback);

    /// <summary>Tells the service that the player has the reward. The callback learns only whether it answered.</summary>
    public static void SendAckToServer(string? qrCodeId, string? email, Action<bool>? callback) =>
        HVEngineManager.taskHost.StartTask(Confirm(qrCodeId, email, callback));

    static Steps Check(string code, Action<ServerResponse?>? callback)
    {
        var reply = Post("qr", Encrypt(new
        {
            code,
            uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            buildVersion = DeviceInfoManager.GetBuildVersion(),
            gameId = ProjectManager.Instance.GameId,
        }));
        yield return Wait.Until(reply);
        Log(reply);
        callback?.Invoke(ReadResponse(reply));
    }

    static ServerResponse? ReadResponse(WebRequest reply)
    {
        if (reply.Succeeded)
            return HVJsonHelper.Deserialize<ServerResponse>(Decrypt(reply.Text));

        return $"{reply.Status}" == RateLimitCode ? new() { status = "error", errorCode = RateLimitCode } : new();
    }

    static Steps Confirm(string? qrCodeId, string? email, Action<bool>? callback)
    {
        var encrypted = Encrypt(new
        {
            gameId = PluginsManager.gameId,
            qrCodeId = qrCodeId ?? "",
            country = HVCountryUtil.GetCountryCode(),
            version = DeviceInfoManager.GetBuildVersion(),
            uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            email,
        });
        var reply = Post("qrConfirmation", $"\"{encrypted}\"");   // the service expects it quoted
        yield return Wait.Until(reply);
        Log(reply);
        callback?.Invoke(reply.Succeeded);
    }

    static WebRequest Post(string path, string? data) =>
        Web.Send(new(HttpMethod.Post, ProjectManager.Instance.qrCodeUrlDomain + path)
        {
            Body = Encoding.UTF8.GetBytes(ToJson(new { data, type = "qr" })),
        });

    static void Log(WebRequest reply) => HVPluginsLogs.Log($"HVQRCodeManager()->>{reply.Url}: {reply.Status} {reply.Error}");

    static string? Encrypt(object data) => CryptoUtil.EncryptData(ToJson(data), KEY, IV, PaddingMode.PKCS7);
    static string? Decrypt(string text) => CryptoUtil.DecryptData(text, KEY, IV, PaddingMode.PKCS7);
    static string ToJson(object data) => HVJsonHelper.Serialize(data, JsonOptions.Default)!;
}
