namespace Kestrova;

/// <summary>Reports how far players come, and what they press on the way. No service takes these reports: they end in the event log.</summary>
public static class RudidFireBaseEvent
{
    static int GetBalance(string currency) => PersistentDataManager.GetCurrencyOwned(currency);

    static string LevelBadge => PersistentDataManager.GetPlayerLevel() switch { > 7 => "Late", > 3 => "Mid", _ => "Early" };
    static string GoldBadge => GetBalance("Premium") switch { > 400 => "Late", > 100 => "Mid", _ => "Early" };

    /// <summary>How much cash the player has.</summary>
    static string CaseBadge => GetBalance("Standard") > 1_000_000 ? "Late" : "Early";

    /// <summary>What kind of player this is.</summary>
    static IEnumerable<string> Badges =>
        [$"level {LevelBadge}", $"gold {GoldBadge}", $"cash {CaseBadge}", $"pays as {Utility.GetUserCategory()}"];

    static void Write(string name, params IEnumerable<string> facts) => EventLog.Write(name, [.. facts, .. Badges]);

    /// <summary>Only reports which button the player pressed.</summary>
    public static void HomeHUDPanelButonAction(string button) => Write("User_Action", button);

    /// <summary>Only reports that the player pressed a button of a live event. <paramref name="action"/> is "Play" or "Enter".</summary>
    public static void EventCardButtonAction(string liveEvent, string action) => Write(liveEvent, action);

    /// <summary>Only reports that the player has bought a pack in the shop with the game's own money. <paramref name="action"/> is "purchased".</summary>
    public static void Premium_FunnelEvent(string action) => Write("user_click_action", action);

    /// <summary><paramref name="action"/> is "click_full_upgrade", then perhaps "purchased_full_upgrade".</summary>
    public static void Full_Upgrade_FunnelEvent(string action, int price, string type, string name) => Write(action, $"{price}", type, name);

    public static void FTUE_EVENT(string step) => EventLog.Write("FTUE_Steps", step);

    /// <summary>Reports the first time that the game shows the daily rewards. Later calls do nothing.</summary>
    public static void TriggerShowDilayRewardEvent() => WriteOnce("ShowDailyReward", "84_Daily_Reward_Show");

    /// <summary>Reports the first daily reward that the player claims. Later calls do nothing.</summary>
    public static void TriggerShowDilayRewardClaimFirstTimeEvent() => WriteOnce("ClaimDailyRewardFirstTime", "85_Daily_Reward_Collect");

    static void WriteOnce(string mark, string step)
    {
        if (Prefs.Has(mark))
            return;

        Prefs.Set(mark, 1);
        FTUE_EVENT(step);
    }

    public static void MessionEnd(GameMode mode, Dictionary<string, string> values) =>
        EventLog.Write($"{mode}_End", values.Select(pair => $"{pair.Key} {pair.Value}"));
}
