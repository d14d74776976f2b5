namespace Kestrova;

/// <summary>Calls help from above when many vehicles stand together.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Metres to each side of the aim that the bombs cover, vehicles that must be there, and seconds between two calls.</summary>
    const float CarpetRadius = 26;
    const int MinVehicles = 3;
    const float CallInterval = 12;

    float nextCallTime;

    void CallHelp(Vector3 aim)
    {
        if (Time.Now < nextCallTime || PersistentDataManager.GetNumGifts(nameof(GiftType.AirStrike)) == 0
            || vision.Enemies.Count(enemy => enemy.IsVehicle && Vector3.Distance(enemy.Position, aim) < CarpetRadius) < MinVehicles
            || vision.Friends.Any(friend => Vector3.Distance(friend.Position, aim) < CarpetRadius))
            return;

        AutoPlayerInput.Tap(Key.Q);
        nextCallTime = Time.Now + CallInterval;
    }
}
