/*
 * Sets up the drone that already stands below the manager; none is created. LoadPlayer has
 * PlaceDrone move the drone, its anchors and its camera, then sets weapons, lesson, view and fog
 * from optional keys. It has to run after the sides, because the lesson finds its places among the
 * allied destinations by name and the VIP data is given the holder of enemy units.
 */
using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. The player's drone: where it circles, what the player sees, and what it carries.</summary>
public sealed partial class MissionManagerLoadScript
{
    public void LoadPlayer(MissionManagerScript manager, JsonElement? section)
    {
        if (section is not { } record || manager.GetBelow<PlayerRudidControllerScript>(inactiveToo: true) is not { } drone)
            return;

        PlaceDrone(manager, drone, record);
        drone.m_CameraConstraintRadius = record.GetFloat("DC", drone.m_CameraConstraintRadius);
        // Without DL the drone ends up with no weapons rather than with those of the scene.
        drone.m_WeaponLoadout =
            [.. record.GetItems("DL")?.Select(weapon => Utility.ParseEnum(WeaponType.None, weapon.AsText())) ?? []];
        // Called even when DTL is missing, since Load also removes the lesson that the drone has.
        PlayerRudidTutorialData.Load(drone.Owner, record.GetItems("DTL"), manager.rudidAnchor, manager.setupAlly.objDest);

        if (drone.GetBelow<LookAtScript>(inactiveToo: true) is { } eye)
        {
            if (record.Text("DLAS") is { Length: > 0 } name)
                eye.m_LookTargetRef = drone.Owner.FindPart(name);

            // The starting point serves only if no target is set by now. A DLAS name that isn't
            // found ends here too, as it has just set the target to null.
            eye.m_LookTargetRef ??= drone.cameraLookAtStart;
        }

        if (record.GetItems("DF") is [var position, var turn, var size, var byRadius, var offset, ..]
            && drone.GetBelow<FOWScript>(inactiveToo: true) is { } fog)
        {
            new[] { position, turn }.ApplyLocalTransformTo(fog.Owner);
            fog.Owner.LocalScale = size.Vector();
            fog.setBasedOnRadius = byRadius.AsInt(0) == 1;
            // Parsed here and not with AsFloat, so that an unreadable text gives 60 instead of 0.
            fog.offsetRadius = Utility.ParseStrToFloat(offset.AsText(), 60);
        }

        if (drone.GetBelow<StealthUnitArea>(inactiveToo: true) is { } area)
            area.CheckStealthEnemy = record.GetBool("DS");

        if (record.TryGetProperty("DVP", out var vip) && vip.ValueKind == JsonValueKind.Object)
            FindVIPData.Load(drone.Owner, vip, manager.setupEnemy.objPrefabs);
    }

    static void PlaceDrone(MissionManagerScript manager, PlayerRudidControllerScript drone, JsonElement record)
    {
        if (record.GetItems("DR") is { Length: > 1 } anchor)
        {
            anchor.ApplyTransformTo(manager.rudidAnchor);
            if (anchor.Length > 2 && manager.rudidAnchor?.Get<ObjectRotateScript>() is { } circle)
                circle.m_RotateRate = anchor[2].Vector();
        }

        if (record.GetItems("DRC") is { Length: > 1 } camera)
            camera.ApplyLocalTransformTo(manager.rudidCameraAnchor);

        if (drone.cameraLookAtStart is { } start)
        {
            // The key alone switches the point on; a list too short to move it still does.
            start.Active = record.Has("DLA");
            if (record.GetItems("DLA") is { Length: > 1 } first)
                first.ApplyTransformTo(start);
        }

        // Leaves the method, so anything that doesn't depend on DT belongs above.
        if (record.GetItems("DT") is not { Length: > 2 } place)
            return;

        place.ApplyTransformTo(drone.Owner);
        var body = drone.Get<SphereCollider>() ?? throw new InvalidDataException("The drone has no sphere around it");
        body.Centre = place[2].Vector();
    }
}
