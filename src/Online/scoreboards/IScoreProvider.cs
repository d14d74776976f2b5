namespace Kestrova;

/// Where the boards of missions come from.
public interface IScoreProvider
{
    void ReadScores(string mission, Action<List<Score>> read, Action failed);
}
