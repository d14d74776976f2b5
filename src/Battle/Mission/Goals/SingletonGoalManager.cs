/*
 * Creates one manager per type T on the first use of Self or InitializeSelf, and a new one after
 * ClearSelf has destroyed it.
 */
namespace Kestrova;

/// <summary>A manager that exists once, from its first use until the game starts over.</summary>
public abstract class SingletonGoalManager<T> : AbstractAchievementManager where T : SingletonGoalManager<T>, new()
{
    sealed class Slot
    {
        public T? Current;
    }

    static readonly PerGame<Slot> slot = new();

    public static T Self
    {
        get
        {
            InitializeSelf();
            return slot.Value.Current!;
        }
    }

    public static void InitializeSelf()
    {
        if (slot.Value.Current != null)
            return;

        // Stored before Init runs, so code in Init that asks for Self gets this instance instead
        // of making another.
        slot.Value.Current = new();
        slot.Value.Current.Init();
    }

    public static void ClearSelf()
    {
        slot.Value.Current?.Destroy();
        slot.Value.Current = null;
    }
}
