/*
 * Runs two clients against one set of local services and checks what each can see of the other,
 * and what outlasts a restart. Join brings each player in; then Hear makes a call and returns the
 * text of the event it led to, and Heard gives that event's data.
 */
namespace Kestrova.Tests;

/// Players of two games over the real services.
public sealed class MeetingTests : IDisposable
{
    readonly LocalServices services = new();
    readonly Client ada, bora;

    public MeetingTests() => (ada, bora) = (Join("Ada"), Join("Bora"));

    /// <summary>
    /// An unknown user has to fail to log in with -10003 before the profile is made, which proves
    /// that the services start without him. Only then can the second login succeed.
    /// </summary>
    Client Join(string name)
    {
        var client = new Client(services);
        var (id, attributes) = (client.User.id!, new Dictionary<string, string> { ["name"] = name });
        Assert.StartsWith("OnLoginFailed(-10003", client.Hear(user => user.Login(client.Key)));
        Assert.StartsWith("OnProfileCreated", client.Hear(_ => BXUser.Create("username", id, attributes, null, client.Key)));
        Assert.StartsWith("OnLoginSucceeded", client.Hear(user => user.Login(client.Key)));
        return client;
    }

    public void Dispose()
    {
        ada.Dispose();
        bora.Dispose();
        services.Dispose();
    }

    [Fact]
    public void Players_see_each_others_scores_and_keep_their_own_texts()
    {
        ada.Hear(user => BXRequest.Post($"scores/profile/{user}/set", null).Add("level", "7")
            .Send(Brevix.Events.Storage.OnStateUpdateFailed, Brevix.Events.Social.OnTokenUpdateSuccess));
        var seen = new BXUser("username", ada.User.id);
        Assert.StartsWith("OnProfileRetrieved", bora.Hear(_ => seen.RefreshProfile()));
        Assert.Equal(("Ada", 7), (seen.attribs["name"], seen.profile_scores.scores["level"]));

        // Quotes, an accent, an ampersand, a plus and a percent sign would each be garbled if a
        // request were not escaped properly.
        var texts = new Dictionary<string, string> { ["bans"] = "user-\"é\" & + %" };
        Assert.StartsWith("OnStateUpdated", ada.Hear(user => user.UpdateAppState(texts)));
        Assert.StartsWith("OnStateRetrieved", ada.Hear(user => user.FetchAppState()));
        Assert.Equal(texts["bans"], Assert.Single(ada.Heard<BXAppState>().entries).value);
        // Another player's state is refused with -10002, while Bora's own is merely empty and no
        // failure.
        Assert.StartsWith("OnStateRetrievalFailed(-10002", bora.Hear(_ => seen.FetchAppState()));
        Assert.Equal("OnStateRetrieved", bora.Hear(user => user.FetchAppState()).Split('(')[0]);
        Assert.Empty(bora.Heard<BXAppState>().entries);
    }

    [Fact]
    public void A_purse_outlives_the_services()
    {
        var gold = new Dictionary<string, float> { ["gold"] = 2.5f };
        ada.Hear(user => user.wallet.Credit(gold));
        services.Restart();
        // Two credits of 2.5 give 5 only if the first outlived the restart. The debit of 9 is more
        // than that and fails with -10007.
        Assert.StartsWith("OnWalletCreditSuccess", ada.Hear(user => user.wallet.Credit(gold)));
        Assert.Equal(5, ada.User.wallet.get("gold"));
        Assert.StartsWith("OnWalletDebitFailed(-10007", ada.Hear(user => user.wallet.Debit(new Dictionary<string, float> { ["gold"] = 9 })));
    }
}
