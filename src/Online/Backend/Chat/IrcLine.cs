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

        var (parts, trailing) = line.Split(" :", 2) is [var first, var last] ? (first, new[] { last }) : (line, []);
        var words = parts.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return new(source, words.FirstOrDefault(""), [.. words.Skip(1), .. trailing]);
    }
}
