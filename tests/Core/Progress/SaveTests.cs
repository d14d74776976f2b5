/*
 * Checks what a save holds, how it is written and what loading makes of old, newer, damaged or
 * foreign ones. Most tests change the progress through PersistentDataManager or edit the stored
 * text under "player_data_", then call player.Restart and look at what was loaded. Others load an
 * account or a copy from the server in the running game. Two tests fix the written text itself, so
 * a change to the saved types shows up there first.
 */
namespace Kestrova.Tests;

public sealed class SaveTests : IDisposable
{
    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_new_player_has_a_drone_a_weapon_and_a_purse_and_keeps_them()
    {
        // The first round sees the new player and the second the same player after a restart, so
        // the starting values must be neither lost nor given twice.
        for (var start = 0; start < 2; start++)
        {
            Assert.Equal(
                ["Standard 500", "Premium 20", "BattleTokens 0", "Tickets 0", "Currency5 0", "Energy 0", "XP 0"],
                player.Save.currency.Select(entry => $"{entry.pk} {entry.currencyAmount}"));
            Assert.Equal(100ul, PersistentDataManager.TrophiesOwned());
            Assert.Equal("DZ1", PersistentDataManager.GetCurrentRudidPK());
            Assert.Equal(WeaponType.Cannon_K4C1, PersistentDataManager.GetWeaponInSlot("DZ1", 0));
            Assert.Equal(Mission.Challenge_T1_C1, PersistentDataManager.GetCurrentMission());
            Assert.True(PersistentDataManager.CheckMissionEventUnlocked("Challenge_T1_C1"));
            player.Restart();
        }
    }

    /// <summary>Servers and older versions of the game read this format.</summary>
    [Fact]
    public void The_format_of_saves_stays_the_same()
    {
        // The health shows that numbers are written with a point and in their shortest form, as
        // 0.1.
        var drone = new PlayerRudidData("DZ1", 2, 0) { health = 0.1f };
        drone.rudidStats.Add(new("DZ1", ERudidStatType.Armor, 1));
        drone.GetLoadOut(GameMode.StoryMode)[1] = WeaponType.Rocket_K4R1;   // shared with ChallengMode, which the save names
        // The whole text is compared, so the order of the elements and the header count as well as
        // the values.
        Assert.Equal("""
            <?xml version="1.0" encoding="utf-16"?>
            <PlayerRudidData xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance" xmlns:xsd="http://www.w3.org/2001/XMLSchema">
              <pk>DZ1</pk>
              <upgradeLevel>2</upgradeLevel>
              <loadoutUpgradeLevel>0</loadoutUpgradeLevel>
              <rudidStats>
                <PlayerRudidStatData>
                  <pk>DZ1_Armor</pk>
                  <stat>Armor</stat>
                  <upgradeLevel>1</upgradeLevel>
                </PlayerRudidStatData>
              </rudidStats>
              <modeWiseRudidLoadOutData>
                <RudidLoadoutData>
                  <_mode>ChallengMode</_mode>
                  <equipedWeapons>
                    <WeaponType>None</WeaponType>
                    <WeaponType>Rocket_K4R1</WeaponType>
                    <WeaponType>None</WeaponType>
                    <WeaponType>None</WeaponType>
                    <WeaponType>None</WeaponType>
                  </equipedWeapons>
                </RudidLoadoutData>
              </modeWiseRudidLoadOutData>
              <health>0.1</health>
              <IsMaxOut>false</IsMaxOut>
            </PlayerRudidData>
            """, PersistentDataManager.SerializeToXML(drone));
    }

    /// <summary>An earlier version of the game may have noted the fingerprint of the save that the services have. This fails for a new field that is always written.</summary>
    [Fact]
    public void The_fingerprint_of_a_save_is_the_same_in_all_versions()
    {
        var drone = new PlayerRudidData("DZ1", 2, 0);
        drone.rudidStats.Add(new("DZ1", ERudidStatType.Armor, 1));
        drone.GetLoadOut(GameMode.ChallengMode)[1] = WeaponType.Rocket_K4R1;
        // Each list gets an entry, because an empty one would not show a change in the fields of
        // its entries.
        var save = new PlayerData
        {
            currency = [new("Standard", 500)],
            unlockedDrones = [drone],
            unlockedWeapons = [new("Rocket_K4R1", 1, WeaponStaticData.WeaponType.Rocket) { weaponStats = [new()] }],
            socialGiftsReceived = [new()],
            statData = [new("Kills", 7)],
            storyEvents = [new("Challenge_T1_C1") { status = EStoryProgress.Completed }],
            localPlayerScores = [new()],
            missionData = [new("Challenge_T1_C1") { attempts = 2, completedObjectives = [new()] }],
            friendRequests = [new("ada", "Ada", "")],
            PlayerModeWiseData = [new() { CurrentSelectedMissionID = "Challenge_T1_C2" }],
            MissionNavigationList = [new()],
        };
        // The fingerprint depends on the text that SaveText.Write returns. If the number is merely
        // adapted to a new text, fingerprints noted earlier no longer match the same save.
        Assert.Equal("37b7ff5afc262e80", PlayerData.ComputeFingerprint(SaveText.Write(save)));
    }

    [Fact]
    public void What_only_a_newer_version_knows_is_left_out_of_a_save()
    {
        PersistentDataManager.AdjustCurrency("Standard", 200);
        PersistentDataManager.EquipWeapon("DZ1", WeaponType.Rocket_K4R1, 1);
        // The mode differs from the ChallengMode expected below, which shows that an unknown mode
        // falls back to that one and not to the last known value.
        player.Save.SelectedGameMode = GameMode.StoryMode;
        PersistentDataManager.SavePlayerData();
        // The search text includes the start of the closing tag, so it meets the weapon in a slot
        // and not the same name in another element, such as a pk.
        Prefs.Set("player_data_", Prefs.GetText("player_data_").Replace("Cannon_K4C1</Weapon", "Laser_K9L1</Weapon")
            .Replace("<SelectedGameMode>StoryMode", "<SelectedGameMode>RaceMode"));
        player.Restart();
        Assert.Equal(700, PersistentDataManager.GetCurrencyOwned("Standard"));
        // The unknown weapon leaves an empty slot behind. Were it dropped from the list, the
        // rocket would move from slot 1 to slot 0.
        Assert.Equal([WeaponType.None, WeaponType.Rocket_K4R1],
            new[] { 0, 1 }.Select(slot => PersistentDataManager.GetWeaponInSlot("DZ1", slot)));
        Assert.Equal(GameMode.ChallengMode, player.Save.SelectedGameMode);
    }

    [Theory]
    [InlineData(true, 700, "<PlayerData><currency>")]
    [InlineData(false, 500, "<PlayerData><currency>")]
    [InlineData(true, 700, "<PlayerData><SelectedGameMode>RaceMode</SelectedGameMode><currency>")]
    public void A_damaged_save_is_set_aside_for_the_last_good_one(bool wasLoadedBefore, int cash, string damagedSave)
    {
        PersistentDataManager.AdjustCurrency("Standard", 200);
        // A save becomes the last good one by being loaded. Without this restart there is none
        // with the 200 added, and the player is back at 500.
        if (wasLoadedBefore)
            player.Restart();

        // Each of these texts breaks off in the middle. The third also names an unknown mode
        // first, and leaving that out must not make the rest pass as a readable save.
        Prefs.Set("player_data_", damagedSave);
        player.Restart();
        Assert.Equal(cash, PersistentDataManager.GetCurrencyOwned("Standard"));
        // The damaged text has to be kept under some key and not be overwritten.
        Assert.Contains(damagedSave, Prefs.AllKeys.Select(key => Prefs.GetText(key)));
        // The second restart shows that the save which replaced the damaged one was itself stored
        // and can be loaded.
        player.Restart();
        Assert.Equal(cash, PersistentDataManager.GetCurrencyOwned("Standard"));
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void A_player_who_won_the_first_mission_before_there_were_lessons_hears_none(bool isOlder, bool hasWon, bool areSkipped)
    {
        if (hasWon)
            PersistentDataManager.SetMissionEventCompleted("Challenge_T1_C1", isInGame: true);

        // Null stands for a save from before the field existed. Only then does loading decide by
        // the first mission: with a victory the lessons are skipped, and without one they are not.
        // A save that already has a value keeps it.
        if (isOlder)
            player.Save.HasSkippedLessons = null;

        PersistentDataManager.SavePlayerData();
        player.Restart();
        Assert.Equal(areSkipped, PersistentDataManager.AreLessonsSkipped);
        // No save is requested here, so SkipLessons has to store its result by itself to outlast
        // the restart.
        PersistentDataManager.SkipLessons();
        player.Restart();
        Assert.True(PersistentDataManager.AreLessonsSkipped);
    }

    [Fact]
    public void The_first_account_takes_over_the_progress_and_accounts_never_mix()
    {
        PersistentDataManager.AdjustCurrency("Standard", 200);
        // The progress made without an account, 500 + 200, passes to the first account that signs
        // in. The second one starts with the usual 500, and the return to the first finds its 700
        // again.
        PersistentDataManager.LoadPlayerData("first", "Ada");
        Assert.Equal("first", player.Save.pk);
        Assert.Equal("Ada", player.Save.name);
        Assert.Equal(700, PersistentDataManager.GetCurrencyOwned("Standard"));
        PersistentDataManager.LoadPlayerData("second", "Bea");
        Assert.Equal(500, PersistentDataManager.GetCurrencyOwned("Standard"));
        PersistentDataManager.LoadPlayerData("first", "Ada");
        Assert.Equal(700, PersistentDataManager.GetCurrencyOwned("Standard"));
    }

    [Fact]
    public void A_copy_from_the_server_is_completed_and_one_that_does_not_read_changes_nothing()
    {
        // The text can't be read, so the call returns false and the player keeps the 500.
        Assert.False(PersistentDataManager.ExternalLoadPlayerData("", "", "<PlayerData"));
        Assert.Equal(500, PersistentDataManager.GetCurrencyOwned("Standard"));

        // The controller is started before the save is replaced. The energy spent at the end must
        // come from the new save and not from the one that Init saw.
        PlayerEnergyController.Init();
        // This copy lacks most fields and has one that the game doesn't know. Loading has to skip
        // the unknown one and fill in what later calls rely on.
        Assert.True(PersistentDataManager.ExternalLoadPlayerData("", "", """
            <PlayerData>
              <FTUETutorialStateBool><boolean>true</boolean></FTUETutorialStateBool>
              <unlockedDrones><PlayerRudidData><pk>DZ1</pk></PlayerRudidData></unlockedDrones>
              <fromTheFuture>7</fromTheFuture>
            </PlayerData>
            """));
        PersistentDataManager.AdjustCurrency("Standard", 30);
        // The copy has no currency, and the missing entry counts as 0 and not as the 500 of a new
        // player.
        Assert.Equal(30, PersistentDataManager.GetCurrencyOwned("Standard"));
        Assert.Equal(StaticDataFinder.GetAllMissions().Count, player.Save.missionData.Count);
        // The copy lists only one tutorial state. Asking for one beyond the end of the list must
        // give false and not fail.
        Assert.Equal([true, false], new[] { eFTUE_SAVE_STATE.First_ImminentThreat, eFTUE_SAVE_STATE.Default_3 }.Select(PersistentDataManager.IsFTUETutorialStateFinished));
        Assert.True(PlayerEnergyController.Instance.AttemptConsumeEnergy(GameMode.ChallengMode));
        // Single also checks that completing the copy has made one pool and not several. It was
        // full, so 10 - 1 is left.
        Assert.Equal(9, player.Save.m_PlayerEnergyData.Single().m_CurrentEnergylevel);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_mission_begins_once_whatever_becomes_of_the_save_before_it(bool online)
    {
        var sent = new List<Action?>();
        var startCount = 0;
        PluginKeyMaster.Instance.OnlineMode = online;
        // The requests are only collected and not answered, so the test decides when they fail.
        GameSync.SaveRequested.Add((_, onFailed) => sent.Add(onFailed));
        var preparations = new PreMissionProccesses();
        preparations.PregamePerparations(() => startCount++);
        preparations.OnGiftClaimed(new() { pk = "AirStrike" });
        // Online, both calls ask for a save and the mission waits for the outcome. Offline,
        // nothing is sent and the mission begins at once.
        Assert.Equal(online ? 2 : 0, sent.Count);
        Assert.Equal(online ? 0 : 1, startCount);
        // Online, both saves fail here. The first failure lets the mission begin, and the second
        // must not start it again. Offline, the list is empty and the count stays at 1.
        sent.ForEach(onFailed => onFailed!());
        Assert.Equal(1, startCount);
    }
}
