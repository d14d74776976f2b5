namespace Kestrova;

/// A component that exists once. A later one removes itself: with its object, unless the first sits on the same.
public abstract class SingletonManager<T> : Component where T : SingletonManager<T>
{
    static readonly Lone<T> lone = new();

    public static bool Exists => lone.It != null;

    /// The one there is. Its absence is reported: ask Exists first where it may be missing.
    public static T? Get
    {
        get
        {
            if (!Exists)
                Game.Current.Log.Error($"Unable to find singleton for {typeof(T).Name}");
            return lone.It;
        }
    }

    protected override void OnCreated()
    {
        if (lone.It is not { } first)
        {
            lone.It = (T)this;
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
