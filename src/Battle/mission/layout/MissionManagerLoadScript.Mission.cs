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
        if (record.Items("RA") is { } alert)
            manager.m_AlertRule?.Load(Values(alert), Owner);

        manager.m_WinRules = Rules<WinRule>("RW");
        manager.m_LossRules = Rules<LossRule>("RL");
        manager.defaultWinPointRadius = record.Number("PRW");
        manager.defaultLossPointRadius = record.Number("PRL");
        manager.m_ScoreComboMultiplier = record.Whole("SCM", 1);
        manager.cameraZoomTo = record.Number("CZT");
        if (record.Items("CM") is { Length: > 1 } camera)
            camera.PutLocally(manager.mainCamera?.Owner);

        if (record.Items("CLA") is { Length: 2 } aim)
            aim.Put(manager.cameraLookAt);

        T[] Rules<T>(string key) where T : Rule, new() => [.. record.Items(key)?.Select(values =>
        {
            var rule = new T();
            if (values.Items() is { } list)
                rule.Load(Values(list), Owner);

            return rule;
        }) ?? []];
    }

    /// <summary>Turns a record into what rules read: texts, and lists of texts.</summary>
    static List<object?> Values(JsonElement[] list) =>
        [.. list.Select(object? (value) => value.Items() is { } inner ? Values(inner) : value.AsText())];

    void LoadMarkers(MissionManagerScript manager, JsonElement record)
    {
        if (manager.occlusionArea is { } area)
        {
            var settings = record.Items("OCC") is { Length: 4 } list ? list : null;
            area.Owner.Active = settings != null;
            settings?.Put(area.Owner);
            if (settings != null)
            {
                area.size = settings[2].Vector();
                area.center = settings[3].Vector();
            }
        }

        if (manager.killTriggers is { } floor)
            foreach (var volume in record.Records("KT"))
                volume.Make(floor, made =>
                {
                    volume.AddBox(made, always: true);
                    made.Add<KillTriggerScript>();
                });

        if (manager.indicators is { } indicators)
            foreach (var indicator in record.Records("INS"))
                LoadIndicator(indicators, indicator);

        if (manager.gifts is { } gifts)
            foreach (var gift in record.Items("GF") ?? [])
                gift.Make(gifts);

        manager.missionIndicator = manager.indicators?.FindPart(record.Text("INM"))?.Get<MissionIndicatorScript>();
    }

    static void LoadIndicator(SceneObject holder, JsonElement record)
    {
        var made = record.MakeFromTemplate(holder, marker =>
        {
            if (marker.Get<MissionIndicatorScript>() is not { } indicator)
                return;

            if (record.Items("INC") is [var calm, var alert, ..])
            {
                indicator.regularColor = calm.Colour();
                indicator.targetProximityColor = alert.Colour();
            }

            indicator.detectionRadius = record.Number("INR", 15);
            indicator.maxFlashingTime = record.Number("INF", 15);
            indicator.warnOncePerTarget = record.Flag("INW");
            if (record.TryGetProperty("OFF", out var offsets))
                Shift(marker, offsets);
        });
        if (made is null)
            throw new InvalidDataException($"There is no indicator '{record.Text("D")}'");
    }
}
