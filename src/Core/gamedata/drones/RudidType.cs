namespace Kestrova;

/// The drone models.
public enum RudidType { DZ1 = 1, DZ2, DZ3, MAX, None = 100 }
