namespace Engine;

/// <summary>How much work goes into the pictures of the battlefield.</summary>
public enum Detail { Light, Full, Best }
