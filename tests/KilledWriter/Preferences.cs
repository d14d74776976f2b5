using Engine;

namespace KilledWriter;

static class Preferences
{
    /// <summary>Writes a long text and then its number, reports the number once both are saved, and goes on with the next.</summary>
    public static void Write(string folder)
    {
        using var prefs = new PrefStore(GameFolders.In(folder), new GameLog());
        var filler = new string('x', 20_000);
        using var output = Console.OpenStandardOutput();
        var number = prefs.Get("number") is int last ? last + 1 : 1;
        while (true)
        {
            prefs.Set("text", number + filler);
            prefs.Set("number", number);
            output.Write(BitConverter.GetBytes(number));
            output.Flush();
            number++;
        }
    }
}
