namespace Engine;

/// <summary>The 32 physics layers. The game names them, and says which don't meet, once for all games of the process.</summary>
public static class Layers
{
    public const int Count = 32;
    public const uint All = uint.MaxValue;

    static readonly string?[] names = new string?[Count];
    static readonly uint[] ignoredLayers = new uint[Count];
    static readonly NavigationRole[] navigationRoles = new NavigationRole[Count];

    public static void SetName(int layer, string name) => names[layer] = name;

    public static string NameOf(int layer) => names[layer] ?? "";

    /// <summary>The layer of that name; -1 when there is none.</summary>
    public static int IndexOf(string name) => Array.IndexOf(names, name);

    public static uint Mask(int layer) => 1u << layer;

    /// <summary>A set of layers for queries. Names that no layer has add nothing.</summary>
    public static uint Mask(params ReadOnlySpan<string> layers)
    {
        var mask = 0u;
        foreach (var name in layers)
        {
            var layer = IndexOf(name);
            if (layer >= 0)
                mask |= 1u << layer;
        }

        return mask;
    }

    public static uint AllBut(params ReadOnlySpan<string> layers) => ~Mask(layers);

    /// <summary>Things on these layers pass through each other, and report no contacts.</summary>
    public static void IgnoreCollisions(int layer, uint others)
    {
        ignoredLayers[layer] |= others;
        for (var other = 0; other < Count; other++)
            if ((others >> other & 1) != 0)
                ignoredLayers[other] |= 1u << layer;
    }

    /// <summary>Sets what things on these layers are to walkers: floors, unless told otherwise.</summary>
    public static void SetNavigationRole(NavigationRole role, uint layers)
    {
        for (var layer = 0; layer < Count; layer++)
            if ((layers >> layer & 1) != 0)
                navigationRoles[layer] = role;
    }

    public static NavigationRole GetNavigationRole(int layer) => navigationRoles[layer];

    internal static uint GetCollidingLayers(int layer) => ~ignoredLayers[layer];

    public static bool CanCollide(int a, int b) => (ignoredLayers[a] >> b & 1) == 0;
}
