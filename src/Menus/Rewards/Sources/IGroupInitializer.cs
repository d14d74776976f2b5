namespace Kestrova;

/// <summary>Nothing in the game uses this. A reward that has to know its neighbours.</summary>
public interface IGroupInitializer
{
    bool IsInitialized { get; }
    void Initialize(IEnumerable<IGroupInitializer> rewards);
}
