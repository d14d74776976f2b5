namespace Services;

/// What all requests share.
public sealed class Realm(Store store, TimeProvider time, GameSettings settings, ILogger log)
{
    public Store Store => store;
    public TimeProvider Time => time;
    public GameSettings Settings => settings;
    public ILogger Log => log;

    /// Seconds since 1970.
    public long Now => time.GetUtcNow().ToUnixTimeSeconds();
}
