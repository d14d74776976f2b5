namespace Kestrova;

/// <summary>The spawners that wait, switched off, until the one before them has nobody left to send.</summary>
static class SpawnerChain
{
    /// <summary>Puts the spawners with these names before those that wait already.</summary>
    public static List<WaveSpawnerScript?> Join(List<WaveSpawnerScript?> next, IEnumerable<WaveSpawnerName> names)
    {
        foreach (var name in names)
            if (Scene.FindByPath($"{name}")?.Get<WaveSpawnerScript>() is { } namedSpawner)
            {
                namedSpawner.m_NextWaveSpawnerList.AddRange(next);
                next = [namedSpawner];
            }

        return next;
    }

    public static void SwitchOff(List<WaveSpawnerScript?> next)
    {
        foreach (var entry in next)
            if (entry.NullIfDestroyed() is { } spawner)
                spawner.Owner.Active = false;
    }

    /// <summary>Wakes the spawners that wait, or tells the mission once that nobody comes any more.</summary>
    public static void HandOver(List<WaveSpawnerScript?> next, Component from, ref bool signalWhenExhausted)
    {
        var hasWoken = false;
        foreach (var entry in next)
            if (entry.NullIfDestroyed() is { Owner.Active: false } spawner)
            {
                spawner.Owner.Active = true;
                hasWoken = true;
            }

        if (hasWoken || !signalWhenExhausted)
            return;

        signalWhenExhausted = false;
        MessageManagerScript.NamedEvent("OnSpawnsExhausted", Layers.NameOf(from.Owner.Layer));
    }
}
