namespace Kestrova;

/// <summary>Nothing in the game uses this. A reward that is initialized together with the others of its group; it initializes none of them.</summary>
public interface IGroupInitializer
{
    bool IsInitialized { get; }
    void Initialize(IEnumerable<IGroupInitializer> rewards);
}
