namespace HVPlugins;

/// <summary>One of the platform's own plugin classes. It knows its methods by their names.</summary>
public interface INativeClass
{
    /// <summary>Null from methods that answer nothing.</summary>
    object? Call(string method, object?[] arguments);
}
