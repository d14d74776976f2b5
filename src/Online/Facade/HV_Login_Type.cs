namespace Kestrova;

/// <summary>The kind of account that a player logs in with. Its name in lower case is the mode at the backend.</summary>
public enum HV_Login_Type { None, UserName, Guest, Facebook, Twitter, Google, Email, HV_ID, Max }
