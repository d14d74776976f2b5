namespace Kestrova;

/// <summary>Sends a technician with a crate out of a van, once no enemy is near, and takes the technician back.</summary>
public sealed class TechnicianControllerScript : Component
{
    const float DoorTime = 3;
    const float CheckInterval = 1;

    static readonly uint enemyLayers = Layers.Mask("TeamEnemy", "TeamZombie");

    public Template? TechnicianPrefab;

    /// <summary>The way out of the van.</summary>
    public List<SceneObject> SpawnPointRef = [];

    /// <summary>Metres within which there may be no enemy when the technician gets out.</summary>
    public float SafeRadious = 20;

    public readonly DestinationModifier destinationModifier = new();

    SceneObject? m_Technician { get => field.NullIfDestroyed(); set; }
    PickupAndDropScript? _PADScript { get => field.NullIfDestroyed(); set; }

    public void ActivateTechnician(PickupAndDropScript script)
    {
        _PADScript = script;
        StopTask(nameof(DelayedActivateTechnician));
        StartTask(DelayedActivateTechnician());
    }

    Steps DelayedActivateTechnician()
    {
        yield return Seconds(DoorTime);
        while (checkIfEmenypresendNearBy(SafeRadious))
            yield return Seconds(CheckInterval);

        if (SpawnPointRef is not [var door, ..] || _PADScript?.m_detinationTransform is not { } goal)
            yield break;

        if (PoolManagerScript.FindPooledObject(TechnicianPrefab, door.Position, door.Rotation, Owner.Layer) is not { } technician)
            yield break;

        m_Technician = technician;
        technician.Send("onSetAnimationWithCreate");   // puts a crate into the technician's arms
        destinationModifier.traversalMode = TraverseMode.PATH;
        destinationModifier.potentialDestinations = [.. SpawnPointRef, goal, .. Enumerable.Reverse(SpawnPointRef)];
        if (technician.Get<AgentPathFollowScript>() is not { } follower)
            yield break;

        follower._TechControllerScript = this;
        follower.ModifyDestination(destinationModifier);
    }

    public bool checkIfEmenypresendNearBy(float Radious)
    {
        foreach (var _ in Physics.Overlap(Position, Radious, enemyLayers))   // Count would keep the query's buffer
            return true;

        return false;
    }

    public void onTechReturnToVan()
    {
        if (m_Technician is { } technician)
            technician.Active = false;

        _PADScript?.AttemptExit();   // lets the car drive on
    }
}
