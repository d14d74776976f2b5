namespace Kestrova;

/// Which servers the game talks to.
public enum ApplicationBuildSettings { IntHalvern = 1, StageHalvern }
