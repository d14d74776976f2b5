using System.Text.Json;

namespace Services;

/// The screen where a player is, "4;0", or which the master shows to all: {"cs":5,"sa":true,"fd":false}. With "sa" every game follows at once,
/// with "fd" even to an earlier screen.
readonly record struct RoomScreen(int Shown, bool Leads = false, bool Forces = false, int Version = 0)
{
    const int BeforeFight = 4, Preview = 8, End = 9;

    /// Versions that a master may skip. Games number screens one by one, and ignore one that is older than theirs.
    const int MostSkipped = 1000;

    /// Stands for a screen that can't be read; no honest game writes one. It counts as past matchmaking, and no master may show it to the room.
    static readonly RoomScreen unknown = new(int.MaxValue, Leads: true);

    public bool IsPastMatchmaking => Shown >= BeforeFight;

    /// Whether a master may show this screen in a match: players are led as far as its end, where all are paid, and never out of it.
    public bool FitsMatch => !Leads || Shown >= (Forces ? Preview : BeforeFight) && Shown <= End;

    /// Whether the version is close enough to the previous one: after the largest number no other screen could follow.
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
