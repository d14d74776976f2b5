using System.Text.Json;

namespace Kestrova;

/// Something that stands in the scene from the beginning; one on each of its spots.
public sealed class PlannedThing
{
    /// The path of its template: "Units/Marine". An empty object without one.
    public string? Put;
    public Where At = Where.Middle;

    /// Degrees; 0 looks south, 90 east.
    public float Facing;

    /// A name by which triggers and others find the thing.
    public string? Name;

    /// True: the thing isn't there until a trigger switches it on.
    public bool Hidden;

    /// Values of its components: "HealthScript.m_HealthMax": 300. A component that it lacks is added.
    public Dictionary<string, JsonElement> Set = [];
}
