namespace Kestrova;

/// A drone under repair.
public sealed class RudidReapirData
{
    public string? _name;
    public int currentHealth, maxHealth, noOfAdsWatch;
    public double repairEndTime;
}
