namespace Kestrova;

/// Nothing in the game uses this. Marks a unit that moves by itself.
public sealed class AIMoveScript : Component;
