namespace Services;

/// What all requests share.
public sealed class Realm(Store store, World world, TimeProvider time, GameSettings settings, ILogger log, ServiceOptions options)
{
    public Store Store => store;
    public World World => world;
    public PilotScores PilotScores { get; } = new(world);
    public Chat Chat { get; } = new();
    public ClanTalk ClanTalk { get; } = new(world);
    public Programs Programs { get; } = new();
    public Rooms Rooms { get; } = new(time, options);
    public RoomRegister RoomRegister { get; } = new(store, time);
    public TimeProvider Time => time;
    public GameSettings Settings => settings;
    public ILogger Log => log;

    public Limits Limits { get; } = new(time);
    public Passwords Passwords { get; } = new();

    public RequestMemory RequestMemory { get; } = new();

    /// Of requests that have arrived and aren't answered yet.
    public AddressLimiter Turns { get; } = new(atOnce: 32, mostWaiting: 1000);

    /// Of those of one login: others behind the same address need the rest.
    public AddressLimiter LoginTurns { get; } = new(atOnce: 8, mostWaiting: 1000);

    /// Of connections to the rooms: one stranger could else have all of those to himself.
    public AddressLimiter Lines { get; } = new(atOnce: 2000, mostWaiting: 0);

    /// Of what came packed: a few bytes may hold a lot.
    public HeavyWork Unpacking { get; } = new(mostWaiting: 100);

    /// Seconds since 1970.
    public long Now => time.GetUtcNow().ToUnixTimeSeconds();
}
