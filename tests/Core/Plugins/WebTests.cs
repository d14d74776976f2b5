/*
 * Checks posts and file downloads against a LocalServer that answers with a chosen status and
 * body. Each test starts a request, runs the game until the callback has come and then looks at
 * the result, for a post also at what the server received.
 */
namespace Kestrova.Tests;

public class WebTests
{
    /// <summary>
    /// A 204 is no success here although it is no error either: its text is empty, whereas the 404
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData(200, true, "déjà")]
    [InlineData(204, false, "")]
    [InlineData(404, false, null)]
    public void A_post_is_sent_as_it_stands_and_only_an_error_gives_no_content(int status, bool succeeds, string? content)
    {
        using var game = new Game();
        // The 404 is sent with a body, so the null text shows that the body of an error is
        // dropped.
        using var server = new LocalServer(game, _ => new(content ?? "Not here", status, ("Date", "Tue, 15 Nov 1994 08:12:31 GMT")));
        (string? Text, ResponseHeader? Header) got = default;
        // The umlaut and the bare "b" must arrive unchanged, neither escaped nor completed as form
        // fields.
        NetworkUtil.WebRequest_Post(server.Url + "x", "ä=1&b", 0, (text, header) => got = (text, header), "", "text/plain");
        server.RunUntil(() => got.Header != null);

        var request = Assert.Single(server.Requests);
        Assert.Equal("POST", request.Method);
        Assert.Equal("/x", request.Path);
        Assert.Equal("ä=1&b", request.Body);
        Assert.Equal("text/plain", request.Headers["Content-Type"]);
        Assert.Equal(content, got.Text);
        Assert.Equal(status, got.Header!.StatusCode);
        Assert.Equal(succeeds, got.Header.IsSuccess);
        Assert.Equal("Tue, 15 Nov 1994 08:12:31 GMT", got.Header.Date);
    }

    /// <summary>
    /// An empty body counts as a failed download even with status 200, so the old file stays.
    /// </summary>
    [Theory]
    [InlineData(200, "new", "new")]
    [InlineData(200, "", "old")]
    [InlineData(500, "sorry", "old")]
    public void A_file_gives_way_to_a_whole_download_only(int status, string sent, string kept)
    {
        using var game = new Game();
        using var server = new LocalServer(game, _ => new(sent, status));
        var path = game.Folders.Player + "/file.txt";
        Util.WriteFile(path, "old", append: false);
        bool? isNew = null;
        HVEngineManager.taskHost.StartTask(NetworkUtil.DownloadFileByWebClient(server.Url, path, 60, result => isNew = result));
        server.RunUntil(() => isNew != null);
        // True for the first row only, where the kept text is the one that was sent.
        Assert.Equal(kept == sent, isNew);
        Assert.Equal(kept, Util.ReadFile(path));
    }

    [Fact]
    public void A_reply_that_cannot_be_unpacked_ends_the_wait_like_any_other_error()
    {
        using var game = new Game();
        // The header promises gzip but the body is plain text, so unpacking fails in spite of
        // status 200. Ended is needed because a null text alone would look like no answer yet.
        using var server = new LocalServer(game, _ => new("not packed at all", 200, ("Content-Encoding", "gzip")));
        (string? Text, bool Ended) got = default;
        NetworkUtil.WebRequest_Post(server.Url, "", 0, (text, _) => got = (text, true), "");
        server.RunUntil(() => got.Ended);
        Assert.Null(got.Text);
    }
}
