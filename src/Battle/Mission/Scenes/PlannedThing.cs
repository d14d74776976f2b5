using System.Text.Json;

namespace Kestrova;

/// <summary>Something that stands in the scene from the beginning; one on each of its spots.</summary>
public sealed class PlannedThing
{
    /// <summary>The path of its template: "Units/Marine". An empty object without one.</summary>
    public string? Put;
    public MapSpots At = MapSpots.Middle;

    /// <summary>Degrees; 0 looks south, 90 east.</summary>
    public float Facing;

    /// <summary>A name by which triggers and others find the thing.</summary>
    public string? Name;

    /// <summary>True: the thing isn't there until a trigger switches it on.</summary>
    public bool Hidden;

    /// <summary>Values of its components: "HealthScript.m_HealthMax": 300. A component that it lacks is added.</summary>
    public Dictionary<string, JsonElement> Set = [];
}
