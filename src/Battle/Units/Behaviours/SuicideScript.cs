namespace Kestrova;

/// <summary>Nothing in the game uses this. Kills its own unit when that touches a target, or when its time is up.</summary>
public sealed class SuicideScript : Component
{
    /// <summary>Seconds; 0: no limit.</summary>
    public float m_LifeSpan;

    public List<LayerType> TargetLayerList = [];

    bool isSucideStarted;

    protected override void OnEnabled()
    {
        isSucideStarted = false;
        if (m_LifeSpan > 0)
            After(m_LifeSpan, EndLife);
    }

    protected override void OnDisabled() => CancelCall(EndLife);

    void EndLife() => Send("OnCharacterDoneSuicide");

    [Message] void OnCollisionEnter(Contact contact)
    {
        var layer = contact.Other.Layer;
        if (isSucideStarted || !TargetLayerList.Contains((LayerType)layer))
            return;

        isSucideStarted = true;
        EndLife();
        Game.Current.Log.Warn($"OnCollisionEnter : {layer}");
    }
}
