namespace Kestrova;

/// Where the topics join in. Each lives in a file of its own, HV_AsyncMultiplayer.Topic.cs, and has those of these that it needs.
public sealed partial class HV_AsyncMultiplayer
{
    readonly List<Action> hearing = [];

    protected override void OnEnabled()
    {
        HearErrors();
        HearClock();
        HearLogin();
        HearProfile();
        HearSearches();
        HearScores();
        HearStorage();
        HearWallet();
        HearInventory();
        HearFriends();
        HearGifts();
        HearLeagues();
        HearLeaderboards();
        HearMatches();
        HearNotifications();
        HearClans();
        HearChat();
    }

    /// What the backend says of a topic: one Hear or Relay for each of its events.
    partial void HearErrors();
    partial void HearClock();
    partial void HearLogin();
    partial void HearProfile();
    partial void HearSearches();
    partial void HearScores();
    partial void HearStorage();
    partial void HearWallet();
    partial void HearInventory();
    partial void HearFriends();
    partial void HearGifts();
    partial void HearLeagues();
    partial void HearLeaderboards();
    partial void HearMatches();
    partial void HearNotifications();
    partial void HearClans();
    partial void HearChat();

    protected override void OnDisabled()
    {
        hearing.ForEach(end => end());
        hearing.Clear();
    }

    /// For as long as this is enabled.
    void Hear<TCall>(SignalOf<TCall> signal, TCall call) where TCall : Delegate
    {
        signal.Add(call);
        hearing.Add(() => signal.Remove(call));
    }

    /// The player is gone: what is known of him, and what is under way for him, goes with him.
    void ForgetAll()
    {
        ForgetClock();
        ForgetNotifications();
        ForgetClans();
        ForgetChat();
        ForgetProfile();
        ForgetSearches();
        ForgetStorage();
        ForgetInventory();
        ForgetLeagues();
        ForgetLeaderboards();
        ForgetMatches();
        ForgetLogin();
    }

    partial void ForgetClock();
    partial void ForgetNotifications();
    partial void ForgetClans();
    partial void ForgetChat();
    partial void ForgetProfile();
    partial void ForgetSearches();
    partial void ForgetStorage();
    partial void ForgetInventory();
    partial void ForgetLeagues();
    partial void ForgetLeaderboards();
    partial void ForgetMatches();
    partial void ForgetLogin();

    /// Each time that the server's clock has moved on.
    partial void AdvanceClans(double seconds);
    partial void AdvanceChat();

    /// The network is there again, or gone.
    partial void KeepChat(bool hasNetwork);

    /// The player looks at something else, or is back.
    partial void ShowPresence(bool isHere);
}
