using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads what a volume does, and for whom.</summary>
public static class MissionTriggerData
{
    public static void Load(SceneObject obj, JsonElement data, List<SceneObject> spawners, List<SceneObject> prefabs)
    {
        if (data.Record().Items("A") is null)
            throw new InvalidDataException($"The trigger '{obj}' does nothing");

        var trigger = obj.GetOrAdd<MissionTriggerScript>();
        trigger.m_TriggerCondition = new()
        {
            m_UnitType = data.EnumValue("UT", UnitType.None),
            m_Layer = (uint)data.Whole("L", 0),
            m_TriggerThreshold = data.Number("TH"),
            m_TriggerLimit = data.Number("TL"),
            m_TriggerDelay = data.Number("D"),
        };
        trigger.m_TriggerActions = [.. data.Records("A").Select(action => new TriggerAction
        {
            m_Action = action.EnumValue("T", MissionAction.None),
            m_Parameter = action.Text("P") ?? "",
            m_Reference = action.Items("R") is [var index, var list, ..] ? Pick(index.AsWhole(0), list.AsWhole(0)) : null,
        })];

        SceneObject? Pick(int index, int list) => list switch
        {
            0 => obj,
            4 => spawners.ElementAtOrDefault(index),
            5 => prefabs.ElementAtOrDefault(index),
            _ => null,
        };
    }
}
