namespace Kestrova;

/// <summary>Reads the scoreboards of missions.</summary>
public interface IScoreProvider
{
    void ReadScores(string mission, Action<List<Score>> callback, Action failed);
}
