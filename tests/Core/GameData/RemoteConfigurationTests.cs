/*
 * Checks how the game gets its variables and files from a remote service, keeps them, and falls
 * back on what was shipped. Most tests fill configuration and files, then call Play, which starts
 * a game against a local server and runs it until a condition holds. The folders outlive each
 * Play, so a second call acts like a restart on the same device and finds what the first has
 * stored. The last test skips the service and tests HVGameVariable directly.
 */
using System.Text;

namespace Kestrova.Tests;

public sealed class RemoteConfigurationTests : IDisposable
{
    const string RequiredFile = "GameData/Needed.txt";
    const string OptionalFile = "GameData/deep/Other.txt";

    readonly GameFolders folders = GameFolders.In(Directory.CreateTempSubdirectory().FullName);

    /// <summary>What the service sends.</summary>
    string configuration = "";

    /// <summary>The files on the content servers, by their names.</summary>
    readonly Dictionary<string, byte[]> files = [];

    public void Dispose() => Directory.Delete(folders.Player, recursive: true);

    /// <summary>Starts the game, runs it until <paramref name="until"/> holds, and calls <paramref name="then"/>.</summary>
    void Play(Func<bool> until, Action? then = null, bool online = true)
    {
        using var game = new Game(folders: folders);
        HVPluginsManager.Initialize();
        // Declared before the server because the handler captures it, and filled after it because
        // the configuration needs the server's address.
        var encryptedConfiguration = "";
        using var server = new LocalServer(game, request =>
        {
            // A query at the root asks for the configuration. Other paths are file names after the
            // slash, and a name that isn't in files gets a 404.
            var isForConfiguration = request.Path.StartsWith("/?");
            if (isForConfiguration)
                return new(encryptedConfiguration);

            return files.TryGetValue(request.Path[1..], out var file) ? new(file) : new("", 404);
        });
        encryptedConfiguration = CryptoUtil.EncryptData(configuration.Replace("URL/", server.Url))!;
        ProjectManager.Instance.gameVariableApiUrl = online ? server.Url : "";

        var callbackCount = 0;
        GameBalancingPlugin.Initialize("Français & Co", shouldDownloadNewsFeedImages: true, () => callbackCount++, isNewsFeedsEnabled: true);
        // The callback alone isn't enough: a file that isn't required on launch may arrive after
        // it. The condition is asked again and again, so it must be cheap and may be false at
        // first.
        server.RunUntil(() => callbackCount > 0 && until());
        then?.Invoke();
        Assert.Equal(1, callbackCount);
        // Offline the list of requests can be empty, and then this holds without checking
        // anything. Online it shows that ç, the spaces and & are escaped; a bare & would end the
        // parameter.
        Assert.All(server.Requests.Take(1), request => Assert.Contains("&language=Fran%C3%A7ais%20%26%20Co", request.Path));
    }

    static string? Read(string name) => GameBalancingPlugin.GetFileData(name, isLocalFileEncrypted: false);

    [Fact]
    public void Variables_and_files_come_from_the_service_and_stay_when_it_is_gone()
    {
        // The flags are written as 1, "YES " with a space, "yes" and true, and each has to count
        // as set. The third file's name climbs out of the folder and must not be stored.
        configuration = $$"""
            {
                "status": "OK", "gameVariableVersion": 3, "cohortId": 7,
                "gameVariables": { "GAME_VERSION": "1.2", "AD_REVIVE_CAPPING": 4, "SHOW_FACEBOOK_LIKE": true },
                "files": [
                    {
                        "name": "{{RequiredFile}}", "cdnUrl": "URL/needed", "md5": "a", "isRequiredOnLaunch": 1,
                        "isEncrypted": "YES ", "isCompressed": "yes", "isContentInBytes": true
                    },
                    { "name": "{{OptionalFile}}", "cdnUrl": "URL/other", "md5": "b" },
                    { "name": "../../stolen.txt", "cdnUrl": "URL/other", "md5": "c" }
                ]
            }
            """;
        // Compressed first and encrypted second, so the reader has to decrypt before it unpacks.
        using (new Game())
            files["needed"] = CryptoUtil.EncryptBytes(Util.CompressToBytes("needed"))!;

        files["other"] = "other"u8.ToArray();
        // Waits for the optional file, which nothing else waits for; the required one must be
        // there by then.
        Play(until: () => Read(OptionalFile) == "other", () =>
        {
            Assert.Equal("needed", Read(RequiredFile));
            Assert.Empty(Directory.GetFiles(folders.Player, "stolen*", SearchOption.AllDirectories));
            var variables = HVGameVariable.Instance;
            variables.Init(isAbTesting: false);
            Assert.Equal("1.2", variables.GameVersion);
            Assert.Equal(4, variables.AdReviveCapping);
            Assert.True(variables.ShowFBLikePage);
            Assert.Equal(100, variables.GetCashForGold(1));   // the shipped rate, which the service doesn't send
        });
        // With no service, both values can only come from what the run before has stored.
        // Variables are read as text, so the number 4 comes back as "4".
        Play(until: () => Read(RequiredFile) == "needed" && GameBalancingPlugin.GetVariableValue("AD_REVIVE_CAPPING") == "4", online: false);

        // A new build forgets the variables that an older one has kept.
        using (new Game(folders: folders))
            HVPlayerPref.SetString("hv_plugin_build_version", "1.2");

        // Offline again, so that nothing can replace the forgotten variable and the answer is
        // null.
        Play(until: () => GameBalancingPlugin.GetVariableValue("AD_REVIVE_CAPPING") is null, online: false);
    }

    [Fact]
    public void A_device_stays_in_the_group_that_it_was_moved_to()
    {
        // Each round takes the group from the service and then reads it offline from the
        // preferences. The second round shows that 8 replaces the stored 7, even though
        // gameVariableVersion stays at 3.
        foreach (var group in new[] { 7, 8 })
        {
            configuration = $$"""{ "gameVariableVersion": 3, "cohortId": {{group}} }""";
            Play(until: () => true);
            Play(online: false, until: () => true, then: () => Assert.Equal(group, HVPlayerPref.GetInt("local_cohort_id", 0)));
        }
    }

    [Fact]
    public void A_downloaded_file_is_replaced_only_by_a_complete_one()
    {
        configuration = $$"""{ "files": [{ "name": "{{RequiredFile}}", "cdnUrl": "URL/needed", "md5": "1" }] }""";
        files["needed"] = "old"u8.ToArray();
        Play(until: () => Read(RequiredFile) == "old");

        // Another checksum marks the file as changed, so the game asks for it again.
        configuration = configuration.Replace("\"1\"", "\"2\"");
        // Three ways to fail: null leaves the file out, which gives a 404, the empty text gives an
        // empty file, and the last is a web page sent in place of the file, as a network with a
        // login does.
        foreach (var answer in new[] { null, "", "\n<!DOCTYPE html><title>Log in first</title>" })
        {
            files.Clear();
            if (answer != null)
                files["needed"] = Encoding.UTF8.GetBytes(answer);

            // The old text is there from the start, so the condition would hold at once. More than
            // 50 checks give the bad answer time to arrive and do its harm.
            var frames = 0;
            Play(until: () =>
            {
                frames++;
                return frames > 50 && Read(RequiredFile) == "old";
            });
        }

        // The checksum is still "2": a failed download must not have been noted as done, or the
        // new file would never be fetched.
        files["needed"] = "new"u8.ToArray();
        Play(until: () => Read(RequiredFile) == "new");
    }

    /// <summary>
    /// Nothing has been stored and no service answers, so each value must come from the shipped
    /// settings.
    /// </summary>
    [Fact]
    public void Without_a_service_the_shipped_settings_count() => Play(online: false, until: () => true, then: () =>
    {
        var variables = HVGameVariable.Instance;
        variables.Init(isAbTesting: false);
        Assert.Equal(500, variables.StandardCurrency);
        Assert.Equal(20, variables.PremiumCurrency);
        Assert.Equal(0.4f, variables.StoryModeStandardRewardPercent);
        Assert.Equal(4, variables.DailyMissionUnlockLevel);
        Assert.Equal(Build.Version, variables.GameVersion);
        Assert.Equal(Enumerable.Repeat(100, 21), variables.LevelWiseGoldToCashMapping);
    });

    [Fact]
    public void An_experiment_comes_before_the_configuration()
    {
        using var game = new Game();
        var variables = HVGameVariable.Instance;
        // The fields are separated by colons; the first is the time multiplier and the second the
        // gold multiplier. The list counts only when Init is called with true, so the first call
        // still gives 5 and 10.
        variables.AbTestingList = [new() { pk = "RudidRepairDataString", HVGameVariable = "1:60:25:30:Premium:20:35" }];
        variables.Init(isAbTesting: false);
        Assert.Equal(5, variables.RudidRepair_TimeMultiplier);
        Assert.Equal(10, variables.RudidRepair_GoldMultiplier);
        variables.Init(isAbTesting: true);
        Assert.Equal(1, variables.RudidRepair_TimeMultiplier);
        Assert.Equal(60, variables.RudidRepair_GoldMultiplier);

        // The repair text has too few fields and is ignored as a whole, so gold stays at 60 and
        // doesn't become 2. "5:6" is taken over, and a cost that isn't a number leaves -1.
        variables.AbTestingList =
        [
            new() { pk = "RudidRepairDataString", HVGameVariable = "1:2" }, new() { pk = "MINNOWSRANGE", HVGameVariable = "5:6" },
            new() { pk = "PVP_MATCH_COST_ONLINE", HVGameVariable = "one" },
        ];
        variables.Init(isAbTesting: true);
        Assert.Equal(60, variables.RudidRepair_GoldMultiplier);
        Assert.Equal(5, variables.MinnowsRange[0]);
        Assert.Equal(-1, variables.PVP_MatchCost_Online);
        // Init without the experiment brings back the shipped values, so nothing of the list
        // remains.
        variables.Init(isAbTesting: false);
        Assert.Equal([0.1, 10], variables.MinnowsRange);
        // 10 percent for each tier that the player is below the weapon: tier 1 against tier 4
        // lacks three and pays 30, tier 4 pays nothing.
        var surcharges = Enumerable.Range(1, 4).Select(playerTier => variables.GetPremiumPercentage(weaponTierNo: 4, playerTier));
        Assert.Equal([30, 20, 10, 0], surcharges);
        // Each earlier win takes off 10 percent, but never below 10: 25 wins would otherwise give
        // -150.
        int[] earlierWins = [0, 1, 25];
        Assert.Equal([100, 90, 10], earlierWins.Select(variables.GetKillRewardSourcePercentage));
    }
}
