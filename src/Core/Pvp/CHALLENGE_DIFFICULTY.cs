/*
 * Rates a match's challenge; NONE is -1, so EASY is 0, the value of an unset field.
 */
namespace Kestrova;

public enum CHALLENGE_DIFFICULTY { NONE = -1, EASY, MID, HARD }
