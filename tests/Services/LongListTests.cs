/*
 * Checks order, filters and limits of the lists against rows whose values follow from a running
 * number, so each expected result can be worked out by hand. Fill writes the rows straight into
 * the database, as creating thousands of players and clans by request would be slow. Each test
 * then asks as one ordinary player.
 */
namespace Services.Tests;

/// <summary>Lists of clans, and searches for clans and players, where there are thousands of them.</summary>
public sealed class LongListTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// The values in a row must come in the order of the columns named in 'into'.
    /// </summary>
    void Fill(string into, IEnumerable<object[]> rows) => services.UseDatabase(db => db.InsertMany(into, rows));

    /// <summary>
    /// Pads to 32 hexadecimal digits, so ids sort like their numbers.
    /// </summary>
    static string Id(int number) => $"{number:x32}";

    static (string, string)[] Queries(string[] conditions) => [.. conditions.Select(condition => ("query", condition))];

    [Fact]
    public async Task Clans_are_found_by_their_size_and_then_by_their_name()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        // 'known' only has to differ from clan to clan here.
        Fill("clan (id, kind, name, known, description, image, membership, least, most)", Enumerable.Range(1, 1100).Select(i =>
            new object[] { Id(i), "clan", i > 1080 ? $"Жуки {i}" : $"Clan {i}", $"{i}", $"of {i % 7}", "", i % 2 == 0 ? "closed" : "open", 1, 50 }));
        // Clans 7, 107, 207 up to 1007 get 50 members, the others one.
        Fill("member (player, kind, clan, role, joined)", Enumerable.Range(1, 1100).SelectMany(i =>
            Enumerable.Range(0, i % 100 == 7 ? 50 : 1).Select(n => new object[] { $"{i} {n}", "clan", Id(i), "member", n })));
        async Task<string> Names(string call, params string[] conditions) => string.Join(", ", PlayerClient.RequireSuccess(await ada.CallBackend(call, Queries(conditions)))
            .GetProperty("clans").EnumerateArray().Take(3).Select(clan => clan.GetProperty("name").GetString()));
        // The largest come first, and equal ones are ordered by name as text: "1007" precedes
        // "107", because 0 comes before 7 in the third place.
        Assert.Equal("Clan 1007, Clan 107, Clan 207", await Names("GET groups/clan/list"));
        // Of the eleven clans with 50 members, only 107 and 807 leave 2 when divided by 7.
        Assert.Equal("Clan 107, Clan 807", await Names("POST groups/clan/search", "member_count>=50", "description=of 2"));
        // The search ignores case in Cyrillic, too. Closed clans have even numbers, so 1081 is
        // missing.
        Assert.Equal("Жуки 1082, Жуки 1084, Жуки 1086", await Names("POST groups/clan/search", "name~=жУКИ", "membership=closed"));
    }

    /// <summary>A search by a score looks only at the first thousand players who have this score, so it doesn't find the player with 5000.</summary>
    [Fact]
    public async Task Players_are_found_by_what_thousands_have()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var all = Enumerable.Range(1, 10_100).ToList();
        // Id, joining time and score all rise with i, so the first thousand players are those with
        // 1 to 1000.
        Fill("profile (player, joined)", all.Select(i => new object[] { Id(i), i }));
        Fill("score (owner, name, value)", all.Select(i => new object[] { Id(i), "kettles", i }));
        async Task<string> Find(string condition) => string.Join(' ', PlayerClient.RequireSuccess(await ada.CallBackend("POST profile/search", Queries([condition])))
            .GetProperty("profiles").EnumerateArray().Select(player => player.GetProperty("profile_scores").GetProperty("kettles").GetDouble()));
        Assert.Equal("1 2 3", await Find("kettles<=3"));
        // 9102 of the filled-in players have more than 998, but only two of them are among the
        // first thousand.
        Assert.Equal("999 1000", await Find("kettles>998"));
        Assert.Equal("", await Find("kettles=5000"));
    }
}
