namespace Kestrova;

/// A line among the objectives on the screen.
public sealed record StructDisplayObjective(Rule m_ObjectiveRule, bool isThisWinRule, int orderId);
