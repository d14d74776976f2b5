namespace Kestrova;

/// <summary>A place on a road where a supply car stops, so that its technician can carry a crate to where it is needed.</summary>
public sealed class PickupAndDropScript : Component
{
    /// <summary>Where the crate goes.</summary>
    public SceneObject? m_detinationTransform { get => field.NullIfDestroyed(); set; }

    AgentPathFollowScript? m_PathFollow { get => field.NullIfDestroyed(); set; }

    [Message] void OnTriggerEnter(Contact contact)
    {
        var car = contact.Other;
        var isSupplyCar = car.Tag == "Vehicle" && TypeInfoScript.UnitTypeOf(car) == UnitType.LabRat;
        if (!isSupplyCar || car.Get<AgentPathFollowScript>() is not { } follower)
            return;

        if (m_detinationTransform?.Get<ResourceDropScript>() is not { } dropPlace || dropPlace.isCreateAlreadyDrop())   // the crate has nowhere to go, or is there already
            return;

        m_PathFollow = follower;
        follower.SetPickUpAndDrop(active: true, car.Position);   // stops the car
        car.Get<TechnicianControllerScript>()?.ActivateTechnician(this);
    }

    /// <summary>Lets the car drive on, as its technician is back.</summary>
    public void AttemptExit()
    {
        m_PathFollow?.SetPickUpAndDrop(active: false, default);
        m_PathFollow = null;
    }
}
