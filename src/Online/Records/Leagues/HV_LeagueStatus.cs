/*
 * Status setter raises StatusChanged for a change, except when leaving None.
 */
namespace Kestrova;

public enum HV_LeagueStatus { None, Started, Completed, UpComing, Max }
