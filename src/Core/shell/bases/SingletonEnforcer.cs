namespace Kestrova;

/// Keeps an object that stands in several scenes: the first stays for good, the copies of later scenes go.
public sealed class SingletonEnforcer : Component
{
    sealed class Slot
    {
        public SceneObject? First { get => field.Live(); set; }
    }

    static readonly PerGame<Slot> slot = new();

    public static SceneObject? getCurrent() => slot.Value.First;

    protected override void OnCreated()
    {
        if (slot.Value.First != null)
        {
            Owner.Destroy();
            return;
        }
        slot.Value.First = Owner;
        Owner.KeepAcrossScenes();
    }
}
