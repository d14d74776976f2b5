using Brevix;

namespace Kestrova;

/// <summary>The size of the groups into which a league is divided; -1 when it isn't.</summary>
public sealed record HV_GroupConfig(int groupSize, bool IsUserBased, bool IsClanBased)
{
    public static HV_GroupConfig Create(JsonMap data)
    {
        var size = -1;
        foreach (var (key, value) in data)
            if (key is "user" or "groups:clan" && int.TryParse(WireJson.TextOf((value as JsonMap)?.GetValueOrDefault("segment_size")), out var read))
                size = read;

        return new(size, data.ContainsKey("user"), data.ContainsKey("groups:clan"));
    }
}
