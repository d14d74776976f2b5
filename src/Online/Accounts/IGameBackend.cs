namespace Kestrova;

/// <summary>Nothing in the game uses this. The few calls of a game server, with JSON texts as replies.</summary>
public interface IGameBackend
{
    string Login(string uid);
    string SaveGame(string gamestate);
    string LoadGame();
    string GetDailyReward();
    string GetMysteryBox();
}
