/*
 * Names the times of day, which steer how places are built, and the weathers.
 */
namespace Kestrova.World;

public enum Daytime { Dawn, Day, Dusk, Night }

public enum Weather { Clear, Mist, Snowfall, Duststorm }
