namespace Kestrova;

/// Marks a unit that moves by itself.
public sealed class AIMoveScript : Component;
