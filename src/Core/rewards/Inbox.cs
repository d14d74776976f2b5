namespace HVPlugins.InboxSystem;

/// What was sent to the player, and what he has taken of it.
public static class Inbox
{
    /// An entry that the game itself has made.
    public static void PushLocalRewardToInbox(Reward reward, long currentTimeMills) { }
}
