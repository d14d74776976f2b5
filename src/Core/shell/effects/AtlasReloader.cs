namespace Kestrova;

/// Scenes may carry it. Pictures are loaded again by themselves here.
public sealed class AtlasReloader : Component;
