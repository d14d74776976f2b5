namespace Kestrova;

/// The game's server, as the rest of the game sees it.
public interface IRudidDB
{
    /// Empty when nobody is logged in.
    string GetUserID();

    void AddFriend(string userId);
    void LoadFriends(Action<List<PlayerFriend>> callback);

    /// The board of a mission, the best first. What has been read once is read again only to refresh it.
    void LoadAllTimeScores(Action<List<Score>> callback, string mission, bool refresh);

    /// Only the scores of the player and their friends.
    void LoadFriendsScores(Action<List<Score>> callback, string mission, bool refresh);

    void SaveScore(string mission, int missionScore, Action onSuccess, Action onFailure);

    void AddTaunt(string target, string message);
    void LoadTaunts(Action<List<Present>> callback);
    void ClearTaunt(Present taunt);

    void AddGift(string target, string gift, Action onSuccess);
    void LoadGifts(Action<List<Present>> callback, Action onFailure);

    /// The callback gets the gift, for the save.
    void ClearGift(Present gift, Action<PlayerGiftData> callback);
}
