/*
 * Tells a crate drop from none; NONE is the default, 0.
 */
namespace Kestrova;

public enum eResourceDropType { NONE, CRATE, MAX }
