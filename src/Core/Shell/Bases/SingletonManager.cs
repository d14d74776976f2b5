namespace Kestrova;

/// <summary>A component that exists once. A second one destroys its object, or only itself if the first is on the same object.</summary>
public abstract class SingletonManager<T> : Component where T : SingletonManager<T>
{
    static readonly CurrentInstance<T> instance = new();

    public static bool Exists => instance.Value != null;

    /// <summary>The one instance. Logs an error when there is none: ask <see cref="Exists"/> first where it may be missing.</summary>
    public static T? Get
    {
        get
        {
            if (!Exists)
                Game.Current.Log.Error($"Unable to find singleton for {typeof(T).Name}");

            return instance.Value;
        }
    }

    protected override void OnCreated()
    {
        if (instance.Value is not { } first)
        {
            instance.Value = (T)this;
            return;
        }

        if (Build.IsDevelopment)
            Game.Current.Log.Error($"Appears to be two instances of {typeof(T).Name}.  Only one is allowed");

        if (first.Owner == Owner)
            Destroy();
        else
            Owner.Destroy();
    }
}
