namespace Kestrova;

/// <summary>Nothing in the game uses this. A method of an object that a scene names by its path, with its arguments.</summary>
public sealed class ReferenceMethod(object target, string methodPath, params ReferenceProperty[] parameters)
{
    readonly MemberPath path = new(methodPath);

    public void Invoke() => path.Call(target, [.. parameters.Select(parameter => parameter.Value)]);
}
