namespace Kestrova;

/// A setting as it was shipped.
public class Data<T>
{
    public T? defaultValue;
}

/// A setting as it was shipped, and as it is now.
public class DoubleData<T> : Data<T>
{
    public T? currentValue;

    public virtual void SetDefault() { }
}
