namespace Brevix;

/// <summary>A line of the protocol: ":source COMMAND first second :all the rest".</summary>
readonly record struct IrcLine(string Source, string Command, string[] Values)
{
    public static IrcLine Read(string line)
    {
        var source = "";
        if (line.StartsWith(':') && line.Split(' ', 2) is [var before, var after])
        {
            source = before[1..];
            line = after;
        }

        var parts = line.Split(" :", 2);
        var words = parts[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var trailing = parts.Skip(1);
        return new(source, words.FirstOrDefault(""), [.. words.Skip(1), .. trailing]);
    }
}
