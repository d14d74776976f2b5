namespace Kestrova;

/// The game's server, as the rest of the game sees it.
public interface IRudidDB
{
    void SaveScore(string mission, int missionScore, Action onSuccess, Action<string> onFailure);
}
