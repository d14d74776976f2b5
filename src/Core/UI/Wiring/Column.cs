namespace Kestrova;

/// <summary>Nothing in the game uses this. A column of a data table.</summary>
public sealed record Column(string title, FieldType type = FieldType.STRING, bool primary = false);
