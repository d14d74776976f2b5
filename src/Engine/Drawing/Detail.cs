namespace Engine;

/// How much work goes into the pictures of the battlefield.
public enum Detail { Light, Full, Best }
