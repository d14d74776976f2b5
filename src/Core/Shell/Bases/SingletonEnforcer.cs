namespace Kestrova;

/// <summary>Nothing in the game uses this. Keeps an object that stands in several scenes: the first stays for good, the copies of later scenes go.</summary>
public sealed class SingletonEnforcer : Component
{
    static readonly CurrentInstance<SceneObject> instance = new();

    public static SceneObject? getCurrent() => instance.Value;

    protected override void OnCreated()
    {
        if (instance.Value != null)
        {
            Owner.Destroy();
            return;
        }

        instance.Value = Owner;
        Owner.KeepAcrossScenes();
    }
}
