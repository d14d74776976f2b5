namespace Kestrova;

/// <summary>Sets off a siren, whose noise draws enemies away from a building that too many have reached.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Metres around the building within which enemies count.</summary>
    const float DoorstepRadius = 26;

    /// <summary>Metres from the building beyond which a siren draws enemies away from it.</summary>
    const float MinSirenDistance = 28;

    const int MinEnemies = 9;

    /// <summary>Metres above a siren's foot at which it is shot.</summary>
    const float HornHeight = 3;

    /// <summary>Shoots at a siren if one is needed. False if there is none.</summary>
    bool TryUseSiren(PlayerRudidControllerScript drone, SceneObject camera)
    {
        if (vision.Sirens.Count == 0 || vision.Sirens.Exists(siren => siren.IsWailing))
            return false;

        var building = vision.Friends.Find(friend => friend.Unit.Tag == "Building");
        if (building is null || vision.Enemies.Count(enemy => Vector3.Distance(enemy.Position, building.Position) < DoorstepRadius) < MinEnemies)
            return false;

        var cannon = Array.Find(guns, gun => gun.IsCannon);
        var distantSiren = vision.Sirens.Find(siren => siren.IsReady && Vector3.Distance(siren.Position, building.Position) > MinSirenDistance);
        if (cannon is null || distantSiren is null)
            return false;

        Shoot(cannon, distantSiren.Position + new Vector3(0, HornHeight, 0), drone, camera);
        return true;
    }
}
