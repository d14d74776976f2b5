/*
 * Checks the general helpers for compressed and encrypted text, settings, dates and folders. One
 * Game is created for each test and disposed after it; its player folder serves as the place for
 * files.
 */
namespace Kestrova.Tests;

public sealed class UtilTests : IDisposable
{
    readonly Game game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Other programs made the compressed and the encrypted text, in the services' format.</summary>
    [Fact]
    public void Compressed_and_encrypted_texts_of_services_can_be_read()
    {
        const string text = "Grüße, Kestrova";
        const string packed = "eNpzLzq85/D8VB0F79TikqL8skQASJoHmw==";
        const string secret = "aJkfshfrrFfBDGuPtFZKNLLgimq68S+4V2mIH6TLYx7=";
        Assert.Equal(text, Util.DecompressToString(packed));
        Assert.Equal(text, Util.DecompressToString(Util.CompressToString(text)));
        Assert.Equal(text, CryptoUtil.DecryptData(secret));
        // The space and the line break around the text are not kept: the result is the same secret
        // that reads back as the bare text.
        Assert.Equal(secret, CryptoUtil.EncryptData($" {text}\n"));
        // Text that was never encrypted gives null, and so does the cut secret: four Base64
        // characters are three bytes, so the rest is no whole number of cipher blocks.
        Assert.All([text, packed, secret[4..]], bad => Assert.Null(CryptoUtil.DecryptData(bad)));
        // Here a bad input only has to give something other than the text; null is not required.
        Assert.All([text, secret, packed[..20]], bad => Assert.NotEqual(text, Util.DecompressToString(bad)));
    }

    [Fact]
    public void Private_settings_override_the_shipped_ones()
    {
        var data = Directory.CreateDirectory(game.Folders.Player).FullName;
        File.Copy(Path.Combine(game.Folders.Data, "settings.json"), Path.Combine(data, "settings.json"));
        File.WriteAllText(Path.Combine(data, "settings.private.json"), """{ "cipherVector": "0123456789abcdef", "eventLog": true }""");
        using var other = new Game(folders: GameFolders.CreateTemporary() with { Data = data });
        // The private file has no key, so this one must come from the shipped settings: the files
        // are merged entry by entry.
        Assert.Equal(32, CryptoUtil.KEY.Length);
        Assert.Equal("0123456789abcdef", CryptoUtil.IV);
        Assert.True(EventLog.IsOn);
    }

    /// <summary>
    /// Only the date format of HTTP headers is understood; an ISO date or an empty text gives 0.
    /// </summary>
    [Theory]
    [InlineData("Tue, 15 Nov 1994 08:12:31 GMT", 784_887_151_000)]
    [InlineData("1994-11-15T08:12:31Z", 0)]
    [InlineData("", 0)]
    public void The_date_of_a_reply_becomes_milliseconds(string date, long millis)
    {
        Assert.Equal(millis, Util.GetMillisFromServerTime(date));
        // The way back through a date must lose nothing, and that includes the 0 of an unreadable
        // date.
        Assert.Equal(millis, Util.GetMilliSeconds(Util.GetDateFromMillis(millis.ToString())));
    }

    [Fact]
    public void A_folder_is_copied_and_emptied_with_all_below_it()
    {
        var from = game.Folders.Player + "/from";
        var to = game.Folders.Player + "/to";
        foreach (var file in new[] { "a.txt", "b.tmp", "deep/er/c.tmp" })
            Util.WriteFile($"{from}/{file}", file, append: false);

        // The extension is skipped at the top level only: b.tmp stays behind, but deep/er/c.tmp is
        // copied.
        Util.CopyDirectory(from, to, copySubDirs: true, ignoreExtension: ".tmp");
        Assert.True(Util.DeleteDirectory(from));   // the folder itself stays
        Assert.Empty(Directory.GetFileSystemEntries(from));
        Assert.Equal(["a.txt", "deep/er/c.tmp"], Directory.GetFiles(to, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(to, file).Replace('\\', '/')).Order());
        // A folder that does not exist gives false and does not throw.
        Assert.False(Util.DeleteDirectory(from + "/missing"));
    }
}
