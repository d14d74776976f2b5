namespace Kestrova;

/// <summary>A place at which one unit at a time does a job. Others that come wait for their turn; a unit that leaves or dies hands the job on.</summary>
public abstract class WorkPlace : Component
{
    /// <summary>Square of the distance in metres within which a unit is at the spot.</summary>
    const float SpotDistanceSquared = 2;

    /// <summary>Square of the distance in metres within which the next unit is called.</summary>
    const float CallDistanceSquared = 999;
    const float CallInterval = 0.5f;

    protected readonly List<AgentTankPhysicsMoveScript> unitsInside = [];
    protected float timer;

    /// <summary>The collider's radius, but compared with the square of a distance: 10 reaches 3.2 metres.</summary>
    float range;

    bool isAtWork;

    /// <summary>The one unit that does the job now; null when nobody does.</summary>
    public AgentTankPhysicsMoveScript? unitGathering { get => field.NullIfDestroyed(); private set; }
    public bool GatherActive => unitGathering != null;

    /// <summary>Where the unit stands, relative to the place.</summary>
    protected abstract Vector3 Spot { get; }

    protected abstract bool Accepts(SceneObject unit);

    /// <summary>Seconds that the job takes this unit.</summary>
    protected abstract float WorkTime(AgentTankPhysicsMoveScript unit);

    protected abstract void SendToWork(AgentTankPhysicsMoveScript unit, Vector3 spot);
    protected abstract void Release(AgentTankPhysicsMoveScript unit);
    protected abstract void Begin(AgentTankPhysicsMoveScript unit);
    protected abstract void End(AgentTankPhysicsMoveScript unit);

    /// <summary>
    /// Takes the result of a job that is done. Must set <see cref="timer"/> to 0 for another round, or call <see cref="EndWork"/>; otherwise this is called
    /// again in each frame.
    /// </summary>
    protected abstract void Complete(AgentTankPhysicsMoveScript unit);

    protected override void OnCreated() => range = Get<SphereCollider>()?.Radius ?? 0;

    [Message] void OnTriggerEnter(Contact contact) => AttemptEnter(contact.Other);

    [Message] void OnTriggerExit(Contact contact)
    {
        if (contact.Other.Get<AgentTankPhysicsMoveScript>() is { } unit)
            AttemptExit(unit);
    }

    void AttemptEnter(SceneObject o)
    {
        if (!Accepts(o) || o.Get<AgentTankPhysicsMoveScript>() is not { } unit || unitsInside.Contains(unit))
            return;

        unitsInside.Add(unit);
        if (unitsInside.Count > 1)
            return;

        if (MayWork(unit))
            SetUnitGathering(unit);

        StartTask(RunWorkLoop());
    }

    void AttemptExit(AgentTankPhysicsMoveScript unit)
    {
        if (!unitsInside.Contains(unit))
            return;

        if (unit == unitGathering)
            SetUnitGathering(null);

        unitsInside.Remove(unit);
        if (unitsInside.Count == 0)
            EndWork();
        else if (unitGathering is null)
            SetUnitGathering(GetClosestUnit());
    }

    /// <summary>Ends the work: nobody is left, or there is nothing more to do.</summary>
    protected void EndWork()
    {
        SetUnitGathering(null);
        unitsInside.Clear();
        timer = 0;
        StopTasks();
    }

    bool MayWork(AgentTankPhysicsMoveScript unit) => unit.m_AgentPathFollow?.GetAgentGatheringValid(Position, range) == true;

    AgentTankPhysicsMoveScript? GetClosestUnit()
    {
        var spot = Owner.ToWorld(Spot);
        return unitsInside.Where(unit => Vector3.DistanceSquared(unit.Position, spot) < CallDistanceSquared && MayWork(unit))
            .MinBy(unit => Vector3.DistanceSquared(unit.Position, spot));
    }

    void SetUnitGathering(AgentTankPhysicsMoveScript? unit)
    {
        if (unitGathering is { } before)
        {
            StopWork(before);
            Release(before);
        }

        unitGathering = unit;
        timer = 0;
        if (unit != null)
            SendToWork(unit, Owner.ToWorld(Spot));
    }

    void StopWork(AgentTankPhysicsMoveScript unit)
    {
        if (isAtWork)
            End(unit);

        isAtWork = false;
    }

    Steps RunWorkLoop()
    {
        while (unitsInside.Count > 0)
        {
            for (var i = unitsInside.Count - 1; i >= 0; i--)
                if (unitsInside[i] is { IsGone: true } or { Owner.ActiveInScene: false } or { m_Dead: true })
                    AttemptExit(unitsInside[i]);

            if (unitGathering is { } unit)
                Work(unit);
            else if (unitsInside.Count > 0)
            {
                yield return Seconds(CallInterval);
                SetUnitGathering(GetClosestUnit());
            }

            yield return NextFrame;
        }
    }

    void Work(AgentTankPhysicsMoveScript unit)
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        if (!MayWork(unit))
        {
            SetUnitGathering(null);
            return;
        }

        if (Vector3.DistanceSquared(unit.Position, Owner.ToWorld(Spot)) >= SpotDistanceSquared)
        {
            if (!isAtWork)
                return;

            StopWork(unit);
            timer = 0;
            return;
        }

        if (!isAtWork)
            Begin(unit);

        isAtWork = true;
        timer += Time.Delta;
        if (timer >= WorkTime(unit))
            Complete(unit);
    }
}
