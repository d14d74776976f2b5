/*
 * Passes score calls on to the ScoreboardController it is given and gift calls to a GiftController
 * of its own, so callers that reach it through GlobalAccessor need to know neither; results come
 * back only through the callbacks.
 */
namespace Kestrova;

public sealed class RudidBackend(ScoreboardController scoreboards) : IRudidDB
{
    readonly GiftController gifts = new();

    public string GetUserID() => BackendManager.GetLoggedInUserID();

    // These two throw, since friends are those of the Zuvez account.
    public void AddFriend(string userId) => throw new NotImplementedException();
    public void LoadFriends(Action<List<PlayerFriend>> callback) => throw new NotImplementedException();

    public void LoadAllTimeScores(Action<List<Score>> callback, string mission, bool refresh) =>
        scoreboards.AllTime.Get(mission, refresh, callback);

    public void LoadFriendsScores(Action<List<Score>> callback, string mission, bool refresh) =>
        scoreboards.Friends.Get(mission, refresh, callback);

    public void SaveScore(string mission, int missionScore, Action onSuccess, Action onFailure) =>
        scoreboards.SendScore(mission, missionScore, onSuccess, onFailure);

    // These three do nothing, since TauntsController has the taunts.
    public void AddTaunt(string target, string message) { }
    /// <summary>
    /// The callback is never invoked, not even with an empty list, so nothing may wait for it.
    /// </summary>
    public void LoadTaunts(Action<List<PlayerMessage>> callback) { }
    public void ClearTaunt(PlayerMessage taunt) { }

    /// <summary>
    /// Target and gift change places here: SendGift takes the gift first. Both are strings, so the
    /// compiler wouldn't notice a swap.
    /// </summary>
    public void AddGift(string target, string gift, Action onSuccess) => gifts.SendGift(gift, target, onSuccess);
    public void LoadGifts(Action<List<PlayerMessage>> callback, Action onFailure) => gifts.GetGifts(callback, onFailure);
    public void ClearGift(PlayerMessage gift, Action<PlayerGiftData> callback) => gifts.ClaimGift(gift, callback);
}
