namespace Kestrova;

/// <summary>A manager that outlives scenes, on an object of its own that is made when somebody first needs it.</summary>
public abstract class LastingManager<T> : SingletonManager<T> where T : LastingManager<T>, new()
{
    public static T Instance => Exists ? Get! : new SceneObject(typeof(T).Name).Add<T>();

    public static void Init() => _ = Instance;

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();
        base.OnCreated();
    }
}
