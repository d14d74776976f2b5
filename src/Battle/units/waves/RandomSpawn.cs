namespace Kestrova;

/// <summary>A kind of unit that may come, and how often it does compared with others.</summary>
public readonly record struct RandomSpawn(Template spawnTemplate, float weight)
{
    /// <summary>Draws a unit; null from an empty list.</summary>
    public static Template? Draw(RandomSpawn[] from)
    {
        if (from.Length == 0)
            return null;

        var drawn = Game.Current.Random.NextSingle() * from.Sum(one => one.weight);
        foreach (var one in from)
            if ((drawn -= one.weight) <= 0)
                return one.spawnTemplate;

        Game.Current.Log.Note("DID NOT FIND A RAND SPAWN: Spawn the First guy in the random list");
        return from[0].spawnTemplate;
    }
}
