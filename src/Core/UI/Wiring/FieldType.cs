namespace Kestrova;

/// <summary>Nothing in the game uses this. What a text in a data table stands for.</summary>
public enum FieldType { OBJECT, BOOL, INT, FLOAT, STRING, COLOR, VECTOR3 }
