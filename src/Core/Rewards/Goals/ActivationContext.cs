namespace Kestrova;

/// <summary>When tracking of a challenge starts or stops.</summary>
public enum ActivationContext { GameStart, GameEnd, MissionStart, MissionEnd, CustomStart, CustomEnd }
