namespace Kestrova;

/// <summary>Nothing in the game uses this. A server as the game's tools see it. Every reply is JSON text.</summary>
public interface IGameBackend
{
    string Login(string uid);
    string SaveGame(string gamestate);
    string LoadGame();
    string GetDailyReward();
    string GetMysteryBox();
}
