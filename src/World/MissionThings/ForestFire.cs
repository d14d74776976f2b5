namespace Kestrova.World;

/// <summary>A wood that has burnt for hours: black trunks in flames, and smoke over all of it.</summary>
public sealed class ForestFire : Component
{
    const float BurntShare = 0.9f;
    const float TreeHeat = 1.2f;

    /// <summary>Metres around its object in which all trees are burnt.</summary>
    public float Radius = 16;

    /// <summary>How many of the trees still burn high.</summary>
    public int Fires = 4;

    protected override void OnStarted()
    {
        var random = Game.Current.Random;
        var trees = Scene.ActiveObjects.Where(o => PropMeshes.IsPlant(o.Name)
            && Vector3.Distance(o.Position, Position) < Radius).ToList();
        foreach (var tree in trees)
            if (tree.Get<Model>() is { } model)
            {
                model.Burnt = BurntShare;
                model.Heat = TreeHeat;
            }

        for (var i = 0; i < Fires; i++)
        {
            var position = trees.Count > 0 ? trees[i * trees.Count / Fires].Position : Position;
            new SceneObject("Fire", Owner) { Position = position }.Add<Fire>(f =>
                {
                    f.Size = 1.6f + random.NextSingle() * 1.4f;
                    f.PrewarmSeconds = 20;
                    f.Seed = random.Next();
                });
        }
    }
}
