namespace Kestrova;

/// On the drone: lets the player find somebody among many who look alike.
public sealed class FindVIP : Component
{
    public bool m_isFindVIPMission;
}
