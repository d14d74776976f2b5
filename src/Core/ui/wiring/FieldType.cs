namespace Kestrova;

/// What a text in a data table stands for.
public enum FieldType { OBJECT, BOOL, INT, FLOAT, STRING, COLOR, VECTOR3 }
