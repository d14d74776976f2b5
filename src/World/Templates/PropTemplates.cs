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
}
