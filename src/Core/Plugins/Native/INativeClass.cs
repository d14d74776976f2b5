namespace HVPlugins;

/// <summary>One of the platform's own plugin classes. Its methods are called by their names.</summary>
public interface INativeClass
{
    /// <summary>Returns null for methods without a result.</summary>
    object? Call(string method, object?[] arguments);
}
