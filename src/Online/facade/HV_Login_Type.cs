namespace Kestrova;

/// With what a player proves himself. Its name in lower case is his mode at the backend.
public enum HV_Login_Type { None, UserName, Guest, Facebook, Twitter, Google, Email, HV_ID, Max }
