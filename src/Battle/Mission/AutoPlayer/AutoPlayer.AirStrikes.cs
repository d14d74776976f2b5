namespace Kestrova;

/// <summary>Calls an air strike when many vehicles stand together.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Metres to each side of the aim that the bombs cover.</summary>
    const float CarpetRadius = 26;

    const int MinVehicles = 3;
    const float StrikeInterval = 12;

    float nextStrikeTime;

    void TryCallAirStrike(Vector3 aim)
    {
        if (Time.Now < nextStrikeTime || PersistentDataManager.GetNumGifts(nameof(GiftType.AirStrike)) == 0
            || vision.Enemies.Count(enemy => enemy.IsVehicle && Vector3.Distance(enemy.Position, aim) < CarpetRadius) < MinVehicles
            || vision.Friends.Any(friend => Vector3.Distance(friend.Position, aim) < CarpetRadius))
            return;

        AutoPlayerInput.Tap(Key.Q);
        nextStrikeTime = Time.Now + StrikeInterval;
    }
}
