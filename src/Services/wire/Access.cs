namespace Services;

/// Players who may send a request.
public enum Access
{
    /// Everybody, also without a login.
    Anybody,

    /// Players who are logged in.
    Player,

    /// The player whom the address names.
    Owner,
}
