namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks a unit that moves by itself.</summary>
public sealed class AIMoveScript : Component;
