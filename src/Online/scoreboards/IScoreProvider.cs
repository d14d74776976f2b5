namespace Kestrova;

/// Reads the scoreboards of missions.
public interface IScoreProvider
{
    void ReadScores(string mission, Action<List<Score>> read, Action failed);
}
