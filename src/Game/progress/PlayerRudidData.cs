namespace Kestrova;

/// A drone that the player owns.
public sealed class PlayerRudidData : BasePlayerData
{
    public int upgradeLevel, loadoutUpgradeLevel;
    public List<RudidLoadoutData> modeWiseRudidLoadOutData = [];
    public bool IsMaxOut;
}
