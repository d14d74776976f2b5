using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// Nothing in the game uses this. Marks a part of a unit that layout files may shift, turn or stretch.
public sealed class ChildOffsetScript : Component
{
    /// Null when nothing is shifted, turned or stretched.
    public JsonObject? Pack()
    {
        var (place, turn, size) = (Owner.LocalPosition, Owner.LocalRotation, Owner.LocalScale);
        var record = new JsonObject();
        if (place != default)
            record["P"] = new JsonArray(place.X, place.Y, place.Z);
        if (turn != Quaternion.Identity)
            record["R"] = new JsonArray(turn.X, turn.Y, turn.Z, turn.W);
        if (size != default)
            record["S"] = new JsonArray(size.X, size.Y, size.Z);
        return record.Count > 0 ? record : null;
    }

    public void Load(JsonElement? data)
    {
        if (data is not { ValueKind: JsonValueKind.Object } record)
            return;
        if (record.TryGetProperty("P", out var place))
            Owner.LocalPosition = place.Vector();
        if (record.TryGetProperty("R", out var turn))
            Owner.LocalRotation = turn.Rotation();
        if (record.TryGetProperty("S", out var size))
            Owner.LocalScale = size.Vector();
    }
}
