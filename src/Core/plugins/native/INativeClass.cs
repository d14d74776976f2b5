namespace HVPlugins;

/// One of the platform's own plugin classes. It knows its methods by their names.
public interface INativeClass
{
    /// Null from methods that answer nothing.
    object? Call(string method, object?[] arguments);
}
