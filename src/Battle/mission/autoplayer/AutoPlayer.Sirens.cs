namespace Kestrova;

/// <summary>Wakes a siren when too many come near the building that it guards.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Metres: enemies within <see cref="Doorstep"/> of the building count, and a siren helps from farther away than <see cref="Helps"/>.</summary>
    const float Doorstep = 26, Helps = 28;
    const int TooMany = 9;

    /// <summary>Metres above a siren's foot at which it is shot.</summary>
    const float Horns = 3;

    /// <summary>True while it shoots at a siren.</summary>
    bool UseSirens(PlayerRudidControllerScript drone, SceneObject camera)
    {
        if (eyes.Sirens.Count == 0 || Array.Find(guns, gun => gun.IsCannon) is not { } cannon
            || eyes.Friends.Find(friend => friend.Unit.Tag == "Building") is not { } house
            || eyes.Enemies.Count(enemy => Vector3.Distance(enemy.Place, house.Place) < Doorstep) < TooMany
            || eyes.Sirens.Exists(siren => siren.IsWailing)
            || eyes.Sirens.Find(siren => siren.IsReady && Vector3.Distance(siren.Position, house.Place) > Helps) is not { } helper)
            return false;

        Shoot(cannon, helper.Position + new Vector3(0, Horns, 0), drone, camera);
        return true;
    }
}
