using Engine;

namespace Victim;

static class Preferences
{
    public static void Write(string folder)
    {
        using var prefs = new PrefStore(GameFolders.In(folder), new GameLog());
        var filler = new string('x', 20_000);
        using var output = Console.OpenStandardOutput();
        for (var i = prefs.Get("number") is int last ? last + 1 : 1; ; i++)
        {
            prefs.Set("text", i + filler);
            prefs.Set("number", i);
            output.Write(BitConverter.GetBytes(i));
            output.Flush();
        }
    }
}
