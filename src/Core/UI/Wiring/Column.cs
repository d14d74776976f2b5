namespace Kestrova;

/// <summary>A column of a data table.</summary>
public sealed record Column(string title, FieldType type = FieldType.STRING, bool primary = false);
