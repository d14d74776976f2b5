/*
 * Turns a trigger record into a condition and a list of actions on the volume's object. The
 * actions refer to spawners and units by index, so LoadSetup calls this after both lists are
 * filled.
 */
using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads what a volume does, and for whom.</summary>
public static class MissionTriggerData
{
    public static void Load(SceneObject obj, JsonElement data, List<SceneObject> spawners, List<SceneObject> prefabs)
    {
        // RequireRecord comes first, since looking up a key in anything but a record throws a less
        // telling error. An empty list A passes and gives a trigger without actions.
        if (data.RequireRecord().GetItems("A") is null)
            throw new InvalidDataException($"The trigger '{obj}' does nothing");

        var trigger = obj.GetOrAdd<MissionTriggerScript>();
        trigger.m_TriggerCondition = new()
        {
            m_UnitType = data.EnumValue("UT", UnitType.None),
            m_Layer = (uint)data.GetInt("L", 0),
            m_TriggerThreshold = data.GetFloat("TH"),
            m_TriggerLimit = data.GetFloat("TL"),
            m_TriggerDelay = data.GetFloat("D"),
        };
        trigger.m_TriggerActions = [.. data.Records("A").Select(action => new TriggerAction
        {
            m_Action = action.EnumValue("T", MissionAction.None),
            m_Parameter = action.Text("P") ?? "",
            m_Reference = action.GetItems("R") is [var index, var list, ..] ? Pick(index.AsInt(0), list.AsInt(0)) : null,
        })];

        // [2, 4] picks the third spawner, and list 0 is the volume itself whatever the index. An
        // index outside its list gives null, not an exception.
        SceneObject? Pick(int index, int list) => list switch
        {
            0 => obj,
            4 => spawners.ElementAtOrDefault(index),
            5 => prefabs.ElementAtOrDefault(index),
            _ => null,
        };
    }
}
