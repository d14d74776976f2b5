namespace Kestrova;

/// <summary>A kind of unit that may come, and how often it does compared with others.</summary>
public readonly record struct RandomSpawn(Template spawnTemplate, float weight)
{
    /// <summary>Picks a unit at random; null from an empty list.</summary>
    public static Template? PickTemplate(RandomSpawn[] spawns)
    {
        if (spawns.Length == 0)
            return null;

        var remainingWeight = Game.Current.Random.NextSingle() * spawns.Sum(spawn => spawn.weight);
        foreach (var spawn in spawns)
        {
            remainingWeight -= spawn.weight;
            if (remainingWeight <= 0)
                return spawn.spawnTemplate;
        }

        Game.Current.Log.Note("DID NOT FIND A RAND SPAWN: Spawn the First guy in the random list");
        return spawns[0].spawnTemplate;
    }
}
