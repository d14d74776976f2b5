namespace Kestrova;

/// <summary>A line among the objectives on the screen.</summary>
public sealed record StructDisplayObjective(Rule m_ObjectiveRule, bool isThisWinRule, int orderId);
