namespace Kestrova;

/// <summary>What a topic can implement. Each topic has a file of its own, HV_AsyncMultiplayer.Topic.cs.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    readonly List<Action> unsubscribeActions = [];

    protected override void OnEnabled()
    {
        SubscribeToErrors();
        SubscribeToClock();
        SubscribeToLogin();
        SubscribeToProfile();
        SubscribeToSearches();
        SubscribeToScores();
        SubscribeToStorage();
        SubscribeToWallet();
        SubscribeToInventory();
        SubscribeToFriends();
        SubscribeToGifts();
        SubscribeToLeagues();
        SubscribeToLeaderboards();
        SubscribeToMatches();
        SubscribeToNotifications();
        SubscribeToClans();
        SubscribeToChat();
    }

    // Each of these methods subscribes to the backend's events of its topic, with Subscribe and Relay.
    partial void SubscribeToErrors();
    partial void SubscribeToClock();
    partial void SubscribeToLogin();
    partial void SubscribeToProfile();
    partial void SubscribeToSearches();
    partial void SubscribeToScores();
    partial void SubscribeToStorage();
    partial void SubscribeToWallet();
    partial void SubscribeToInventory();
    partial void SubscribeToFriends();
    partial void SubscribeToGifts();
    partial void SubscribeToLeagues();
    partial void SubscribeToLeaderboards();
    partial void SubscribeToMatches();
    partial void SubscribeToNotifications();
    partial void SubscribeToClans();
    partial void SubscribeToChat();

    protected override void OnDisabled()
    {
        unsubscribeActions.ForEach(end => end());
        unsubscribeActions.Clear();
    }

    /// <summary>Listens to an event while this component is enabled.</summary>
    void Subscribe<TCall>(SignalOf<TCall> signal, TCall call) where TCall : Delegate
    {
        signal.Add(call);
        unsubscribeActions.Add(() => signal.Remove(call));
    }

    /// <summary>Forgets the player: their data and their open requests.</summary>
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

    /// <summary>Called each time that the server's clock has advanced.</summary>
    partial void AdvanceClans(double seconds);
    partial void AdvanceChat();

    /// <summary>Connects the clan's chat unless it is connected; without a network, ends the chat. Many replies call this, to bring back a lost chat.</summary>
    partial void UpdateChatConnection(bool hasNetwork);

    /// <summary>Called when the game is paused, and when it goes on.</summary>
    partial void ShowPresence(bool isHere);
}
