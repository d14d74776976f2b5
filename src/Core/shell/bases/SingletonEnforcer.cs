namespace Kestrova;

/// <summary>Nothing in the game uses this. Keeps an object that stands in several scenes: the first stays for good, the copies of later scenes go.</summary>
public sealed class SingletonEnforcer : Component
{
    static readonly CurrentInstance<SceneObject> instance = new();

    public static SceneObject? getCurrent() => instance.It;

    protected override void OnCreated()
    {
        if (instance.It != null)
        {
            Owner.Destroy();
            return;
        }

        instance.It = Owner;
        Owner.KeepAcrossScenes();
    }
}
