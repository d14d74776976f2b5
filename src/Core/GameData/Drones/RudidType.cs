namespace Kestrova;

/// <summary>The drone models.</summary>
public enum RudidType { DZ1 = 1, DZ2, DZ3, MAX, None = 100 }
