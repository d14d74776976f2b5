namespace Kestrova;

/// How a player signed in, as analytics number it.
public enum LoginSource { DefaultLogin = 40, FaceBookLogin }
