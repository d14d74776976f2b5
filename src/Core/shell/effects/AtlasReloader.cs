namespace Kestrova;

/// Does nothing; scenes may carry it. Pictures are loaded again by themselves here.
public sealed class AtlasReloader : Component;
