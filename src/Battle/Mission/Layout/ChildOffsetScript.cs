using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks a part of a unit that layout files may shift, turn or stretch.</summary>
public sealed class ChildOffsetScript : Component
{
    /// <summary>Writes place, rotation and scale, and leaves out zeros. Null if nothing remains.</summary>
    public JsonObject? Pack()
    {
        var position = Owner.LocalPosition;
        var turn = Owner.LocalRotation;
        var size = Owner.LocalScale;
        var record = new JsonObject();
        if (position != default)
            record["P"] = new JsonArray(position.X, position.Y, position.Z);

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

        if (record.TryGetProperty("P", out var position))
            Owner.LocalPosition = position.Vector();

        if (record.TryGetProperty("R", out var turn))
            Owner.LocalRotation = turn.Rotation();

        if (record.TryGetProperty("S", out var size))
            Owner.LocalScale = size.Vector();
    }
}
