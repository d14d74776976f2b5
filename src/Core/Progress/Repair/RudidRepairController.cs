namespace Kestrova;

/// <summary>
/// Repairs damaged drones while time passes, also while the game is closed. Without it, as when repairs are switched off,
/// all drones are whole. What it changes is saved with the next save.
/// </summary>
public sealed class RudidRepairController : LastingManager<RudidRepairController>
{
    readonly SteadyClock clock = new();

    /// <summary>False while the repair screen still shows a drone: a whole one stays in the list then.</summary>
    public bool startCheckingTimer = true;

    public double GetCurrentTime => clock.Now;

    static List<RudidReapirData> Repairs => PersistentDataManager.playerData?.RepairRudidList ?? [];

    /// <summary>Null for a whole drone.</summary>
    public static RudidReapirData? Find(string? drone) => Exists ? Repairs.Find(repair => repair._name == drone) : null;

    protected override void OnFrame()
    {
        var repairs = Repairs;
        for (var i = repairs.Count - 1; i >= 0; i--)
        {
            repairs[i].updateHealth();
            if (startCheckingTimer && repairs[i].TimeRemaining <= 0)
                repairs.RemoveAt(i);
        }
    }

    public static bool isRudidExistInList(string _name) => Find(_name) != null;
    public static bool isRudidDamage(string rudidPK) => Find(rudidPK) != null;

    /// <summary>-1 for a whole drone.</summary>
    public static float GetHealth(string _name) => Find(_name)?.currentHealth ?? -1;

    public static float GetHealthPercentage(string rudidPK) => Find(rudidPK)?.GetHealthPercentage ?? 100;
    public static string GetHealthPercenTageString(string rudidPK) => Find(rudidPK)?.GetHealthPercentageString ?? Utility.FormatPercent(100);

    /// <summary>Whether the drone is too damaged for a mission.</summary>
    public static bool CanShowReapirPopup(string _name) =>
        Find(_name)?.GetHealthPercentage <= HVGameVariable.Instance.RudidRepair_HealthPercentThresholdToShowPopup;

    /// <summary>Notes a drone's health after a mission.</summary>
    public void AddOrUpdateRudidHealthData(string RudidName, int _health)
    {
        var maxHealth = PersistentDataManager.GetRudidStatValue(RudidName, ERudidStatType.Armor);
        if (_health == maxHealth)
            Repairs.RemoveAll(repair => repair._name == RudidName);
        else if (Find(RudidName) is { } existing)
            existing.SetHealth(_health, maxHealth);
        else
            AddData(RudidName, _health, maxHealth);

        ScheduleLocalPushNotifications();
    }

    void AddData(string RudidName, int _health, int _maxHealth)
    {
        var repair = new RudidReapirData { _name = RudidName };
        repair.SetHealth(_health, _maxHealth);
        Repairs.Add(repair);
    }

    /// <summary>Schedules a reminder for when the first damaged drone of the list is whole. Call this method whenever that time changes.</summary>
    public static void ScheduleLocalPushNotifications() => LocalPNManager.ScheduleLocalPushNotifications(
        RudidLocalPNType.HEALTH_FULL, addTimeInSec: (int)(Repairs.Find(repair => repair.TimeRemaining > 0)?.TimeRemaining ?? 0));

    /// <summary>Raises the health of a drone under repair after its armour was upgraded.</summary>
    public static void UpdateRudidHealthOfUpgrade(string rudidPK) => Find(rudidPK)?.UpdateDataOnHealthUpgrade();
}
