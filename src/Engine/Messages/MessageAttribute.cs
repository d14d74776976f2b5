namespace Engine;

/// <summary>Marks a method that other components and data files may reach by its name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MessageAttribute : Attribute;
