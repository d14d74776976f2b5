/*
 * Calls the account, game and profile services over HTTP as several players and checks who is let
 * in, who is refused and with which reason. Each test starts with fresh local services;
 * CreateGuest gives a player without a profile, CreatePlayer one who has a profile as well. Two
 * kinds of answer occur: the game service gives its reason as text, the backend gives a code,
 * where 0 means success. The later tests deal with limits on guessing and on requests at once, and
 * with deletion.
 */
using System.Text.Json;

namespace Services.Tests;

/// <summary>Guests, accounts, their keys and their profiles.</summary>
public sealed class AccountServiceTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public async Task An_installation_keeps_its_player_and_no_other_gets_them()
    {
        using var ada = await PlayerClient.CreateGuest(services.Url);
        // Kept to show that a later login returns the same player with a new key.
        var first = (ada.Id, ada.SessionKey);
        // The player has to survive a restart of the services, so they cannot live in memory
        // alone.
        services.Restart();
        await ada.LogIn();
        Assert.Equal(first.Id, ada.Id);
        Assert.NotEqual(first.SessionKey, ada.SessionKey);

        using var thief = new PlayerClient(services.Url);
        await Assert.ThrowsAnyAsync<Exception>(() => thief.LogIn(ada.Installation, "guessed"));
        await thief.LogIn();
        Assert.NotEqual(ada.Id, thief.Id);
        var ownId = thief.Id;
        // Ada's id with the thief's own valid key: the key exists but belongs to somebody else.
        thief.Id = ada.Id;
        Assert.Equal("Session key does not match", PlayerClient.GetReason(await thief.CallGameService("game/player/load_game/")));
        thief.Id = ownId;
        thief.SessionKey = "forged";
        Assert.Equal("Session cannot be found", PlayerClient.GetReason(await thief.CallGameService("game/player/load_game/")));
        // The key is still the forged one, yet the answer is about the user, so the id is looked
        // up before the key.
        thief.Id = "pnobody123";
        Assert.Equal("User does not exist", PlayerClient.GetReason(await thief.CallGameService("game/player/load_game/")));
        ada.SessionKey = first.SessionKey;   // the keys of earlier logins stay valid
        PlayerClient.RequireSuccess(await ada.CallGameService("game/player/load_game/"));
        // The loop is one function because it does not matter which of the 120 logins is refused,
        // only that one is. It comes last, as Ada may be shut out afterwards.
        async Task LogInOften()
        {
            for (var i = 0; i < 120; i++)
                await ada.LogIn();
        }
        await Assert.ThrowsAnyAsync<Exception>(LogInOften);
    }

    [Fact]
    public async Task A_profile_belongs_to_whoever_holds_the_key()
    {
        using var ada = await PlayerClient.CreateGuest(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url, "Bora");
        // Sends a session key as the password of a profile call, always from Ada's client.
        Task<JsonElement> Try(string call, string key) => ada.CallBackend(call, ("password", key));
        // Ada is a guest, so her right key finds no profile. The forged key below gets NotAllowed
        // instead, which shows that the key is checked before the profile.
        Assert.Equal(RefusalCode.NoProfile, PlayerClient.GetErrorCode(await Try("POST profile/{me}/login", ada.SessionKey)));
        Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await Try("POST profile/{me}/login", "forged")));
        Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await Try($"POST profile/username/{bora.Id}/new", ada.SessionKey)));
        Assert.Equal(0, PlayerClient.GetErrorCode(await Try("POST profile/{me}/new", ada.SessionKey)));
        Assert.Equal(RefusalCode.ProfileExists, PlayerClient.GetErrorCode(await Try("POST profile/{me}/new", ada.SessionKey)));
        // Bora does have a profile, but with Ada's key the answer is the same as for a missing
        // one.
        Assert.Equal(RefusalCode.NoProfile, PlayerClient.GetErrorCode(await Try($"POST profile/username/{bora.Id}/login", ada.SessionKey)));
        Assert.Equal(0, PlayerClient.GetErrorCode(await Try("POST profile/{me}/login", ada.SessionKey)));

        // Plus, ampersand, equals sign and blanks have a meaning in form data; they must come back
        // unchanged below.
        PlayerClient.RequireSuccess(await bora.CallBackend("POST profile/{me}", ("attrib:email", "bora@example.org"), ("attrib:existingLeagues", "{\"a\":\"+ & =\"}")));
        Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await ada.CallBackend($"POST profile/username/{bora.Id}", ("attrib:name", "Ada was here"))));
        Assert.Equal(RefusalCode.ProfileExists, PlayerClient.GetErrorCode(await ada.CallBackend("POST profile/{me}", ("attrib:username", bora.Id))));
        // An attribute of 201 characters is too long.
        Assert.Equal(RefusalCode.BadRequest, PlayerClient.GetErrorCode(await ada.CallBackend("POST profile/{me}", ("attrib:email", new('x', 201)))));
        var attributes = PlayerClient.RequireSuccess(await bora.CallBackend("GET profile/{me}")).GetProperty("attribs");
        Assert.Equal("{\"a\":\"+ & =\"}", attributes.GetProperty("existingLeagues").GetString());
        var seen = PlayerClient.RequireSuccess(await ada.CallBackend($"GET profile/username/{bora.Id}"));
        // Others see the name and username only; the email and the leagues written above are left
        // out.
        Assert.Equal($$"""{"name":"Bora","username":"{{bora.Id}}"}""", seen.GetProperty("attribs").ToString());
    }

    [Fact]
    public async Task A_player_who_goes_on_as_another_is_let_in_though_the_first_answer_was_lost()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        // A second client with Ada's installation and secret plays the attempt whose answer never
        // arrived.
        using var firstTry = new PlayerClient(services.Url);
        await firstTry.LogIn(ada.Installation, ada.Secret);
        await firstTry.LogInToBackend();
        // Both clients send the same request id. The first call moves Ada on to Bora's profile;
        // the second repeats it, as a game does that heard nothing, and must succeed too.
        foreach (var client in new[] { firstTry, ada })
            PlayerClient.RequireSuccess(await client.CallBackend(requestId: "once", $"POST profile/username/{bora.Id}/login", ("password", bora.SessionKey)));

        // Proves that the repeated call really let Ada in: she can read Bora's wallet.
        PlayerClient.RequireSuccess(await ada.CallBackend($"GET wallet/username/{bora.Id}"));
    }

    [Fact]
    public async Task A_game_that_has_read_a_profile_before_it_changed_overwrites_nothing()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        // Sends the value the game last read along with the new one; the write counts only if the
        // stored value is still the known one.
        async Task<int> Write(string knownValue, string value) =>
            PlayerClient.GetErrorCode(await ada.CallBackend("POST profile/{me}", ("known:existingLeagues", knownValue), ("attrib:existingLeagues", value)));
        Assert.Equal(0, await Write("", "desk"));
        Assert.Equal(0, await Write("desk", "both"));
        // The stored value is "both" by now, so a game that still knows "desk" is refused and
        // "both" remains.
        Assert.Equal(RefusalCode.ProfileChanged, await Write("desk", "laptop"));
        Assert.Equal("both", PlayerClient.RequireSuccess(await ada.CallBackend("GET profile/{me}")).GetProperty("attribs").GetProperty("existingLeagues").GetString());
    }

    [Fact]
    public async Task An_account_leads_to_its_player_from_every_machine()
    {
        using var desk = await PlayerClient.CreateGuest(services.Url);
        using var laptop = await PlayerClient.CreateGuest(services.Url);
        // Each account call goes out from desk under the same name; the laptop only uses the proof
        // that comes back.
        Task<JsonElement> Enter(string path, string password) => desk.Post("account/" + path, ("name", "Ada Lind"), ("password", password));
        (string Name, string Value)[] Proof(JsonElement login) =>
            [("facebook_id", login.GetProperty("id").GetString()!), ("access_token", login.GetProperty("access_token").GetString()!)];

        var account = Proof(await Enter("new", "correct horse"));
        Assert.Contains("taken", (await Enter("new", "correct horse")).ToString());
        Assert.Contains("wrong", (await Enter("login", "wrong horse")).ToString());
        Assert.Equal("Nobody plays with this account yet", PlayerClient.GetReason(await laptop.CallGameService("user/login/facebook/", account)));
        // The account's id alone is not enough: a guessed token is refused although the id is
        // right.
        Assert.Equal("Log in to the account first", PlayerClient.GetReason(await laptop.CallGameService("user/connect/facebook/", account[0], ("access_token", "guessed"))));
        Task<JsonElement> Claim(PlayerClient client, string name) => client.CallBackend("POST profile/{me}", ("attrib:" + name, account[0].Value));
        using var thief = await PlayerClient.CreatePlayer(services.Url);
        // Nobody is connected to the account yet, but its id may not be claimed as an fbid or as a
        // username either.
        foreach (var name in new[] { "fbid", "username" })
            Assert.Equal(RefusalCode.ProfileExists, PlayerClient.GetErrorCode(await Claim(thief, name)));

        PlayerClient.RequireSuccess(await desk.CallGameService("user/connect/facebook/", account));
        PlayerClient.RequireSuccess(await desk.CallGameService("user/connect/facebook/", account));   // a retry, as the first reply was lost
        PlayerClient.RequireSuccess(await desk.CallBackend("POST profile/{me}/new", ("password", desk.SessionKey)));
        // The same claim that the thief was refused succeeds for the player who is connected to
        // the account.
        PlayerClient.RequireSuccess(await Claim(desk, "fbid"));

        // The laptop holds a valid proof but is another player, so connecting fails and the
        // account stays with desk.
        var conflict = await laptop.CallGameService("user/connect/facebook/", account);
        Assert.Equal(10001, conflict.GetProperty("code").GetInt32());
        Assert.Equal("Facebook account connected to another account", PlayerClient.GetReason(conflict));
        // Logging in, unlike connecting, leads the laptop to desk's player.
        var login = await laptop.CallGameService("user/login/facebook/", Proof(await Enter("login", "correct horse")));
        Assert.Equal(desk.Id, login.GetProperty("user_id").GetString());

        var former = desk.Id;
        await desk.LogIn();   // after a logout the installation is free for a new player
        Assert.NotEqual(former, desk.Id);
    }

    [Fact]
    public async Task A_stranger_who_guesses_passwords_is_stopped_and_keeps_nobody_else_out()
    {
        // With the proxy named, the services believe the address that a client claims, so each
        // client can pose as a different home.
        using var proxiedServices = new LocalServices(configure: options => options with { Proxy = "127.0.0.1" });
        using var ada = new PlayerClient(proxiedServices.Url) { Address = "2001:db8:0:100::1" };
        using var thief = new PlayerClient(proxiedServices.Url);
        var networkCount = 0;   // IPv6 networks used so far; a home has 256 of them, which count as one address
        async Task<string> Enter(PlayerClient client, string name, string password, string path = "login") =>
            (await client.Post("account/" + path, ("name", name), ("password", password))).ToString();
        await Enter(ada, "Ada Lind", "correct horse", "new");
        // Ten wrong guesses in two spellings. Case and outer blanks do not make another name, and
        // the changing networks do not make another address.
        foreach (var name in Enumerable.Repeat(new[] { "Ada Lind", " ADA lind " }, 5).SelectMany(names => names))
        {
            // The fourth group runs from 0 to 9, all within the range 0 to ff that counts as one
            // home. Ada's 100 is the first network outside it.
            thief.Address = $"2001:db8:0:{networkCount:x}::1";
            networkCount++;
            Assert.Contains("wrong", await Enter(thief, name, "guessed"));
        }

        // Even the right password has to wait now, while Ada gets in from her own address below.
        // The block holds for the address, not for the account.
        Assert.Contains("Wait", await Enter(thief, "  Ada Lind", "correct horse"));
        Assert.Contains("access_token", await Enter(ada, "Ada Lind", "correct horse"));
        for (var i = 0; i < 50; i++)
            await Enter(thief, $"somebody {i}", "short", "new");   // a refused registration counts, too, and needs no slow digest of its password

        // Bora has not been tried before, so this wait comes from all that the address has done,
        // not from guesses at one name.
        Assert.Contains("Wait", await Enter(thief, "Bora", "guessed"));

        using var forger = new PlayerClient(services.Url);   // these services have no proxy, so they ignore the address that a request claims
        for (var i = 0; i < 60; i++)
        {
            forger.Address = $"203.0.113.{i}";
            await Enter(forger, $"somebody {i}", "short", "new");
        }

        // Sixty claimed addresses were counted as one, the address the requests really came from.
        Assert.Contains("Wait", await Enter(forger, "Bora", "guessed"));
    }

    [Fact]
    public async Task An_address_that_asks_for_much_at_once_keeps_only_itself_waiting()
    {
        var limiter = new AddressLimiter(maxConcurrent: 32, maxWaiting: 1);
        // ToList asks for the 33 turns once; without it, each later use of the sequence would ask
        // again.
        var taken = Enumerable.Range(0, 33).Select(_ => limiter.WaitForTurn("thief")).ToList();
        // The first 32 turns are given at once and the last one waits, which maxWaiting just
        // allows. Ada gets hers below although the thief's are all taken.
        Assert.Equal(32, taken.Count(turn => turn.IsCompleted));
        (await limiter.WaitForTurn("ada")).Dispose();
        (await taken[0]).Dispose();
        // Giving back the first turn must wake the waiting one, or the test would hang here.
        await taken[32];
    }

    [Fact]
    public async Task A_deleted_player_leaves_nothing_and_a_repeated_deletion_succeeds()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        using var bora = await PlayerClient.CreatePlayer(services.Url, "Bora");
        PlayerClient.RequireSuccess(await ada.CallBackend("POST wallet/{me}/credit", ("gold", "5")));
        // In the second round the player is already gone, and each of the three calls has to
        // succeed all the same.
        for (var i = 0; i < 2; i++)
            foreach (var path in new[] { "scoreboard/delete_user/", "game/player/delete_game/", "user/delete/" })
                PlayerClient.RequireSuccess(await ada.CallGameService(path));

        Assert.Equal("User does not exist", PlayerClient.GetReason(await ada.CallGameService("game/player/load_game/")));
        Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await ada.CallBackend("GET wallet/{me}")));
        // The old key must not bring the deleted player back through a new profile.
        Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await ada.CallBackend("POST profile/{me}/new", ("password", ada.SessionKey))));
        Assert.Equal(RefusalCode.NoProfile, PlayerClient.GetErrorCode(await bora.CallBackend($"GET profile/username/{ada.Id}")));
    }
}
