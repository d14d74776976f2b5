namespace Kestrova;

/// <summary>Nothing in the game uses this, and it does nothing.</summary>
public sealed class AtlasReloader : Component;
