namespace Kestrova;

/// A column of a data table.
public sealed record Column(string title, FieldType type = FieldType.STRING, bool primary = false);
