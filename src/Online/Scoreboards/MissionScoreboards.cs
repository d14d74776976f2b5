namespace Kestrova;

/// <summary>A scoreboard for each mission, kept once it has been read.</summary>
public sealed class MissionScoreboards(IScoreProvider reader)
{
    readonly Dictionary<string, List<Score>> cachedScores = [];

    /// <summary>Calls back with the mission's board. An unreadable board is empty and isn't kept. Without a login, the callback may be called again after one.</summary>
    public void Get(string mission, bool refresh, Action<List<Score>> callback)
    {
        if (refresh)
            Clear(mission);

        if (cachedScores.TryGetValue(mission, out var cached))
        {
            callback(cached);
            return;
        }

        reader.ReadScores(mission, scores =>
        {
            cachedScores[mission] = scores;
            callback(scores);
        }, () => callback([]));
    }

    /// <summary>Forgets a mission's board. False if there was none.</summary>
    public bool Clear(string mission) => cachedScores.Remove(mission);
}
