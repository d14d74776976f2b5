/*
 * Builds a side's paths in two passes. The first creates each path and its points in file order
 * and adds the points to the side's list, while the scripts keep plain indices. The second turns
 * those indices into references, once the list is complete. LoadSetup hands the same list on to
 * spawners and units, so a point's position in it must not change.
 */
using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Paths and their points. All points of a side are numbered in one list, and may refer to later ones.</summary>
public sealed partial class MissionManagerLoadScript
{
    static void LoadPaths(SceneObject holder, JsonElement side, List<SceneObject> nodes)
    {
        foreach (var record in side.Records("PN"))
        {
            // Without a usable PB the whole record is passed over, its points too, and they take
            // no numbers in the list.
            if (record.GetItems("PB") is not [var pathRecord, .. var settings])
                continue;

            var path = pathRecord.CreateObject(holder, made =>
            {
                if (settings.Length > 0)
                    made.Add<PathScript>(script => SetPath(script, settings));
            });
            // Values that aren't lists take no number: a list, a 5 and a list give the points 0
            // and 1. An empty list throws in LoadNode instead.
            foreach (var node in record.GetItems("PN") ?? [])
                if (node.GetItems() is { } values)
                    nodes.Add(LoadNode(path, values));
        }

        // Can't move into the loop above, as an index may name a point of a path that comes later.
        foreach (var path in holder.GetAllBelow<PathScript>(inactiveToo: true))
            path.m_PathNodes = [.. path.m_PathNodesIndex.Select(index => Node(index).Get<PathNodeScript>()!)];

        foreach (var node in holder.GetAllBelow<PathNodeScript>(inactiveToo: true))
            node.m_NextPathNode = node.m_NextPathNodeIndex < 0 ? null : Node(node.m_NextPathNodeIndex);

        // Tests the upper end only. Both callers keep negative indices away: SetPath drops them,
        // and the loop over points takes them as no next point.
        SceneObject Node(int index) =>
            index < nodes.Count ? nodes[index] : throw new InvalidDataException($"There is no path node {index}");
    }

    /// <summary>Values that are missing at the end of the list keep their defaults.</summary>
    static void SetPath(PathScript path, JsonElement[] values)
    {
        path.m_OffsetType = Utility.ParseEnum(EPathOffsetType.None, values[0].AsText());
        path.isChangingOffsetEachNode = values.Length > 1 && values[1].AsInt(0) == 1;
        ReadValue(2, ref path.sineFrequencyMin);
        ReadValue(3, ref path.sineFrequencyMax);
        ReadValue(4, ref path.spreadInitialNormalizedValue);
        ReadValue(5, ref path.spreadChangeNormalizedAmount);
        ReadValue(6, ref path.m_MaxOffset);
        // With fewer than eight values the default element is of no kind, so GetItems gives null
        // and the list is empty. Negative indices are dropped: [0, -1, 2] becomes 0 and 2.
        path.m_PathNodesIndex =
            [.. values.ElementAtOrDefault(7).GetItems()?.Select(index => index.AsInt(-1)).Where(index => index >= 0) ?? []];

        void ReadValue(int index, ref float value)
        {
            if (index < values.Length)
                value = values[index].AsFloat();
        }
    }

    static SceneObject LoadNode(SceneObject path, JsonElement[] values)
    {
        if (values.Length == 0)
            throw new InvalidDataException($"A node of the path '{path}' is empty");

        return values[0].CreateObject(path, made => made.Add<PathNodeScript>(node =>
        {
            node.m_ParentPath = path.Get<PathScript>();
            // -1 stands for no next point, which LoadPaths turns into null.
            node.m_NextPathNodeIndex = values.Length > 1 ? values[1].AsInt(-1) : -1;
            node.m_Wait = Number(2);
            node.m_LeftPathOffset = Number(3);
            node.m_RightPathOffset = Number(4);
            if (values.Length > 5)
                node.m_AIStopOnTargetOverride = Utility.ParseEnum(AIMovementOnTargetAcquired.Ignore, values[5].AsText());

            if (values.Length > 6)
                node.m_PathColor = PackColour(values[6].Colour());
        }));

        float Number(int index) => index < values.Length ? values[index].AsFloat() : 0;
    }

    /// <summary>
    /// Packs red, green and blue into the low 24 bits and leaves the top byte 0. Fractions are cut
    /// off: (1, 0.5, 0) gives 255, 127 and 0, so 0xFF7F00.
    /// </summary>
    static uint PackColour(Vector3 colour)
    {
        // The clamp keeps each channel within 0 to 255; a larger one would run into its
        // neighbour's bits.
        var bytes = Vector3.Clamp(colour, default, Vector3.One) * 255;
        return (uint)bytes.X << 16 | (uint)bytes.Y << 8 | (uint)bytes.Z;
    }
}
