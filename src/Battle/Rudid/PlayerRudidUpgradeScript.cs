namespace Kestrova;

/// <summary>Nothing in the game uses this. Gives its object the armour of the player's drone.</summary>
public sealed class PlayerRudidUpgradeScript : Component
{
    protected override void OnCreated()
    {
        var drone = $"{PersistentDataManager.GetCurrentRudid()}";
        if (StaticDataFinder.GetRudid(drone) is null)
            return;

        Game.Current.Log.Note($"RudidReapir :...Upgrading {drone}");
        Get<HealthScript>()?.SetHealthMax(PersistentDataManager.GetRudidStatValue(drone, ERudidStatType.Armor));
    }
}
