namespace Kestrova;

/// <summary>Drops cranes on those who run below them.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Seconds from the first rocket until a crane strikes.</summary>
    const float ToppleTime = 4;

    /// <summary>Enemies who have to be below the crane when it strikes.</summary>
    const int MinCraneVictims = 7;

    /// <summary>Shoots at a crane if that is worth it. False if there is none.</summary>
    bool TryDropCrane(PlayerRudidControllerScript drone, SceneObject camera)
    {
        var crane = vision.FallingHazards.Find(IsWorthIt);
        if (crane is null)
            return false;

        var rockets = Array.Find(guns, gun => gun is { IsCannon: false, NeedsMarkedTargets: false, IsLoadedAndCool: true });
        if (rockets is null)
            return false;

        Shoot(rockets, crane.Position, drone, camera);
        return true;
    }

    bool IsWorthIt(FallingHazard crane) => crane.Hangs
        && vision.Enemies.Count(enemy => crane.WouldBury(enemy.Position + enemy.Velocity * ToppleTime)) >= MinCraneVictims
        && !vision.Friends.Exists(friend => crane.WouldBury(friend.Position));

    /// <summary>Shoots at something that isn't a unit.</summary>
    void Shoot(Gun selectedGun, Vector3 position, PlayerRudidControllerScript drone, SceneObject camera)
    {
        if (CurrentWeapon != selectedGun.Weapon)
        {
            SetFiring(false);
            AutoPlayerInput.Tap(Key.Digit1 + selectedGun.Slot);
            return;
        }

        var aim = drone.m_DesiredCameraTargetPos;
        var targetPoint = ProjectToGround(position, camera);
        input.Aim(aim, targetPoint, camera);
        var isOnTarget = selectedGun.IsLoadedAndCool && Vector3.Distance(aim with { Y = 0 }, targetPoint with { Y = 0 }) < AimTolerance;
        if (selectedGun.IsCannon)
            SetFiring(isOnTarget);
        else if (isOnTarget && selectedGun.Weapon.IsReadyToFire())
            AutoPlayerInput.Tap(Key.Space);
    }
}
