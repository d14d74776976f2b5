namespace Engine;

/// The only one of its kind at a time: whoever came last, until it is destroyed.
public sealed class Lone<T> where T : Entity
{
    sealed class Slot
    {
        public T? Held { get => field.Live(); set; }
    }

    readonly PerGame<Slot> slot = new();

    public T? It { get => slot.Value.Held; set => slot.Value.Held = value; }
}
