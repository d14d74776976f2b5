namespace Kestrova;

/// <summary>Nothing in the game uses this. Shows objects while a value says so.</summary>
public sealed class ComponentActivator : Component
{
    /// <summary>The object is shown while both values read the same, in any letter case.</summary>
    public sealed record Record(SceneObject referenceObject, ReferenceProperty property, ReferenceProperty value);

    public readonly List<Record> records = [];

    protected override void OnEnabled() => UpdatePanel();
    protected override void OnAfterFrame() => UpdatePanel();

    void UpdatePanel()
    {
        foreach (var (shown, property, value) in records)
        {
            var hasUpdated = property.hasUpdated | value.hasUpdated;   // asks both, or a change would count again
            if (hasUpdated && property.Value is { } actual && value.Value is { } expected)
                shown.Active = $"{actual}".Equals($"{expected}", StringComparison.OrdinalIgnoreCase);
        }
    }
}
