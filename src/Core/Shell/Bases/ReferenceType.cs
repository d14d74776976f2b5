namespace Kestrova;

/// <summary>Nothing in the game uses this. A class that data names, and one object of it, made when it is first needed.</summary>
public class ReferenceType<T>(string typeName = "") where T : class
{
    T? m_instance;

    public readonly string typeName = typeName;

    public Type? type => typeName.ToType();

    /// <summary>Throws for a name that isn't that of a T, before anything is made.</summary>
    public T instance => m_instance ??= type is { } targetType && targetType.IsAssignableTo(typeof(T))
        ? (T)Activator.CreateInstance(targetType)!
        : throw new InvalidCastException($"'{typeName}' is no {typeof(T).Name}.");

    /// <summary>False without a name. Otherwise makes <see cref="instance"/>, which throws for a wrong name.</summary>
    public bool isValid => typeName != "" && instance != null;

    public void Reset() => m_instance = null;
}
