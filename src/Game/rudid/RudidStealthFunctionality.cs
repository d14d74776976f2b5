namespace Kestrova;

/// Hides a stealth drone except after it has fired.
public sealed class RudidStealthFunctionality : Component
{
    public bool m_canTakeDamage;
}
