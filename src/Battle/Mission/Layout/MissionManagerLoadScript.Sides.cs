/*
 * Builds one side of the mission under the holders of its group. LoadSetup works in the order of
 * dependence: destinations, spawns and path points first, then the spawners and units that refer
 * to them, and last the triggers that refer to spawners and units. Places carries these lists from
 * step to step, and the records name objects by position in them, so both the order of steps and
 * the order within a list matter. Units come from templates, and their records change only the
 * parts they name.
 */
using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. A side: where it comes from, its paths, its units and what they set off.</summary>
public sealed partial class MissionManagerLoadScript
{
    /// <summary>One side's objects; its records refer to them by index.</summary>
    sealed class Places
    {
        public readonly List<SceneObject> Destinations = [];
        public readonly List<SceneObject> Spawns = [];
        public readonly List<SceneObject> Nodes = [];
        /// <summary>
        /// Entries without TR make no spawner and take no index.
        /// </summary>
        public readonly List<SceneObject> Spawners = [];
        /// <summary>
        /// Holds only units that could be made. If the second of three has no template, index 1 is
        /// the third.
        /// </summary>
        public readonly List<SceneObject> Units = [];
    }

    public void LoadSetup(MissionManagerInitGroup group, JsonElement? section)
    {
        if (section is not { } side)
            return;

        var places = new Places();
        // Make is lazy; AddRange runs through it and so creates the objects here, before anything
        // refers to them.
        places.Destinations.AddRange(Make("D", group.objDest));
        places.Spawns.AddRange(Make("SP", group.objSpawns));
        // Without a holder the list stays empty, and the steps below go on with no points to refer
        // to.
        if (group.objPaths is { } pathParent)
            LoadPaths(pathParent, side, places.Nodes);

        if (group.objSpawners is { } spawnerParent)
            LoadSpawners(spawnerParent, side, places);

        if (group.objPrefabs is { } unitParent)
            foreach (var unit in side.Records("PF"))
                if (LoadUnit(unitParent, unit, places) is { } made)
                    places.Units.Add(made);

        if (group.objTriggers is { } triggerParent)
            foreach (var volume in side.Records("TGS"))
                volume.CreateObject(triggerParent, made =>
                {
                    volume.AddBox(made);
                    // A volume without TG stays a box that sets nothing off.
                    if (volume.TryGetProperty("TG", out var trigger))
                        MissionTriggerData.Load(made, trigger, places.Spawners, places.Units);
                });

        IEnumerable<SceneObject> Make(string key, SceneObject? holder) =>
            holder is null ? [] : side.GetItems(key)?.Select(record => record.CreateObject(holder)) ?? [];
    }

    static void LoadSpawners(SceneObject holder, JsonElement side, Places places)
    {
        foreach (var entry in side.Records("SPR"))
            if (entry.TryGetProperty("TR", out var transform))
                places.Spawners.Add(transform.CreateObject(holder, made =>
                {
                    // Off unless A is 1, so a missing A also switches it off. For units a missing
                    // A keeps the template's state.
                    made.Active = entry.GetBool("A");
                    if (entry.TryGetProperty("SPR", out var older))
                        LoadOlderSpawner(made, older.RequireRecord(), places);

                    if (entry.TryGetProperty("ASP", out var spawner))
                        LoadSpawner(made, spawner.RequireRecord(), places);
                }));

        // A second loop, because a spawner may be followed by one that is made after it.
        foreach (var spawner in holder.GetAllBelow<WaveSpawnerScript>())
            spawner.InitNext(holder);   // finds the spawners that follow by their names
    }

    static void LoadOlderSpawner(SceneObject target, JsonElement record, Places places) =>
        WaveSpawnerData.Load(target, record, places.Destinations, places.Spawns, places.Nodes);

    static void LoadSpawner(SceneObject target, JsonElement record, Places places) =>
        AgentWaveSpawnerData.Load(target, record, places.Destinations, places.Spawns, places.Nodes);

    /// <summary>
    /// Gives null if no unit is made from the template; LoadSetup then leaves the record out and
    /// goes on.
    /// </summary>
    static SceneObject? LoadUnit(SceneObject holder, JsonElement record, Places places) => record.MakeFromTemplate(holder, unit =>
    {
        // Can only switch off: with A as 1, or with no A, the unit stays as its template has it.
        if (record.Has("A") && record.GetInt("A", 0) == 0)
            unit.Active = false;

        // The 1 is for a value that can't be read as a number. A missing key never gets this far,
        // as Change skips it.
        Set<HealthScript>("HM", health => health.m_HealthMax = record.GetFloat("HM", 1));
        Set<HealthScript>("HAM", health => health.m_HealthReactiveArmorMax = record.GetFloat("HAM", 1));
        // The unit's own type is the default, so an unreadable name changes nothing.
        Set<TypeInfoScript>("TIT", type => type.m_UnitType = record.EnumValue("TIT", type.m_UnitType));
        Set<UIUnitScript>("UUE", mark => mark.On = record.GetBool("UUE"));
        Set<MovementEffectsScript>("MEE", effects => effects.On = record.GetBool("MEE"));

        // Unlike GetBool, this takes an unreadable value as yes.
        SetBelow<AITargetSelectionScript>("ATE", eyes => eyes.On = record.GetInt("ATE", 1) == 1);
        SetBelow<AITargetSelectionScript>("ATR", eyes => eyes.m_Range = record.GetFloat("ATR"));
        SetBelow<AITargetSelectionScript>("ATD", eyes => eyes.m_InitialTargetUpdateDelay = record.GetFloat("ATD"));
        // Read as a signed number and then cast, so the top bit has to be written as a negative
        // number: -1 sets all 32 bits, unless overflow checks are on.
        SetBelow<AITargetSelectionScript>("ATL", eyes => eyes.m_TargetLayer = (uint)record.GetInt("ATL", 0));
        SetBelow<AIFaceTargetScript>("AIFY", body => body.m_MultY = record.GetFloat("AIFY", 1));
        // GetProperty finds the key here, because Change has tested for it. A value that is no
        // record throws and ends the load.
        SetBelow<AgentPathFollowScript>("AGF", follow =>
            AgentPathFollowData.Load(follow, record.GetProperty("AGF").RequireRecord(), places.Destinations));
        SetBelow<AIPathFollowScript>("AIF", follow =>
            AIPathFollowData.Load(follow, record.GetProperty("AIF").RequireRecord(), places.Nodes));
        SetBelow<AITankPhysicsMoveScript>("ATPE", mover => mover.On = record.GetBool("ATPE"));
        SetBelow<AITankPhysicsMoveScript>("ATPC", mover => mover.m_CollisionLookAhead = record.GetFloat("ATPC"));
        SetBelow<AITankPhysicsMoveScript>("ATPF", mover => mover.m_MinFollowDistance = record.GetFloat("ATPF"));
        SetBelow<NavAgent>("NAS", agent => agent.Speed = record.GetFloat("NAS", agent.Speed));

        ForParts("SPR", (part, spawner) => LoadOlderSpawner(part, spawner, places));
        ForParts("ASP", (part, spawner) => LoadSpawner(part, spawner, places));
        if (record.TryGetProperty("OFF", out var offsets))
            ApplyOffsets(unit, offsets);

        void Set<T>(string key, Action<T> set) where T : class => Change(key, unit.Get<T>(), set);
        void SetBelow<T>(string key, Action<T> set) where T : class => Change(key, unit.GetBelow<T>(inactiveToo: true), set);

        // What the record doesn't name is as in the template.
        void Change<T>(string key, T? part, Action<T> set) where T : class
        {
            // Skips both a missing key and a template without that part, so one record format fits
            // units of different make.
            if (part != null && record.Has(key))
                set(part);
        }

        void ForParts(string key, Action<SceneObject, JsonElement> load)
        {
            // Without PAR the spawner goes on the unit itself. A PAR that no part answers to is
            // skipped, not put on the unit.
            foreach (var partRecord in record.Records(key))
                if ((partRecord.Has("PAR") ? unit.FindPart(partRecord.Text("PAR")) : unit) is { } part)
                    load(part, partRecord);
        }
    });

    static void ApplyOffsets(SceneObject unit, JsonElement offsets)
    {
        // Each key is the name of a part. Names that aren't found, and parts without the script,
        // are passed over.
        if (offsets.ValueKind == JsonValueKind.Object)
            foreach (var offset in offsets.EnumerateObject())
                unit.FindPart(offset.Name)?.Get<ChildOffsetScript>()?.Load(offset.Value);
    }
}
