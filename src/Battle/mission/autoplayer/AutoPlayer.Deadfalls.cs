namespace Kestrova;

/// <summary>Drops cranes on those who run below them.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Seconds from the first rocket until a crane strikes, and enemies who have to be below it then.</summary>
    const float Topples = 4;
    const int WorthACrane = 7;

    /// <summary>True while it shoots at a crane.</summary>
    bool DropCranes(PlayerRudidControllerScript drone, SceneObject camera)
    {
        if (eyes.Deadfalls.Find(IsWorthIt) is not { } crane
            || Array.Find(guns, gun => gun is { IsCannon: false, Marks: false, IsReady: true }) is not { } rockets)
            return false;

        Shoot(rockets, crane.Position, drone, camera);
        return true;
    }

    bool IsWorthIt(Deadfall crane) => crane.Hangs
        && eyes.Enemies.Count(enemy => crane.WouldBury(enemy.Place + enemy.Speed * Topples)) >= WorthACrane
        && !eyes.Friends.Exists(friend => crane.WouldBury(friend.Place));

    /// <summary>Shoots at something that isn't a unit.</summary>
    void Shoot(Gun with, Vector3 what, PlayerRudidControllerScript drone, SceneObject camera)
    {
        if (InHand != with.Weapon)
        {
            hand.Fire(isFiring = false);
            Hands.Tap(Key.Digit1 + with.Slot);
            return;
        }

        var aim = drone.m_DesiredCameraTargetPos;
        var at = Behind(what, camera);
        hand.Aim(aim, at, camera);
        var isOnTarget = with.IsReady && Vector3.Distance(aim with { Y = 0 }, at with { Y = 0 }) < OnTarget;
        if (with.IsCannon)
            hand.Fire(isFiring = isOnTarget);
        else if (isOnTarget && with.Weapon.IsReadyToFire())
            Hands.Tap(Key.Space);
    }
}
