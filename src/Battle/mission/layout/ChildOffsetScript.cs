using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks a part of a unit that layout files may shift, turn or stretch.</summary>
public sealed class ChildOffsetScript : Component
{
    /// <summary>Null when nothing is shifted, turned or stretched.</summary>
    public JsonObject? Pack()
    {
        var place = Owner.LocalPosition;
        var turn = Owner.LocalRotation;
        var size = Owner.LocalScale;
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
