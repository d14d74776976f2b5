namespace Kestrova;

/// <summary>What a text in a data table stands for.</summary>
public enum FieldType { OBJECT, BOOL, INT, FLOAT, STRING, COLOR, VECTOR3 }
