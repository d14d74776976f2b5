namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets all models of its object stand still for good once they have found their places: those are drawn faster.</summary>
public sealed class BatchingUtil : Component
{
    protected override void OnStarted() => After(2, Batch);

    void Batch() => Owner.GetAllBelow<Model>(inactiveToo: true).ForEach(model => model.Moves = false);
}
