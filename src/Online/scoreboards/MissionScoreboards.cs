namespace Kestrova;

/// A board for each mission. It is kept once it has been read.
public sealed class MissionScoreboards(IScoreProvider reader)
{
    readonly Dictionary<string, List<Score>> known = [];

    /// A board that can't be read is empty for now. Without a login it may follow as soon as there is one.
    public void Get(string mission, bool refresh, Action<List<Score>> callback)
    {
        if (refresh)
            Clear(mission);
        if (known.TryGetValue(mission, out var scores))
            callback(scores);
        else
            reader.ReadScores(mission, read => callback(known[mission] = read), () => callback([]));
    }

    /// Whether there was one.
    public bool Clear(string mission) => known.Remove(mission);
}
