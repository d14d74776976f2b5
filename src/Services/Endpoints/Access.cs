namespace Services;

/// <summary>Players who may send a request.</summary>
public enum Access
{
    /// <summary>Everybody, also without a login.</summary>
    Anybody,

    /// <summary>Players who are logged in.</summary>
    Player,

    /// <summary>The player whom the address names.</summary>
    PlayerInPath,
}
