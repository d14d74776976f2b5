namespace Kestrova;

/// <summary>Nothing in the game uses this. Sorts objects by their names.</summary>
public sealed class TransformByName : Comparer<SceneObject>
{
    public override int Compare(SceneObject? a, SceneObject? b) =>
        string.Compare(a?.Name, b?.Name, StringComparison.InvariantCulture);
}

/// <summary>Sorts objects by their names, from the end of the alphabet.</summary>
public sealed class TransformByInverseName : Comparer<SceneObject>
{
    public override int Compare(SceneObject? a, SceneObject? b) =>
        string.Compare(b?.Name, a?.Name, StringComparison.InvariantCulture);
}
