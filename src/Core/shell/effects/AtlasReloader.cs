namespace Kestrova;

/// Nothing in the game uses this. Pictures are loaded again by themselves here.
public sealed class AtlasReloader : Component;
