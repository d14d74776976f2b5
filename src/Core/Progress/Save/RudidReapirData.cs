namespace Kestrova;

/// <summary>A drone under repair.</summary>
public sealed class RudidReapirData
{
    /// <summary>The drone's key, not the name that players read.</summary>
    public string? _name;

    public int currentHealth;
    public int maxHealth;
    public int noOfAdsWatch;

    /// <summary>On the repairs' clock, in seconds since 1970.</summary>
    public double repairEndTime;

    static HVGameVariable Variables => HVGameVariable.Instance;
    static double Now => RudidRepairController.Instance.GetCurrentTime;

    public double TimeRemaining => repairEndTime - Now;
    public float GetHealthPercentage => maxHealth > 0 ? currentHealth * 100f / maxHealth : 100;
    public string GetHealthPercentageString => Utility.FormatPercent((int)GetHealthPercentage);

    void SetTime() => repairEndTime = Now + Variables.RudidRepair_TimeMultiplier * (maxHealth - currentHealth);

    public void SetHealth(int health, int newMaxHealth)
    {
        currentHealth = health;
        maxHealth = newMaxHealth;
        SetTime();
    }

    /// <summary>One point returns every `RudidRepair_TimeMultiplier` seconds.</summary>
    public void updateHealth()
    {
        var missing = MathF.Ceiling((float)TimeRemaining / Variables.RudidRepair_TimeMultiplier);
        if (missing > maxHealth)
            SetTime();   // the device's clock has been set back since
        else
            currentHealth = maxHealth - (int)Math.Max(0, missing);
    }

    public void IncreaseHealth(int percentage) => Repair(Math.Min(maxHealth, currentHealth + maxHealth * percentage / 100));

    public void InstantRepair() => Repair(maxHealth);

    void Repair(int health)
    {
        SetHealth(health, maxHealth);
        RudidRepairController.ScheduleLocalPushNotifications();
        PersistentDataManager.SavePlayerData();
    }

    /// <summary>Doesn't save.</summary>
    public void UpdateDataOnHealthUpgrade()
    {
        var full = PersistentDataManager.GetRudidStatValue(_name!, ERudidStatType.Armor);
        SetHealth(currentHealth + full - maxHealth, full);
    }

    /// <summary>What it costs to make the drone whole at once. Only a finished repair costs nothing.</summary>
    public int GoldCost
    {
        get
        {
            var plain = (float)TimeRemaining / Variables.RudidRepair_GoldMultiplier;
            return Math.Max(0, (int)MathF.Ceiling(plain - plain * Variables.RudidRepair_PremiumDiscount * 0.01f));
        }
    }

    public int CashCost => GoldCost * Variables.GetCashForGold(PersistentDataManager.GetPlayerLevel());

    /// <summary>0 in currencies that don't pay for repairs.</summary>
    public int GetCost(CurrencyType _type) => _type switch
    {
        CurrencyType.Premium => GoldCost,
        CurrencyType.Standard => CashCost,
        _ => 0,
    };
}
