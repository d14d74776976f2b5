namespace Kestrova.World;

/// <summary>Cars, stalls and rubble of the place give way here to what the mission puts there.</summary>
public sealed class Clearing : Component
{
    /// <summary>Metres; no clearing is wider.</summary>
    const float MaxRadius = 40;

    /// <summary>Metres that are cleared around this object.</summary>
    public float Radius = 10;

    SceneObject[] scenery = [];

    /// <summary>Finds the place's scenery before any object of the mission stands there.</summary>
    protected override void OnCreated() => scenery = [.. Scene.ActiveObjects.Where(o => o != Owner && o.Get<Model>() != null && o.Get<SceneryBuilding>() == null
        && Vector3.Distance(o.Position, Position) < MaxRadius)];

    protected override void OnStarted()
    {
        foreach (var thing in scenery)
            if (!thing.IsGone && Vector3.Distance(thing.Position, Position) < Radius)
                thing.Destroy();

        scenery = [];
    }
}
