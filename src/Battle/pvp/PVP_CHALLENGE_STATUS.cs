namespace Kestrova;

/// It only ever goes up.
public enum PVP_CHALLENGE_STATUS { None, InProgress, Completed, Skipped, Failed }
