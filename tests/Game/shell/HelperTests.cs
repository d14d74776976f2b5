/*
 * Pins down how the shell's helpers format and parse text, draw by weight and read objects from
 * the web. Most cases are plain calls with an expected value. The web test runs a local server and
 * steps a game until the answer or an error has arrived.
 */
namespace Kestrova.Tests;

public class HelperTests
{
    /// <summary>
    /// Minutes are not carried over into hours: 3725 seconds are 62 minutes and 5 seconds. Negative
    /// times are written as zero, and 100000 stands for a run that wasn't finished.
    /// </summary>
    [Theory]
    [InlineData(100000, 2, "DNF")]
    [InlineData(-5, 0, "00:00")]
    [InlineData(61.25, 2, "01:01.25")]
    [InlineData(3725, 0, "62:05")]
    public void Durations_are_written_in_minutes(float seconds, int places, string text) =>
        Assert.Equal(text, StringOperations.ConvertToTimeString(seconds, places));

    [Theory]
    [InlineData("1234567", "1,234,567")]
    [InlineData("-123", "-123")]
    [InlineData("-123456", "-123,456")]
    public void Commas_part_the_thousands(string number, string text) =>
        Assert.Equal(text, StringOperations.InputCommasIntoNumberString(number));

    [Fact]
    public void Texts_of_data_files_read_as_values_and_nonsense_as_nothing()
    {
        // 90,061.4 seconds are one day, one hour, one minute and 1.4 seconds; the day and the
        // fraction are dropped.
        Assert.Equal("01H:01M:01S", 90_061.4.SecondsToHHMMSS());
        Assert.Equal((true, false), (" TRUE ".ToBool(), "1".ToBool()));
        // The double space leaves an empty second part, which reads as 0, so 2 becomes the third
        // value and 3 is left over.
        Assert.Equal(new Vector3(1, 0, 2), "1  2 3".ToVector());
        Assert.Equal((-1234.5f, 0), ("(1,234.5)".ToFloat(), "x".ToFloat()));
        Assert.Equal(0, "yesterday".SecondsPased());
        Assert.Equal(typeof(TimeManager), "Kestrova.TimeManager".ToType());
        Assert.Null("System.Diagnostics.Process".ToType());
    }

    [Fact]
    public void A_weighted_draw_follows_the_weights()
    {
        using var game = new Game();
        var drawn = Enumerable.Range(0, 3000).Select(_ => new[] { 10, 0, 90 }.Random(weight => (float)weight, 100)).ToArray();
        Assert.DoesNotContain(0, drawn);
        // A weight of 10 in 100 gives about 300 of 3000 draws, and the range leaves wide room for
        // chance.
        Assert.InRange(drawn.Count(weight => weight == 10), 200, 400);
    }

    public sealed class Prize
    {
        public string Name = "";
    }

    [Fact]
    public void Objects_are_read_from_the_web_but_nothing_that_refers_to_other_files()
    {
        using var game = new Game();
        var xml = "<Prize><Name>Crate</Name></Prize>";
        // The answer reads the variable xml anew for each request, so the later assignment changes
        // what the server sends.
        using var server = new LocalServer(game, _ => new(xml));
        object? got = null;
        void Read() => HVEngineManager.taskHost.StartTask(new iWeb().GetObjectAsync(server.Url, typeof(Prize), it => got = it));

        Read();
        server.RunUntil(() => got != null);
        Assert.Equal("Crate", ((Prize)got!).Name);
        // The entity points to a local file. The read has to end in a logged error and leave the
        // first object in place.
        xml = """<!DOCTYPE p [<!ENTITY f SYSTEM "file:///etc/hostname">]><Prize><Name>&f;</Name></Prize>""";
        Read();
        server.RunUntil(() => game.Errors.Count > 0);
        Assert.Equal("Crate", ((Prize)got!).Name);
    }
}
