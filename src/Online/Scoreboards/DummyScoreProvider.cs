namespace Kestrova;

/// <summary>Nothing in the game uses this. Scoreboards in memory, the lowest score first.</summary>
public sealed class DummyScoreProvider : IScoreProvider
{
    readonly Dictionary<string, List<Score>> boards = [];

    public void PushScore(string mission, Score score) =>
        boards[mission] = [.. boards.GetValueOrDefault(mission, []).Append(score).OrderBy(entry => entry.score)];

    public void ReadScores(string mission, Action<List<Score>> callback, Action failed) => callback([.. boards.GetValueOrDefault(mission, [])]);
}
