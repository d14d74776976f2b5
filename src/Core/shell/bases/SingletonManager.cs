namespace Kestrova;

/// <summary>A component that exists once. A later one removes itself: with its object, unless the first sits on the same.</summary>
public abstract class SingletonManager<T> : Component where T : SingletonManager<T>
{
    static readonly CurrentInstance<T> instance = new();

    public static bool Exists => instance.It != null;

    /// <summary>Logs an error when there is none: ask `Exists` first where it may be missing.</summary>
    public static T? Get
    {
        get
        {
            if (!Exists)
                Game.Current.Log.Error($"Unable to find singleton for {typeof(T).Name}");

            return instance.It;
        }
    }

    protected override void OnCreated()
    {
        if (instance.It is not { } first)
        {
            instance.It = (T)this;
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
