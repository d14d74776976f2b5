/*
 * Holds an immutable pair of bounds, compared by value; both default to 0.
 */
namespace Kestrova;

public sealed record TrophiesRange(ulong min = 0, ulong max = 0);
