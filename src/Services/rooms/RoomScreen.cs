using System.Text.Json;

namespace Services;

/// Where a player is, "4;0", or what the master shows to all: {"cs":5,"sa":true,"fd":false}. With "sa" every game follows at once, with "fd" even back.
readonly record struct RoomScreen(int Shown, bool Leads = false, bool Forces = false, int Version = 0)
{
    const int BeforeFight = 4, Preview = 8, End = 9;

    /// Versions that a master may skip. Games number them one by one, and take none that is older than theirs.
    const int MostSkipped = 1000;

    /// No game writes what can't be read: who does may be anywhere, and lead anywhere.
    static readonly RoomScreen unknown = new(int.MaxValue, Leads: true);

    public bool IsPastMatchmaking => Shown >= BeforeFight;

    /// In a match everybody is led as far as its end, where all are paid, and never out of it.
    public bool FitsMatch => !Leads || Shown >= (Forces ? Preview : BeforeFight) && Shown <= End;

    /// After the largest number no other screen could follow.
    public bool CanBeFollowed(RoomScreen before) => Version <= Math.Max(0, before.Version) + MostSkipped;

    public static RoomScreen Read(JsonElement value)
    {
        if (value.ValueKind != JsonValueKind.String)
            return default;
        var text = value.GetString()!;
        if (int.TryParse(text.Split(';')[0], out var own))
            return new(own);
        if (!Fields.IsRecord(text) || JsonSerializer.Deserialize<JsonElement>(text) is not { ValueKind: JsonValueKind.Object } screen)
            return unknown;
        bool Is(string flag) => screen.TryGetProperty(flag, out var set) && set.ValueKind != JsonValueKind.False;
        int? Whole(string field) =>
            screen.TryGetProperty(field, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var number) ? number : null;
        var version = screen.TryGetProperty("m", out _) ? Whole("m") ?? int.MaxValue : 0;
        return Whole("cs") is { } shown ? new(shown, Is("sa"), Is("fd"), version) : unknown;
    }
}
