/*
 * Plays the service behind redeem codes, to check both requests that HVQRCodeManager sends. The
 * test encrypts its reply and decrypts the request bodies with the same key, vector and padding
 * from the settings, so both directions must agree on them. First a code is checked, then the id
 * from that response is confirmed.
 */
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Kestrova.Tests;

public class RedeemCodeTests
{
    static string Encrypt(string text) =>
        CryptoUtil.EncryptData(text, Settings.Text("qrCipherKey"), Settings.Text("qrCipherVector"), PaddingMode.PKCS7)!;

    static JsonNode Decrypt(string text) => JsonNode.Parse(CryptoUtil.DecryptData(
        text, Settings.Text("qrCipherKey"), Settings.Text("qrCipherVector"), PaddingMode.PKCS7)!)!;

    [Fact]
    public void The_service_is_asked_for_a_code_and_told_that_its_reward_has_come()
    {
        using var game = new Game();
        DeviceInfoAndroid.Initialize();
        var answer = Encrypt("""{ "status": "OK", "developerData": "bundle_7", "qrCodeId": "id-1" }""");
        // Only the path /qr succeeds. The confirmation goes elsewhere and gets 500 with the same
        // readable body, so the status alone must make it fail.
        using var server = new LocalServer(game, request => new(answer, request.Path == "/qr" ? 200 : 500));
        ProjectManager.Instance.qrCodeUrlDomain = server.Url;

        HVQRCodeManager.ServerResponse? response = null;
        HVQRCodeManager.CheckCodeWithServer("KESTROVA", "", got => response = got);
        server.RunUntil(() => response != null);
        Assert.Equal("OK", response!.status);
        Assert.Equal("bundle_7", response.developerData);
        Assert.Equal("id-1", response.qrCodeId);

        bool? isConfirmed = null;
        HVQRCodeManager.SendAckToServer(response.qrCodeId, null, isSuccess => isConfirmed = isSuccess);
        // Waits for any answer, since a failure must be reported as false and not left open.
        server.RunUntil(() => isConfirmed != null);
        Assert.False(isConfirmed);

        var check = JsonNode.Parse(server.Requests.First().Body)!;
        var ack = JsonNode.Parse(server.Requests.Last().Body)!;
        Assert.Equal("KESTROVA", (string?)Decrypt((string)check["data"]!)["code"]);
        var quoted = (string)ack["data"]!;   // the service expects the data of a confirmation in quotes
        Assert.Equal('"', quoted[0]);
        Assert.Equal('"', quoted[^1]);
        // The quotes are not part of the encrypted text and have to be cut off before decrypting.
        Assert.Equal("id-1", (string?)Decrypt(quoted[1..^1])["qrCodeId"]);
    }
}
