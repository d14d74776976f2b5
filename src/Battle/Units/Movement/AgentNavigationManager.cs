/*
 * On creation, registers itself as the shared instance and fills the list from which
 * AgentPathFollowScript draws at random for units without an assigned destination.
 */
namespace Kestrova;

/// <summary>Knows the places to which units of this scene go when they have nowhere else to go.</summary>
public sealed class AgentNavigationManager : Component
{
    static readonly CurrentInstance<AgentNavigationManager> instance = new();

    public static AgentNavigationManager? Instance => instance.Value;

    public SceneObject[] listOfDestinations = [];

    public bool HasDestinations => listOfDestinations.Length > 0;

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Game.Current.Log.Error($"There is another {nameof(AgentNavigationManager)}: {Owner.Name} is destroyed.");
            Owner.Destroy();
            return;
        }

        instance.Value = this;
        LoadAllDestinations();
    }

    /// <summary>
    /// Copies the tagged objects into an array, so ones added later count only after another call.
    /// </summary>
    public void LoadAllDestinations() => listOfDestinations = [.. Scene.FindAllByTag("AgentDestination")];

    /// <summary>
    /// Throws on an empty list, so callers check HasDestinations first.
    /// </summary>
    public SceneObject GetDestination() => listOfDestinations[Game.Current.Random.Next(listOfDestinations.Length)];
}
