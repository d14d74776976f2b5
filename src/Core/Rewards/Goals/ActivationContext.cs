namespace Kestrova;

/// <summary>The moments at which tracking of goals starts or stops.</summary>
public enum ActivationContext
{
    GameStart, GameEnd, MissionStart, MissionEnd,

    /// <summary>No fixed moment: a match starts each of its challenges in turn.</summary>
    CustomStart,

    /// <summary>No fixed moment: a match ends each of its challenges in turn.</summary>
    CustomEnd,
}
