namespace Kestrova;

/// Keeps an object that stands in several scenes: the first stays for good, the copies of later scenes go.
public sealed class SingletonEnforcer : Component
{
    static readonly Lone<SceneObject> lone = new();

    public static SceneObject? getCurrent() => lone.It;

    protected override void OnCreated()
    {
        if (lone.It != null)
        {
            Owner.Destroy();
            return;
        }
        lone.It = Owner;
        Owner.KeepAcrossScenes();
    }
}
