namespace Kestrova.World;

/// Buildings and things that never move, for missions that need more than their place has: "Props/Sandbags".
[Templates]
static class PropTemplates
{
    public static readonly Template[] All = [.. Looks.Still.Select(name => new Template($"Props/{name}", prop =>
    {
        prop.Layer = (int)LayerType.Building;
        prop.Look(name).Solid(name);
    }))];

    /// Seconds that a technician needs for a crate, and that the others wait for him.
    const float Packs = 38, Waits = 60;

    /// A way may lead over several of these. Nothing is left of one that has been carried off.
    static readonly Template supplies = new("Things/Supplies", place =>
    {
        place.Layer = Layers.Number("Trigger");
        place.Look("Supplies");
        place.Add<SphereCollider>(ball => (ball.Radius, ball.IsTrigger) = (7, true));
        place.Add<AgentPathNode>(node => node.m_waitTime = Waits);
        place.Add<ResourceTriggerScript>(work => (work.gatherTime, work.gatherLayer, work.gatherPosition, work.gatherObject) =
            (Packs, Layers.Mask("TeamAlly"), new(0, 0, 2), place));
    });
}
