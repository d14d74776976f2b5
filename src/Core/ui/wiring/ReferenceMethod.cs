namespace Kestrova;

/// Nothing in the game uses this. A method of an object that a scene names by its path, with its arguments.
public sealed class ReferenceMethod(object target, string methodPath, params ReferenceProperty[] parameters)
{
    readonly MemberPath way = new(methodPath);

    public void Invoke() => way.Call(target, [.. parameters.Select(parameter => parameter.Value)]);
}
