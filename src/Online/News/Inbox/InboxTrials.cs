namespace HVPlugins.InboxSystem;

/// <summary>Nothing in the game uses this. Adds inbox entries for testers.</summary>
public static class InboxTrials
{
    extension(Utility)
    {
        public static void TestInboxmEssage() => Push("Welcome to Events", "1;0|0|0");

        public static void AddRewardToInbox()
        {
            Push("CHECKING", "1;0|0|0;https://example.org;TAP HERE");
            Push("CHECKING", "2;10|0|1|0");
        }
    }

    static void Push(string name, string reward) =>
        Inbox.PushLocalRewardToInbox(new() { RewardName = name, RewardData = reward, Description = "Inbox Reward" }, currentTimeMills: 0);
}
