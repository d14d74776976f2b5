/*
 * Parsed from text by name, ignoring case, so renaming members breaks reading.
 */
namespace Kestrova;

public enum HV_Result_Type { None, Win, Loss, Tie, Max }
