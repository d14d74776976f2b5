namespace Kestrova;

/// When tracking of a challenge starts or stops.
public enum ActivationContext { GameStart, GameEnd, MissionStart, MissionEnd, CustomStart, CustomEnd }
