/*
 * Checks what a player's profile, game data and saved data look like after changes, and what other
 * players see of them. Several tests send requests without waiting in between, and use the tags in
 * the events to tell which answer belongs to which request. Where it matters that the services
 * keep something, the player is replaced by a new one made from the old, so that the values are
 * fetched again.
 */
namespace Kestrova.Tests;

public sealed class PlayerProfileTests : TwoPlayerTest
{
    [Fact]
    public void Each_change_hears_its_own_answer_and_a_refused_one_spoils_no_other()
    {
        // Bora takes this FB_ID first, which is why Ada's later attempt to link the same one is
        // refused with E_PROFILE_EXISTS.
        bora.CallAndCollectEvents(online => online.UpdateProfile(Texts("FB_ID", "7"), null));
        Assert.Equal("OnUpdateProfileSuccessEvent(HV_Player, data), OnUpdateGameDataSuccessEvent(HV_GameData, data), "
            + "OnUpdateProfileFailureEvent(-10004, E_PROFILE_EXISTS, link), OnUpdateProfileSuccessEvent(HV_Player, name)", ada.CallAndCollectEvents(online =>
            {
                ada.Player.user.gameData = new();
                ada.Player.user.gameData.SetAttribute("drone", "DZ2");
                // Three requests go out at once but four events come back, as UpdateGameData
                // reports both a profile and a game data success under its tag "data". The refusal
                // of "link" must leave "name" after it untouched.
                online.UpdateGameData("data");
                online.UpdateProfile(Texts("FB_ID", "7"), "link");
                online.UpdateProfile(Texts("firstName", "Adeline"), "name");
            }, minEvents: 4));
        Assert.False(ada.Player.IsFBLinked);

        Assert.Equal($"OnGetProfileSuccessEvent({ada.Id}, who)", bora.CallAndCollectEvents(online => online.GetProfile(ada.Id, bForced: false, "who")));
        var seen = bora.GetReceived<HV_User>();
        Assert.Equal("Adeline", seen.firstName);
        Assert.Equal("DZ2", seen.gameData!.GetAttribute("drone"));
        // Looking at Ada's profile must not turn Bora's own player into Ada.
        Assert.Equal(bora.Id, bora.Player.userName);
    }

    [Fact]
    public void Nobody_else_becomes_the_player_who_has_left()
    {
        ada.CallAndCollectEvents(online =>
        {
            PlayerPictures.Add(new("bora"), bora.Id);
            // The logout comes while this request is still open. The extra second below gives its
            // answer time to arrive, and it must not make Bora the current player.
            online.GetProfile(bora.Id, bForced: false, null);
            online.Logout();
        }, minEvents: 0);
        ada.Run(1);
        Assert.Null(PlayerPictures.Get(bora.Id));
        Assert.Null(ada.Player);
        Assert.Null(HV_AsyncMultiplayer.Instance!.CurrentPlayerUser);
        Assert.Equal("", HV_AsyncMultiplayer.Instance.userName);
    }

    [Fact]
    public void Players_are_found_by_any_of_their_names()
    {
        bora.CallAndCollectEvents(online => online.UpdateProfile(Texts("firstName", "Borislava"), null));
        foreach (var name in new[] { "Bora", bora.Id, "Borislava" })
            Assert.Equal($"OnSearchUsersSuccessEvent([{bora.Id}], t)", ada.CallAndCollectEvents(online => online.SearchUsers(name, null, "t")));

        services.Restart(meanwhile: () => Assert.StartsWith("OnServerErrorEvent", ada.CallAndCollectEvents(online => online.SearchUsers("Bora", null, "t"))));
        // The search after the outage has to be answered normally, with an empty list as a success
        // and not as a failure.
        Assert.Equal("OnSearchUsersSuccessEvent([], t)", ada.CallAndCollectEvents(online => online.SearchUsers("Nobody", null, "t")));
    }

    [Fact]
    public void What_is_kept_for_a_player_survives_a_write_before_it_was_read()
    {
        ada.CallAndCollectEvents(online => online.UpdatePlayerSavedData(Texts("bans", "bora"), bOverWriteAll: false, bForced: false, null));
        services.Clock.Move(TimeSpan.FromHours(1));
        // The same player starts afresh and writes before reading, so this game doesn't know of
        // "bans" yet. As bOverWriteAll is false, the write must add "seen" and keep "bans".
        ada = new(services, ada);
        ada.CallAndCollectEvents(online =>
        {
            online.UpdatePlayerSavedData(Texts("seen", "1"), bOverWriteAll: false, bForced: false, null);
            online.UpdatePlayerSavedData(Texts("seen", "2"), bOverWriteAll: false, bForced: false, null);   // ignored, as the first write is under way
            online.GetUserSavedData(ada.Id, null, null, null);
        }, minEvents: 2);
        Assert.Equal("bora", HV_AsyncMultiplayer.Instance!.SavedData!["bans"]);
        Assert.Equal("1", HV_AsyncMultiplayer.Instance.SavedData["seen"]);

        // With bOverWriteAll set, "bans" goes and only "seen" is left, which a fresh start
        // confirms from what the services hold.
        ada.CallAndCollectEvents(online => online.UpdatePlayerSavedData(Texts("seen", "3"), bOverWriteAll: true, bForced: false, null));
        ada = new(services, ada);
        ada.CallAndCollectEvents(online => online.GetUserSavedData(ada.Id, null, null, null));
        Assert.Equal(Texts("seen", "3"), ada.Ask(online => online.SavedData));
    }

    /// <summary>
    /// Variants in brackets have codes of their own, as "pt-BR" beside "pt"; Japanese and an empty
    /// name come out as "en".
    /// </summary>
    [Theory]
    [InlineData("French", "fr"), InlineData("Chinese (Traditional)", "zh"), InlineData("Chinese (Simplified)", "zh-CN"), InlineData("Portuguese", "pt")]
    [InlineData("Portuguese (Brazil)", "pt-BR"), InlineData("Japanese", "en"), InlineData("", "en")]
    public void The_backend_has_codes_for_languages(string language, string code) =>
        Assert.Equal(code, HV_AsyncMultiplayer.GetMappedLanguageCode(language));
}
