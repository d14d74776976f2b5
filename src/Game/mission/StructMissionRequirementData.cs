namespace Kestrova;

/// One thing that a mission asks for, and what the player can do about it.
public sealed class StructMissionRequirementData;
