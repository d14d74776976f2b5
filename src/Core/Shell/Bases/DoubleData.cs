namespace Kestrova;

/// <summary>Nothing in the game uses this. A setting as it was shipped.</summary>
public class Data<T>
{
    public T? defaultValue;
}

/// <summary>A setting as it was shipped, and as it is now.</summary>
public class DoubleData<T> : Data<T>
{
    public T? currentValue;

    public virtual void SetDefault() { }
}
