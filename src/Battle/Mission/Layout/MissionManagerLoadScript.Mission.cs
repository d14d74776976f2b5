/*
 * Fills the mission manager from the mission's own section, which Load passes in after the sides
 * and the player. LoadMissionManager makes the markers first, then writes rules, radii and camera
 * settings straight onto the manager. Rules share one generic path: each entry becomes a new rule
 * that reads its values as texts and nested lists. An indicator without a template throws, and
 * Load then ends the mission there with what was built so far left standing.
 */
using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. The mission itself: its rules, its markers and where its camera is.</summary>
public sealed partial class MissionManagerLoadScript
{
    public void LoadMissionManager(MissionManagerScript manager, JsonElement? section)
    {
        if (section is not { } record)
            return;

        LoadMarkers(manager, record);
        if (record.GetItems("RA") is { } alert)
            manager.m_AlertRule?.Load(Values(alert), Owner);

        // A missing key gives an empty array, so no earlier rules stay behind.
        manager.m_WinRules = Rules<WinRule>("RW");
        manager.m_LossRules = Rules<LossRule>("RL");
        manager.defaultWinPointRadius = record.GetFloat("PRW");
        manager.defaultLossPointRadius = record.GetFloat("PRL");
        manager.m_ScoreComboMultiplier = record.GetInt("SCM", 1);
        manager.cameraZoomTo = record.GetFloat("CZT");
        if (record.GetItems("CM") is { Length: > 1 } camera)
            camera.ApplyLocalTransformTo(manager.mainCamera?.Owner);

        if (record.GetItems("CLA") is { Length: 2 } aim)
            aim.ApplyTransformTo(manager.cameraLookAt);

        T[] Rules<T>(string key) where T : Rule, new() => [.. record.GetItems(key)?.Select(values =>
        {
            var rule = new T();
            // An entry that is no list still gives a rule, with the defaults of its type. The
            // array thus has one rule for each entry.
            if (values.GetItems() is { } list)
                rule.Load(Values(list), Owner);

            return rule;
        }) ?? []];
    }

    /// <summary>Turns a record into what rules read: texts, and lists of texts.</summary>
    static List<object?> Values(JsonElement[] list) =>
        [.. list.Select(object? (value) => value.GetItems() is { } inner ? Values(inner) : value.AsText())];

    void LoadMarkers(MissionManagerScript manager, JsonElement record)
    {
        if (manager.occlusionArea is { } area)
        {
            // Only a list of exactly four counts: the whole list goes to the transform, then value
            // 2 is the size and value 3 the centre. Any other length switches the area off and
            // leaves its size alone.
            var settings = record.GetItems("OCC") is { Length: 4 } list ? list : null;
            area.Owner.Active = settings != null;
            settings?.ApplyTransformTo(area.Owner);
            if (settings != null)
            {
                area.size = settings[2].Vector();
                area.center = settings[3].Vector();
            }
        }

        if (manager.killTriggers is { } killTriggers)
            foreach (var volume in record.Records("KT"))
                volume.CreateObject(killTriggers, made =>
                {
                    volume.AddBox(made, addsDefaultBox: true);
                    made.Add<KillTriggerScript>();
                });

        if (manager.indicators is { } indicators)
            foreach (var indicator in record.Records("INS"))
                LoadIndicator(indicators, indicator);

        if (manager.gifts is { } gifts)
            foreach (var gift in record.GetItems("GF") ?? [])
                gift.CreateObject(gifts);

        // Has to follow the loop over the indicators, since it looks by name among the objects
        // made there.
        manager.missionIndicator = manager.indicators?.FindPart(record.Text("INM"))?.Get<MissionIndicatorScript>();
    }

    static void LoadIndicator(SceneObject holder, JsonElement record)
    {
        var made = record.MakeFromTemplate(holder, marker =>
        {
            // A template without the script still leaves its marker in the scene; only the
            // settings below are skipped.
            if (marker.Get<MissionIndicatorScript>() is not { } indicator)
                return;

            // Both colours are needed, or the template's own stay. Colour wants four numbers, so
            // [1, 0, 0] turns white and [1, 0, 0, 1] red.
            if (record.GetItems("INC") is [var calm, var alert, ..])
            {
                indicator.regularColor = calm.Colour();
                indicator.targetProximityColor = alert.Colour();
            }

            indicator.detectionRadius = record.GetFloat("INR", 15);
            indicator.maxFlashingTime = record.GetFloat("INF", 15);
            indicator.warnOncePerTarget = record.GetBool("INW");
            if (record.TryGetProperty("OFF", out var offsets))
                ApplyOffsets(marker, offsets);
        });
        // Thrown as InvalidDataException because Load catches that kind; later indicators and the
        // rules are then not read.
        if (made is null)
            throw new InvalidDataException($"There is no indicator '{record.Text("D")}'");
    }
}
