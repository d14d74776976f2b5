using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Services;

/// <summary>How replies are written. The game tells 12 from 12.0, so what can have a fraction always shows its point.</summary>
public static class Reply
{
    /// <summary>Bytes of the largest reply that a game takes.</summary>
    public const int MaxBytes = 8 << 20;

    const int PartLength = 64 << 10;

    sealed class DecimalPointConverter : JsonConverter<double>
    {
        public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();

        public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) =>
            writer.WriteRawValue(AddPoint(value.ToString(CultureInfo.InvariantCulture)));

        static string AddPoint(string number)
        {
            if (number.Contains('.'))
                return number;

            return number.Contains('E') ? number.Replace("E", ".0E") : number + ".0";
        }
    }

    static readonly JsonSerializerOptions options = new()
    {
        Converters = { new DecimalPointConverter() },
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Stands where the game wants to read a null. A plain null leaves the key out.</summary>
    public static readonly JsonElement Null = JsonElement.Parse("null");

    public static string Json(object value) => JsonSerializer.Serialize(value, options);

    /// <summary>
    /// The bytes that a value takes in a reply. Use it to limit the entries of a list: a character may be written as six, and a game takes no
    /// reply above <see cref="MaxBytes"/>.
    /// </summary>
    public static int Size(object value) => Encoding.UTF8.GetByteCount(Json(value));

    /// <summary>One object with the members of the first, then those of the second.</summary>
    public static string Join(object first, object? second) =>
        second != null && Json(second) is { Length: > 2 } more ? string.Concat(Json(first).AsSpan()[..^1], ",", more.AsSpan(1)) : Json(first);

    public static string Date(DateTimeOffset time) => time.UtcDateTime.ToString("yyyy-MM-dd HH:mm:ss +00:00", CultureInfo.InvariantCulture);

    public static string Date(long seconds) => Date(DateTimeOffset.FromUnixTimeSeconds(seconds));

    /// <summary>Sends a reply in parts. Sent at once, all of it would be in memory twice until the player has read it.</summary>
    public static async Task Send(HttpContext http, byte[] reply, AddressQuota unreadReplyQuota)
    {
        var idleConnectionEntry = http.Features.Get<AddressQuota.Entry>()!;
        idleConnectionEntry.AddAsNewest();   // the connection counts as idle: the player may never read
        using var memoryUse = new AddressQuota.Entry(unreadReplyQuota, RateLimiter.GetAddressKey(http), http.Abort);
        memoryUse.Add(reply.Length);
        http.Response.ContentType ??= "application/json";
        http.Response.ContentLength = reply.Length;
        using var timeout = Endpoints.StartTimeout(http);
        for (var sent = 0; sent < reply.Length; sent += PartLength)
            await http.Response.Body.WriteAsync(reply.AsMemory(sent, Math.Min(PartLength, reply.Length - sent)));
    }
}
