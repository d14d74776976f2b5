namespace Kestrova;

/// <summary>A manager that exists once, from its first use until the game starts over.</summary>
public abstract class AchievementManager<T> : AbstractAchievementManager where T : AchievementManager<T>, new()
{
    sealed class Slot
    {
        public T? Only;
    }

    static readonly PerGame<Slot> slot = new();

    public static T Self
    {
        get
        {
            InitializeSelf();
            return slot.Value.Only!;
        }
    }

    public static void InitializeSelf()
    {
        if (slot.Value.Only != null)
            return;

        slot.Value.Only = new();
        slot.Value.Only.Init();
    }

    public static void ClearSelf()
    {
        slot.Value.Only?.Destroy();
        slot.Value.Only = null;
    }
}
