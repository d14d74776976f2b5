namespace Kestrova;

/// <summary>Nothing in the game uses this. A value that stands somewhere in a scene, for components that are told what to work on.</summary>
public sealed partial class ReferenceProperty(Func<object?> read, Action<object?>? write = null)
{
    object? seen;

    public object? Value
    {
        get => read();
        set
        {
            seen = value;
            write?.Invoke(value);
        }
    }

    /// <summary>Whether the value has changed since this was last read, or the value last set. Null doesn't count as a change.</summary>
    public bool hasUpdated
    {
        get
        {
            if (read() is not { } current || current.Equals(seen))
                return false;

            seen = current;
            return true;
        }
    }
}
