/*
 * Checks small helpers that have little to do with each other: texts for times and numbers,
 * reading values and JSON, polling, cutting text, merging models, weighted draws and loading
 * objects from the web. Each test stands alone. Those whose helpers work with engine state create
 * a Game first and dispose of it at the end, while the others call the helper directly.
 */
namespace Kestrova.Tests;

public class HelperTests
{
    /// <summary>
    /// Minutes are not turned into hours: 3725 seconds are 62 * 60 + 5, so 62:05. Negative times
    /// become zero, and a huge one counts as not finished.
    /// </summary>
    [Theory]
    [InlineData(100000, 2, "DNF")]
    [InlineData(-5, 0, "00:00")]
    [InlineData(61.25, 2, "01:01.25")]
    [InlineData(3725, 0, "62:05")]
    public void Durations_are_written_in_minutes(float seconds, int places, string text) =>
        Assert.Equal(text, StringOperations.ConvertToTimeString(seconds, places));

    /// <summary>
    /// The minus sign must not count as a digit, or -123 would become -,123.
    /// </summary>
    [Theory]
    [InlineData("1234567", "1,234,567")]
    [InlineData("-123", "-123")]
    [InlineData("-123456", "-123,456")]
    public void Commas_part_the_thousands(string number, string text) =>
        Assert.Equal(text, StringOperations.InputCommasIntoNumberString(number));

    [Fact]
    public void Texts_of_data_files_read_as_values_and_nonsense_as_nothing()
    {
        // 90061.4 seconds are one day, one hour, one minute and 1.4 seconds. The whole day and the
        // fraction are dropped.
        Assert.Equal("01H:01M:01S", 90_061.4.SecondsToHHMMSS());
        Assert.True(" TRUE ".ToBool());
        Assert.False("1".ToBool());
        // The double space leaves an empty part, which reads as 0 and takes the place of y. The
        // parts are then 1, 0, 2 and 3, and the fourth is ignored.
        Assert.Equal(new Vector3(1, 0, 2), "1  2 3".ToVector());
        // Parentheses mean a negative number, as in bookkeeping, and the comma parts the
        // thousands.
        Assert.Equal(-1234.5f, "(1,234.5)".ToFloat());
        Assert.Equal(0, "x".ToFloat());
        Assert.Equal(0, "yesterday".SecondsPased());
        Assert.Equal(typeof(TimeManager), "Kestrova.TimeManager".ToType());
        // A type of the game is found by its full name, but this framework class gives null.
        Assert.Null("System.Diagnostics.Process".ToType());
    }

    [Fact]
    public void Whole_numbers_in_json_stay_whole()
    {
        using var game = new Game();
        // The number is 2^53 + 1, the first whole number that a double cannot hold. Read as a
        // double, it would come back as 9007199254740992.
        var read = HVJsonHelper.Deserialize<Dictionary<string, object?>>(
            """{ "id": 9007199254740993, "share": 0.5, "none": null }""")!;
        Assert.Equal(9007199254740993, Util.GetLongFromJson(read, "id", 0));
        Assert.Equal(0.5, read["share"]);
        Assert.Null(Util.GetValueFromDictonary(read, "none"));
    }

    /// <summary>
    /// A null counts at any depth, in objects as well as in lists. Text that ends too early gives
    /// null too, instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("""{ "days": [1, 2] }""", true)]
    [InlineData("""{ "days": null }""", false)]
    [InlineData("""{ "days": [{ "pays": null }] }""", false)]
    [InlineData("""[null]""", false)]
    [InlineData("""{ "days": """, false)]
    public void Json_that_contains_null_or_is_cut_off_is_not_whole(string json, bool isWhole)
    {
        using var game = new Game();
        Assert.Equal(isWhole, HVJsonHelper.DeserializeIfNoNulls<object>(json) != null);
    }

    [Theory]
    [InlineData(true, "a b")]
    [InlineData(false, "b c")]
    public void A_poll_reports_each_change_once_but_none_to_null(bool reportsOldValue, string expected)
    {
        string?[] watched = ["a"];
        var changes = new List<string?>();
        // A null is skipped and leaves the remembered value alone. After a, b, null the poll still
        // holds b, so the next b is no change and c is reported as the change from b. That gives
        // the old values a and b, or the new values b and c.
        var poll = new Poll<string?[], string?>(watched, values => values[0], null, changes.Add);
        foreach (var value in new[] { "a", "b", null, "b", "c", "c" })
        {
            watched[0] = value;
            poll.PollState(reportsOldValue);
        }

        Assert.Equal(expected, string.Join(' ', changes));
    }

    [Fact]
    public void A_text_that_is_too_wide_is_cut()
    {
        using var game = new Game();
        var text = new SceneObject("o").Screen().Text("Short").Width(300);
        game.Step();
        Assert.Equal("Short", GetCutText());
        // No step follows, so the new text must be measured right away. The number of letters that
        // fit may vary a little, but the five dots are fixed.
        text.Value = new('m', 40);
        Assert.Matches(@"^m{8,12}\.{5}$", GetCutText());

        string GetCutText() => Utility.GetSizeOfWord(text);
    }

    [Fact]
    public void Combined_models_keep_their_places()
    {
        using var game = new Game();
        var up = Packed.Normal(Vector3.UnitY);
        Vector3[] corners = [Vector3.Zero, Vector3.UnitX, Vector3.UnitZ];
        var mesh = new Mesh("HelperTests/triangle", [.. corners.Select(corner => new Vertex { Position = corner, Normal = up })], [0, 1, 2]);
        var wall = new SceneObject("wall") { Position = new(100, 0, 0) };
        foreach (var height in new[] { 1, 2 })
            wall.Child("stone", new(0, height, 0)).Add<Model>(model => model.Mesh = mesh);

        wall.Add<CombineMeshScript>();
        game.Run(0.1f);
        // The two stones have become one model. Its second triangle has its indices raised by 3,
        // the number of vertices before it.
        var combined = Assert.Single(wall.GetAllBelow<Model>()).Mesh!;
        Assert.Equal([0, 1, 2, 3, 4, 5], combined.Indices);
        // Vertex 4 is the second corner of the upper stone: (1, 0, 0) raised by 2. The wall's own
        // 100 must not be in it, since the combined model still hangs below the wall.
        Assert.Equal(new Vector3(1, 2, 0), combined.Vertices[4].Position);
        Assert.Equal(up, combined.Vertices[4].Normal);
    }

    [Fact]
    public void A_weighted_draw_follows_the_weights()
    {
        using var game = new Game();
        var drawn = Enumerable.Range(0, 3000).Select(_ => new[] { 10, 0, 90 }.Random(weight => (float)weight, 100)).ToArray();
        Assert.DoesNotContain(0, drawn);
        // 10 of 100 in 3000 draws makes about 300. The range is wide enough that chance
        // practically cannot fail the test.
        Assert.InRange(drawn.Count(weight => weight == 10), 200, 400);
    }

    /// <summary>
    /// The XML below names its root after this class and the child after its field.
    /// </summary>
    public sealed class Prize
    {
        public string Name = "";
    }

    [Fact]
    public void Objects_are_read_from_the_web_but_nothing_that_refers_to_other_files()
    {
        using var game = new Game();
        var xml = "<Prize><Name>Crate</Name></Prize>";
        // The lambda reads the variable anew for each request, so changing xml later changes the
        // answer.
        using var server = new LocalServer(game, _ => new(xml));
        object? got = null;
        void Read() => HVEngineManager.taskHost.StartTask(new iWeb().GetObjectAsync(server.Url, typeof(Prize), result => got = result));

        Read();
        server.RunUntil(() => got != null);
        Assert.Equal("Crate", ((Prize)got!).Name);
        // The entity would pull a local file into the name. Reading must end in an error and leave
        // the callback uncalled, so the first prize stays in place.
        xml = """<!DOCTYPE p [<!ENTITY f SYSTEM "file:///etc/hostname">]><Prize><Name>&f;</Name></Prize>""";
        Read();
        server.RunUntil(() => game.Errors.Count > 0);
        Assert.Equal("Crate", ((Prize)got!).Name);
    }
}
