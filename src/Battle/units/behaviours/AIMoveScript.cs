namespace Kestrova;

/// Marks what moves by itself.
public sealed class AIMoveScript : Component;
