namespace Kestrova;

/// <summary>A place where a unit of one kind sets down a crate. The noise wakes the infected.</summary>
public sealed class ResourceDropScript : WorkPlace
{
    /// <summary>The kind of unit that sets the crate down.</summary>
    public UnitType DropUnitType;

    public eResourceDropType dropType;
    public Vector3 dropPosition;

    /// <summary>The crate, out of sight until it is there.</summary>
    public SceneObject? dropObject { get => field.NullIfDestroyed(); set; }

    /// <summary>Whether the crate has been set down.</summary>
    public bool isCreateAlreadyDrop() => dropObject is { Active: true };

    protected override Vector3 Spot => dropPosition;

    protected override bool Accepts(SceneObject unit) =>
        !isCreateAlreadyDrop() && unit.Get<TypeInfoScript>()?.m_UnitType == DropUnitType;

    protected override float WorkTime(AgentTankPhysicsMoveScript unit) =>
        unit.soldierController is { } soldier ? soldier.LengthOf(soldier.m_DropEntryClip) : 0;

    protected override void SendToWork(AgentTankPhysicsMoveScript unit, Vector3 spot) =>
        unit.m_AgentPathFollow?.SetAgentDropingCrate(active: true, spot, delay: 0);

    protected override void Release(AgentTankPhysicsMoveScript unit) =>
        unit.m_AgentPathFollow?.SetAgentDropingCrate(active: false, default, delay: 0.01f);

    protected override void Begin(AgentTankPhysicsMoveScript unit) => unit.Send("OnUnitDropingAnimInit", dropObject);
    protected override void End(AgentTankPhysicsMoveScript unit) => unit.Send("OnUnitDropingAnimEnd");

    protected override void Complete(AgentTankPhysicsMoveScript unit)
    {
        MessageManagerScript.ToggleFrenzyMode(true);   // switches the noise meter on
        MissionManagerScript.Instance?.ActiateCutScene(CutSceneID.FrenzyMode_Intro);
        if (dropObject is { } crate)
            crate.Active = true;

        EndWork();
    }
}
