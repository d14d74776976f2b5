namespace Engine;

/// <summary>The 32 physics layers. The game names them, and says which don't meet, once for all games of the process.</summary>
public static class Layers
{
    public const int Count = 32;
    public const uint All = uint.MaxValue;

    static readonly string?[] names = new string?[Count];
    static readonly uint[] apart = new uint[Count];
    static readonly Footing[] footings = new Footing[Count];

    public static void Name(int layer, string name) => names[layer] = name;

    public static string NameOf(int layer) => names[layer] ?? "";

    /// <summary>The layer of that name; -1 when there is none.</summary>
    public static int Number(string name) => Array.IndexOf(names, name);

    public static uint Mask(int layer) => 1u << layer;

    /// <summary>A set of layers for queries. Names that no layer has add nothing.</summary>
    public static uint Mask(params ReadOnlySpan<string> layers)
    {
        var mask = 0u;
        foreach (var name in layers)
            if (Number(name) is >= 0 and var layer)
                mask |= 1u << layer;

        return mask;
    }

    public static uint AllBut(params ReadOnlySpan<string> layers) => ~Mask(layers);

    /// <summary>Things on these layers pass through each other, and no contact is told.</summary>
    public static void Part(int layer, uint others)
    {
        apart[layer] |= others;
        for (var other = 0; other < Count; other++)
            if ((others >> other & 1) != 0)
                apart[other] |= 1u << layer;
    }

    /// <summary>Sets what things on these layers are to walkers: floors, unless told otherwise.</summary>
    public static void Stand(Footing footing, uint layers)
    {
        for (var layer = 0; layer < Count; layer++)
            if ((layers >> layer & 1) != 0)
                footings[layer] = footing;
    }

    public static Footing FootingOf(int layer) => footings[layer];

    internal static uint Meeting(int layer) => ~apart[layer];

    public static bool Meet(int a, int b) => (apart[a] >> b & 1) == 0;
}
