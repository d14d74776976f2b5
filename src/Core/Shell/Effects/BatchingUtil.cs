namespace Kestrova;

/// <summary>Nothing in the game uses this. Makes all models of its object static after two seconds, since static models are drawn faster.</summary>
public sealed class BatchingUtil : Component
{
    protected override void OnStarted() => After(2, Batch);

    void Batch() => Owner.GetAllBelow<Model>(inactiveToo: true).ForEach(model => model.Moves = false);
}
