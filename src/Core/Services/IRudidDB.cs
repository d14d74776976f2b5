namespace Kestrova;

/// <summary>The game's server, as the rest of the game sees it.</summary>
public interface IRudidDB
{
    /// <summary>Empty when nobody is logged in.</summary>
    string GetUserID();

    void AddFriend(string userId);
    void LoadFriends(Action<List<PlayerFriend>> callback);

    /// <summary>Loads the leaderboard of a mission, the best score first. Without <paramref name="refresh"/>, a board that was loaded before isn't loaded again.</summary>
    void LoadAllTimeScores(Action<List<Score>> callback, string mission, bool refresh);

    /// <summary>Only the scores of the player and their friends.</summary>
    void LoadFriendsScores(Action<List<Score>> callback, string mission, bool refresh);

    void SaveScore(string mission, int missionScore, Action onSuccess, Action onFailure);

    void AddTaunt(string target, string message);

    /// <summary>Loads the taunts that others have sent. A <see cref="PlayerMessage"/> is anything that one player sends another.</summary>
    void LoadTaunts(Action<List<PlayerMessage>> callback);

    void ClearTaunt(PlayerMessage taunt);

    void AddGift(string target, string gift, Action onSuccess);
    void LoadGifts(Action<List<PlayerMessage>> callback, Action onFailure);

    /// <summary>Claims a gift: takes it from the server, and hands it to the callback, which adds it to the player's save.</summary>
    void ClearGift(PlayerMessage gift, Action<PlayerGiftData> callback);
}
