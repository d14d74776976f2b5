namespace Kestrova;

/// A server as the game's tools see it: every answer is a text of JSON.
public interface IGameBackend
{
    string Login(string uid);
    string SaveGame(string gamestate);
    string LoadGame();
    string GetDailyReward();
    string GetMysteryBox();
}
