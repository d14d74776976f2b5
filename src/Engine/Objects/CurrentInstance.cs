namespace Engine;

/// <summary>Holds the current instance of a class: the last one that was set, until it is destroyed.</summary>
public sealed class CurrentInstance<T> where T : Entity
{
    sealed class Slot
    {
        public T? Held { get => field.NullIfDestroyed(); set; }
    }

    readonly PerGame<Slot> slot = new();

    public T? Value { get => slot.Value.Held; set => slot.Value.Held = value; }
}
