namespace Kestrova;

/// <summary>Nothing in the game uses this. Pictures are loaded again by themselves here.</summary>
public sealed class AtlasReloader : Component;
