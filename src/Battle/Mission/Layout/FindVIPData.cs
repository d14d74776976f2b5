using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads and writes whom the player has to find.</summary>
public static class FindVIPData
{
    public static JsonObject Pack(FindVIP vip) => new()
    {
        ["G"] = new JsonArray([.. vip.m_allVIPGO.Select(unit => (JsonNode)unit.Name)]),
        ["W"] = vip.m_waitTimeToFindVIP,
        ["R"] = vip.m_randomizeVIP ? 1 : 0,
        ["D"] = vip.m_desiredRandomVIPNo,
        ["M"] = vip.m_isFindVIPMission ? 1 : 0,
    };

    /// <summary>Finds the candidates by their names, right below the parent. Names that nobody has are left out.</summary>
    public static void Load(SceneObject obj, JsonElement data, SceneObject? parent)
    {
        var vip = obj.GetOrAdd<FindVIP>();
        vip.m_allVIPGO = [.. data.GetItems("G")?.Select(name => parent?.Children.FirstOrDefault(child => child.Name == name.AsText()))
            .OfType<SceneObject>() ?? []];
        vip.m_waitTimeToFindVIP = data.GetFloat("W");
        vip.m_desiredRandomVIPNo = data.GetInt("D", 0);
        vip.m_randomizeVIP = data.GetBool("R");
        vip.m_isFindVIPMission = data.GetBool("M");
    }
}
