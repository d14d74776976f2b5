/*
 * Drives the two invitation calls of BXManager against a FakeBackend and checks what goes out and
 * what comes back. Each call must send the expected request and raise the expected event, the
 * users in the answer must reach the success event, and an empty name must end in an
 * ArgumentException.
 */
namespace Kestrova.Tests;

public class InviteTests
{
    /// <summary>
    /// The ordered dictionary puts mode before id, and the encoded JSON in the expected request
    /// depends on that order.
    /// </summary>
    static readonly List<IReadOnlyDictionary<string, string>> friends =
        [new OrderedDictionary<string, string> { ["mode"] = "email", ["id"] = "a@b" }];

    [Fact]
    public void Players_bring_others_into_the_game()
    {
        using var backend = new FakeBackend();
        backend.Check(
            new("POST invites/guest/abc/send to=%5b%7b%22mode%22%3a%22email%22%2c%22id%22%3a%22a%40b%22%7d%5d", "OnInviteUsersSuccess",
                "OnInviteUsersFailed", user => BXManager.InviteUsers(user, friends, FakeBackend.Tag)),
            new("GET invites/trackback/c1 mode=guest&id=abc", "OnInviteTrackbackSuccess", "OnInviteTrackbackFailed",
                user => BXManager.TrackInvite(user, "c1", FakeBackend.Tag)));

        // The known user carries an extra numeric field, since, which must not disturb the
        // reading: the event still shows just a@b, in its third list.
        backend.AnswerFields = """ "existing_users":[{"mode":"email","id":"a@b","since":2020}],"new_invites":[] """;
        Assert.Equal("OnInviteUsersSuccess([], [], [a@b], none)",
            backend.CallAndCollectEvents(user => BXManager.InviteUsers(user, friends)));
    }

    [Fact]
    public void Invitations_need_names()
    {
        static string Problem(Action call) => Assert.Throws<ArgumentException>(call).Message;
        var nobody = new BXUser("guest", "");
        var ada = new BXUser("guest", "ada");
        Assert.Equal("inviter id cannot be empty", Problem(() => BXManager.InviteUsers(nobody, friends)));
        Assert.Equal("invitees list cannot be empty", Problem(() => BXManager.InviteUsers(ada, [])));
        // Both the user id and the code are empty here, and the message names the id, so the user
        // is checked first.
        Assert.Equal("user id cannot be empty", Problem(() => BXManager.TrackInvite(nobody, "")));
        Assert.Equal("invite tracking code cannot be empty", Problem(() => BXManager.TrackInvite(ada, "")));
    }
}
