using HVPlugins.InboxSystem;

namespace Kestrova;

/// For testers: entries of the inbox that nobody sent.
public static partial class Utility
{
    public static void TestInboxmEssage() => PushToInbox("Welcome to Events", "1;0|0|0");

    public static void AddRewardToInbox()
    {
        PushToInbox("CHECKING", "1;0|0|0;https://example.org;TAP HERE");
        PushToInbox("CHECKING", "2;10|0|1|0");
    }

    static void PushToInbox(string name, string reward) =>
        Inbox.PushLocalRewardToInbox(new() { rewardName = name, rewardData = reward, description = "Inbox Reward" }, 0);
}
