namespace Kestrova;

/// Wakes a siren when too many come near the building that it guards.
public sealed partial class AutoPlayer
{
    /// Metres around the building, how many are too many there, and how far away a siren has to be to help.
    const float Doorstep = 26, Helps = 28;
    const int TooMany = 9;

    /// Metres above its foot: what a siren is aimed at.
    const float Horns = 3;

    /// True while it is busy with that.
    bool UseSirens(PlayerRudidControllerScript drone, SceneObject camera)
    {
        if (eyes.Sirens.Count == 0 || Array.Find(guns, gun => gun.IsCannon) is not { } cannon
            || eyes.Friends.Find(friend => friend.Unit.Tag == "Building") is not { } house
            || eyes.Enemies.Count(enemy => Vector3.Distance(enemy.Place, house.Place) < Doorstep) < TooMany
            || eyes.Sirens.Exists(siren => siren.IsWailing)
            || eyes.Sirens.Find(siren => siren.IsReady && Vector3.Distance(siren.Position, house.Place) > Helps) is not { } helper)
            return false;
        if (Drone!.Get<PlayerWeaponControllerScript>()!.m_Weapon != cannon.Weapon)
        {
            hand.Fire(isFiring = false);
            Hands.Tap(Key.Digit1 + cannon.Slot);
            return true;
        }
        var at = Behind(helper.Position + new Vector3(0, Horns, 0), camera);
        hand.Aim(drone.m_DesiredCameraTargetPos, at, camera);
        hand.Fire(isFiring = cannon.IsReady && Vector3.Distance(drone.m_DesiredCameraTargetPos with { Y = 0 }, at with { Y = 0 }) < OnTarget);
        return true;
    }
}
