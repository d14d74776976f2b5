/*
 * Checks guests, profiles and accounts by calling the local services as several callers and
 * comparing their refusals. The game service answers with a reason in words, the backend with a
 * number, where 0 is success, -10002 a key without the right, -10003 a profile not found and
 * -10004 one that exists already. Every test has services of its own, but within a test the order
 * counts, since each step builds on the players, keys and proofs of the steps before.
 */
using System.Text.Json;

namespace Services.Tests;

/// Who is who: guests, their keys and their profiles.
public sealed class AccountTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public async Task An_installation_keeps_its_player_and_nobody_takes_him()
    {
        using var ada = await Caller.Guest(services.Url);
        // The id must stay the same after the restart, while the login gives a new key; the old
        // one is tried again at the end.
        var first = (ada.Id, ada.Key);
        services.Restart();
        await ada.LogIn();
        Assert.Equal(first.Id, ada.Id);
        Assert.NotEqual(first.Key, ada.Key);

        using var thief = new Caller(services.Url);
        // Knowing the installation is not enough without its secret. The login without arguments
        // then makes the thief a player of their own.
        await Assert.ThrowsAnyAsync<Exception>(() => thief.LogIn(ada.Installation, "guessed"));
        await thief.LogIn();
        Assert.NotEqual(ada.Id, thief.Id);
        (thief.Id, var own) = (ada.Id, thief.Id);
        // The thief's key is valid but was given for another player than the id now claims.
        Assert.Equal("Session key does not match", Caller.Reason(await thief.Game("game/player/load_game/")));
        (thief.Id, thief.Key) = (own, "forged");
        Assert.Equal("Session cannot be found", Caller.Reason(await thief.Game("game/player/load_game/")));
        // The forged key is still set, but an unknown id is noticed first.
        thief.Id = "pnobody123";
        Assert.Equal("User does not exist", Caller.Reason(await thief.Game("game/player/load_game/")));
        ada.Key = first.Key;   // older keys stay good
        Caller.Ok(await ada.Game("game/player/load_game/"));
    }

    [Fact]
    public async Task A_profile_belongs_to_whoever_holds_the_key()
    {
        using var ada = await Caller.Guest(services.Url);
        using var bora = await Caller.Player(services.Url, "Bora");
        // Passes the key as the password, always from Ada's client, whichever profile the path
        // names.
        Task<JsonElement> Try(string call, string key) => ada.Backend(call, ("password", key));
        // The right key without a profile gives -10003, a forged one -10002, so the key is looked
        // at first.
        Assert.Equal(-10003, Caller.Code(await Try("POST profile/{me}/login", ada.Key)));
        Assert.Equal(-10002, Caller.Code(await Try("POST profile/{me}/login", "forged")));
        Assert.Equal(-10002, Caller.Code(await Try($"POST profile/username/{bora.Id}/new", ada.Key)));
        Assert.Equal(0, Caller.Code(await Try("POST profile/{me}/new", ada.Key)));
        Assert.Equal(-10004, Caller.Code(await Try("POST profile/{me}/new", ada.Key)));
        // The code is that of a missing profile, although Bora has one.
        Assert.Equal(-10003, Caller.Code(await Try($"POST profile/username/{bora.Id}/login", ada.Key)));
        Assert.Equal(0, Caller.Code(await Try("POST profile/{me}/login", ada.Key)));

        // The value is full of characters that form data treats specially, to show that it is
        // stored and returned unchanged.
        Caller.Ok(await bora.Backend("POST profile/{me}", ("attrib:email", "bora@example.org"), ("attrib:existingLeagues", "{\"a\":\"+ & =\"}")));
        Assert.Equal(-10002, Caller.Code(await ada.Backend($"POST profile/username/{bora.Id}", ("attrib:name", "Ada was here"))));
        Assert.Equal(-10004, Caller.Code(await ada.Backend("POST profile/{me}", ("attrib:username", bora.Id))));
        var own = Caller.Ok(await bora.Backend("GET profile/{me}")).GetProperty("attribs");
        Assert.Equal("{\"a\":\"+ & =\"}", own.GetProperty("existingLeagues").GetString());
        var seen = Caller.Ok(await ada.Backend($"GET profile/username/{bora.Id}"));
        // To another player the profile shows name and username, but neither email nor leagues.
        Assert.Equal($$"""{"name":"Bora","username":"{{bora.Id}}"}""", seen.GetProperty("attribs").ToString());
    }

    [Fact]
    public async Task An_account_leads_to_its_player_from_every_machine()
    {
        using var desk = await Caller.Guest(services.Url);
        using var laptop = await Caller.Guest(services.Url);
        // Account calls all come from desk, so the guesses at the end are counted against the same
        // caller as the login that follows them.
        Task<JsonElement> Enter(string path, string password) => desk.Post("account/" + path, ("name", "Ada Lind"), ("password", password));
        (string, string)[] Proof(JsonElement login) =>
            [("facebook_id", login.GetProperty("id").GetString()!), ("access_token", login.GetProperty("access_token").GetString()!)];

        // The id and token of this answer serve as proof of the account in the calls below.
        var account = Proof(await Enter("new", "correct horse"));
        Assert.Contains("taken", (await Enter("new", "correct horse")).ToString());
        Assert.Contains("wrong", (await Enter("login", "wrong horse")).ToString());
        Assert.Equal("Nobody plays with this account yet", Caller.Reason(await laptop.Game("user/login/facebook/", account)));
        // The right account id with a guessed token counts as not logged in.
        Assert.Equal("Log in to the account first", Caller.Reason(await laptop.Game("user/connect/facebook/", account[0], ("access_token", "guessed"))));
        Caller.Ok(await desk.Game("user/connect/facebook/", account));
        Caller.Ok(await desk.Game("user/connect/facebook/", account));   // the first reply was lost

        // The proof is valid, but the account already belongs to desk's player and is not handed
        // over.
        var conflict = await laptop.Game("user/connect/facebook/", account);
        Assert.Equal((10001, "Facebook account connected to another account"), (conflict.GetProperty("code").GetInt32(), Caller.Reason(conflict)));
        // A fresh login gives a new proof, and with it the laptop is led to desk's player.
        var login = await laptop.Game("user/login/facebook/", Proof(await Enter("login", "correct horse")));
        Assert.Equal(desk.Id, login.GetProperty("user_id").GetString());

        var former = desk.Id;
        await desk.LogIn();   // after a logout the installation is free for a new player
        Assert.NotEqual(former, desk.Id);
        // Ten wrong passwords use up the attempts, so that even the right one is told to wait.
        // This has to stay at the end, because no account login gets through afterwards.
        for (var i = 0; i < 10; i++)
            await Enter("login", "guess");
        Assert.Contains("Wait", (await Enter("login", "correct horse")).ToString());
    }

    [Fact]
    public async Task A_deleted_player_leaves_nothing_and_is_deleted_but_once()
    {
        using var ada = await Caller.Player(services.Url, "Ada");
        using var bora = await Caller.Player(services.Url, "Bora");
        Caller.Ok(await ada.Backend("POST wallet/{me}/credit", ("gold", "5")));
        // The second round repeats the three deletions for a player who no longer exists; they
        // must still report success.
        for (var i = 0; i < 2; i++)
            foreach (var path in new[] { "scoreboard/delete_user/", "game/player/delete_game/", "user/delete/" })
                Caller.Ok(await ada.Game(path));
        Assert.Equal("User does not exist", Caller.Reason(await ada.Game("game/player/load_game/")));
        // Ada's key no longer opens her wallet, and Bora finds no profile under her id.
        Assert.Equal(-10002, Caller.Code(await ada.Backend("GET wallet/{me}")));
        Assert.Equal(-10003, Caller.Code(await bora.Backend($"GET profile/username/{ada.Id}")));
    }
}
