using System.Security.Cryptography;

namespace Services;

/// <summary>Six digits by which friends find each other's room. No code is given twice within a day, not even by another program on this store.</summary>
static class RoomCodes
{
    const int CodeLength = 6;
    const int MaxRequestsPerMinute = 60;
    const int RetentionTime = 24 * 60 * 60;

    /// <summary>Codes to try for one request: all other changes wait meanwhile.</summary>
    const int MaxTries = 100;

    public static void Map(PluginEndpoints endpoints, ServiceContext context) => endpoints.Post("UniqueRoom/v1/getRoomCode",
        prepare: (http, fields) =>
        {
            if (fields["gameKey"] != context.Settings["roomCodeKey"])
                throw Refusal.BadRequest("'gameKey' is wrong.");

            context.RateLimiter.Take("room code " + RateLimiter.GetAddressKey(http), MaxRequestsPerMinute);
            var codes = Enumerable.Range(0, MaxTries).Select(_ => RandomNumberGenerator.GetString("0123456789", CodeLength)).ToHashSet();
            context.Rooms.RemoveUsed(codes);   // not during the change: it would wait for all rooms, and all other changes with it
            return codes;
        },
        call =>
        {
            foreach (var code in (HashSet<string>)call.PreparationResult!)
                if (TryReserve(call.Db, code, call.Now + RetentionTime))
                    return Reply.Json(new { room_code = code });

            throw Refusal.Limit("No free room code was found. Try again.");
        });

    public static bool IsAllDigits(string name) => name.All(char.IsAsciiDigit);

    /// <summary>The part of a name that identifies the room. A name of digits ends with a code; digits before the code name a region, and may be mistyped.</summary>
    public static string Key(string name) => name.Length > CodeLength && IsAllDigits(name) ? name[^CodeLength..] : name;

    public static bool IsGiven(Db db, string code, long now) =>
        db.One<string>("SELECT code FROM room_code WHERE code = @code AND until >= @now", new { code = Key(code), now }) != null;

    static bool TryReserve(Db db, string code, long until) =>
        db.Execute("INSERT INTO room_code (code, until) VALUES (@code, @until) ON CONFLICT (code) DO NOTHING", new { code, until }) > 0;
}
