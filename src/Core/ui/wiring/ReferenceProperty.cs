namespace Kestrova;

/// A value that stands somewhere in a scene, for components that are told what to work on.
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

    /// Whether there is another value than when somebody last asked or wrote. None doesn't count as one.
    public bool hasUpdated
    {
        get
        {
            if (read() is not { } now || now.Equals(seen))
                return false;
            seen = now;
            return true;
        }
    }
}
