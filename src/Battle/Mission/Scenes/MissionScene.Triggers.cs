namespace Kestrova;

public sealed partial class MissionScene
{
    void Add(PlannedTrigger trigger)
    {
        var actions = trigger.Do.Select(action => new TriggerAction
        {
            m_Action = action.Do, m_Parameter = action.Text, m_Delay = action.After, m_ReferenceList = FindOrCreateObjects(MapSpots.FromNames(action.On)),
        }).ToArray();
        if (trigger.Seen is { } stage)
            actions = CreateStage(stage, actions);

        if (trigger.Won)
            new SceneObject("Trigger").Add<VictoryTrigger>(t => t.m_TriggerActions = actions);
        else if (trigger is { In: null, Once.Count: 0 })
            AddMoment(trigger, actions);
        else if (trigger.In is null)
            new SceneObject("Trigger").Add<MissionStatTriggerScript>(t =>
            {
                t.m_TriggerActions = actions;
                t.m_TriggerConditions = [.. trigger.Once.Select(condition =>
                    new StatTriggerCondition { m_StatKey = condition.Key, m_TriggerThreshold = condition.Value })];
            });
        else
            foreach (var spot in FindOrCreateObjects(trigger.In))
            {
                var volume = new SceneObject("Trigger") { Position = spot.Position, Layer = Layers.IndexOf("Trigger") };
                volume.Add<BoxCollider>(box => { box.Size = new(trigger.Size); box.IsTrigger = true; });
                volume.Add<MissionTriggerScript>(t =>
                {
                    t.m_TriggerActions = actions;
                    t.m_TriggerCondition = new()
                    {
                        m_UnitType = trigger.Unit, m_Layer = Layers.Mask(trigger.Side), m_TriggerDelay = trigger.Delay,
                        m_TriggerThreshold = trigger.After, m_TriggerLimit = trigger.After + trigger.Times,   // numbers of units
                    };
                });
            }
    }

    void AddMoment(PlannedTrigger trigger, TriggerAction[] actions)
    {
        var wave = trigger.Wave is { } name ? wavesByName.GetValueOrDefault(name) : null;
        if (trigger.Wave != null && wave is null)
            LogFault($"there is no wave '{trigger.Wave}'");
        else
            new SceneObject("Trigger").Add<MomentTrigger>(t =>
            {
                t.m_TriggerActions = actions;
                t.Wave = wave;
                t.Halved = trigger.Halved is { } things ? FindOrCreateObjects(things) : null;
                t.Second = trigger.Second ?? 0;
            });
    }

    /// <summary>Splits a trigger's actions: messages come at once, a <see cref="SetPiece"/> holds the others back until the player looks.</summary>
    TriggerAction[] CreateStage(MapSpots location, TriggerAction[] actions)
    {
        var stage = new SceneObject("Stage") { Position = FindOrCreateObject(location, "Stage").Position };
        stage.Add<SetPiece>(piece => piece.m_TriggerActions = Array.FindAll(actions, action => action.m_Action != MissionAction.ShowHUDMessage));
        return
        [
            .. actions.Where(action => action.m_Action == MissionAction.ShowHUDMessage),
            new() { m_Action = MissionAction.SendMessage, m_Parameter = "OnCalled", m_ReferenceList = [stage] },
        ];
    }
}
