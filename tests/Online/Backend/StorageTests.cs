/*
 * Checks which requests and events follow when BXManager lists, fetches and stores a user's texts,
 * by handing one case for each kind of call to the fake backend.
 */
namespace Kestrova.Tests;

public class StorageTests
{
    [Fact]
    public void The_backend_keeps_texts_for_a_user()
    {
        using var backend = new FakeBackend();
        // Without a version the path says latest. Keys travel as an escaped JSON list, here
        // ["a","b"], and are left out when none are named. An empty map is still sent, as an empty
        // list with its checksum.
        backend.Check(
            new("GET storage/guest/abc/latest/keys", "OnStateKeysRetrieved", "OnStateKeyRetrievalFailed",
                user => BXManager.ListAppStateKeys(user, TAG: FakeBackend.Tag)),
            new("GET storage/guest/abc/latest", "OnStateRetrieved", "OnStateRetrievalFailed",
                user => BXManager.FetchAppState(user, TAG: FakeBackend.Tag), """ "version":"7","states":[] """),
            new("GET storage/guest/abc/2 keys=%5b%22a%22%2c%22b%22%5d", "OnStateRetrieved", "OnStateRetrievalFailed",
                user => BXManager.FetchAppState(user, "2", ["a", "b"], FakeBackend.Tag), """ "version":"2","states":[] """),
            new("POST storage/guest/abc/latest version=latest&checksum_method=sha1&states=%5b%5d"
                + "&checksum=97d170e1550eee4afc0af065b78cda302a97674c", "OnStateUpdated", "OnStateUpdateFailed",
                user => BXManager.UpdateAppState(user, new Dictionary<string, string>(), TAG: FakeBackend.Tag),
                """ "version":"7","updated_states":[] """));
    }
}
