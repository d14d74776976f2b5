namespace HVPlugins;

/// One of the platform's own plugin classes. It knows its methods by their names; a method without an answer gives null.
interface INativeClass
{
    object? Call(string method, object?[] arguments);
}
