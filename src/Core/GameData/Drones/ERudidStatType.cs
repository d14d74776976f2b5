/*
 * Names the drone stats by which upgrade rows are grouped and looked up.
 */
namespace Kestrova;

public enum ERudidStatType { None, Armor, CounterMeasures, RadarRadius, Stealth, WeaponSlots, Count }
