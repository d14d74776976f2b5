namespace Kestrova;

/// <summary>A space in which the first shot makes people panic.</summary>
public abstract class PanicTrigger : Component
{
    protected bool panicActivated;

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (contact.Other.Get<ProjectileScript>() != null)
            ActivatePanic();
    }

    public void ActivatePanic()
    {
        if (panicActivated || !CanPanic)
            return;

        panicActivated = true;
        Panic();
    }

    protected virtual bool CanPanic => true;
    protected abstract void Panic();

    /// <summary>Sets off the panic of a place that a shot has struck.</summary>
    internal static void Alarm(SceneObject target) => target.Get<PanicTrigger>()?.ActivatePanic();
}
