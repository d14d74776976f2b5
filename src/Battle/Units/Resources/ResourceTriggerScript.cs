namespace Kestrova;

/// <summary>A place where soldiers gather something.</summary>
public sealed class ResourceTriggerScript : WorkPlace
{
    /// <summary>Raised with the place and the amount.</summary>
    public static readonly Signal<Vector3, int> OnResourceGatherEvent = new();

    public float gatherTime = 5;

    /// <summary>How often there is something to gather.</summary>
    public int gatherMax = 1;

    /// <summary>How much there is to gather each time.</summary>
    public int gatherAmount = 1;
    public uint gatherLayer;
    public eResourceType gatherType;

    /// <summary>Where the unit stands while it gathers, relative to this object.</summary>
    public Vector3 gatherPosition;

    /// <summary>The object to which units turn while they gather.</summary>
    public SceneObject? gatherObject { get => field.NullIfDestroyed(); set; }

    bool isOpen;

    public int gatherCount { get; private set; }
    public float GatherFactor => timer / gatherTime;

    protected override Vector3 Spot => gatherPosition;

    protected override bool Accepts(SceneObject unit) => unit.Tag == "Soldier" && (gatherLayer & Layers.Mask(unit.Layer)) != 0;

    protected override float WorkTime(AgentTankPhysicsMoveScript unit) => gatherTime;

    protected override void SendToWork(AgentTankPhysicsMoveScript unit, Vector3 spot)
    {
        unit.m_AgentPathFollow?.SetAgentGathering(gather: true, spot);
        unit.Get<UIUnitScript>()?.SetGatherActive(this, true);
    }

    protected override void Release(AgentTankPhysicsMoveScript unit)
    {
        unit.m_AgentPathFollow?.SetAgentGathering(gather: false, default);
        unit.Get<UIUnitScript>()?.SetGatherActive(this, false);
    }

    /// <summary>Begins to gather. The first unit to do so opens the resource, which counts once.</summary>
    protected override void Begin(AgentTankPhysicsMoveScript unit)
    {
        unit.Send("OnUnitGatheringAnimInit", gatherObject);
        if (!isOpen)
            MessageManagerScript.IncStatEvent("ResourcesOpened", 1, UniqueUnitType.None);

        isOpen = true;
    }

    protected override void End(AgentTankPhysicsMoveScript unit) => unit.Send("OnUnitGatheringAnimEnd");

    protected override void Complete(AgentTankPhysicsMoveScript unit)
    {
        MessageManagerScript.IncStatEvent("ResourcesGathered", gatherAmount, UniqueUnitType.None);
        OnResourceGatherEvent.Raise(unit.Position, gatherAmount);
        timer = 0;
        isOpen = false;
        gatherCount++;
        if (gatherCount < gatherMax)
            return;

        EndWork();
        Owner.Active = false;
    }
}
