/*
 * Checks how users are identified and compared, what remains of a user after a broken answer, and
 * which pictures are accepted. The first tests work on user objects with just a Game running. The
 * last one serves pictures from a fake backend, where loading ends some time after the call that
 * starts it.
 */
using System.Text;
using SkiaSharp;

namespace Kestrova.Tests;

public class UserTests
{
    /// <summary>
    /// The service is looked up by the attribute and not by the mode. So fbid belongs to fb as an
    /// attribute, but as a mode it is unknown and is treated like guest.
    /// </summary>
    [Theory]
    [InlineData("facebook", "fbid", "fb"), InlineData("g+", "googleid", "google"), InlineData("twitter", "twitterid", "twitter")]
    [InlineData("emailid", "email", "email"), InlineData("username", "username", "username")]
    [InlineData("guest", "deviceid", "guest"), InlineData("fbid", "deviceid", "guest")]
    public void A_user_is_known_by_their_service(string mode, string attribute, string service)
    {
        using var game = new Game();
        var user = new BXUser(mode, "1");
        Assert.Equal(mode, user.mode);
        Assert.Equal(attribute, Assert.Single(user.attribs).Key);
        Assert.Equal(service, BXUser.getServiceForMode(attribute));
    }

    [Fact]
    public void Users_are_the_same_unless_something_says_otherwise()
    {
        using var game = new Game();
        var alice = new BXUser("username", "alice");
        var bob = new BXUser("username", "bob");
        var nobody = new BXUser(null, null);
        bob.SetAttribute("country", "EE");
        alice.SetAttribute("country", "EE");
        // The shared country doesn't outweigh the different usernames.
        Assert.False(alice.Equals(bob));
        // Users who have no attribute in common, such as a username and a deviceid, don't
        // contradict each other and count as equal.
        Assert.True(alice.Equals(nobody) && alice.Equals(new BXUser("guest", "1")) && !alice.Equals(null));
    }

    [Fact]
    public void A_spoilt_answer_leaves_what_was_known()
    {
        using var game = new Game();
        var user = new BXUser("username", "alice");
        var clan = """{"id":"0123456789abcdef0123456789abcdef"}""";
        user.update(WireJson.Read($$$"""{"profile_scores":{"level":7},"active_sessions":[],"groups":{"clan":{{{clan}}}}}""")!);
        // The xp is fine but the level is no number, so neither may be kept.
        Assert.Throws<FormatException>(() => user.update(WireJson.Read("""{"profile_scores":{"xp":1,"level":"high"}}""")!));
        // The scores are readable and are taken over, although the faction's id then fails: each
        // part is kept or dropped as a whole, not the entire answer.
        Assert.Throws<FormatException>(() => user.update(WireJson.Read($$$"""
            {"profile_scores":{"level":8},"active_sessions":[],"groups":{"clan":{{{clan}}},"faction":{"id":"?"} }}
            """)!));
        // An xp beside the level would come from the answer that failed.
        Assert.Equal(8, Assert.Single(user.profile_scores.scores).Value);
        Assert.Single(user.groups!);
    }

    /// <summary>Other players choose the addresses of their pictures, so anything may be there.</summary>
    [Fact]
    public void A_picture_appears_when_it_is_one()
    {
        using var backend = new FakeBackend();
        static byte[] Png(int width) => SKImage.Create(new(width, 3)).Encode(SKEncodedImageFormat.Png, 100).ToArray();
        // The wide picture has few bytes but too many pixels; the huge one is only 5 pixels wide
        // but has 2 MiB appended (2 << 20 bytes).
        backend.CreateAnswer = request => request.Path switch
        {
            "/v1/app/good.png" => new(Png(5)),
            "/v1/app/wide.png" => new(Png(5000)),
            "/v1/app/huge.png" => new([.. Png(5), .. new byte[2 << 20]]),
            _ => new(Encoding.UTF8.GetBytes("no picture")),
        };
        BXUser Show(string address)
        {
            var user = new BXUser(null, null) { picture_url = address };
            user.LoadPicture();
            return user;
        }
        var others = new[] { "wide.png", "huge.png", "text" }.Select(name => Show($"{BXManager.BaseURL}/{name}")).ToList();
        others.AddRange([Show("file:///etc/hostname"), Show("")]);
        var good = Show(BXManager.BaseURL + "/good.png");
        // A user has a substitute picture until the real one arrives, so the width tells when
        // loading is done.
        backend.RunUntil(() => good.picture!.Width == 5);
        backend.CallAndCollectEvents(user => user.Logout());   // any request would do: its reply comes after those for the pictures
        // The substitute measures 128 by 128, so this size shows that nothing was accepted.
        Assert.All(others, user => Assert.Equal((128, 128), (user.picture!.Width, user.picture.Height)));
    }
}
