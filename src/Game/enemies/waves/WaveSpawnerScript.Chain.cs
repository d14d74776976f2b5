/*
 * Links spawners into a chain. InitNext turns names into followers and must run before
 * JoinNamedSpawners, whose result it would overwrite; HandOver wakes the followers that
 * DeactivateNextWaveSpawner put to sleep. If it wakes none, it may report the layer's spawns as
 * exhausted.
 */
namespace Kestrova;

/// Spawners wait for the one before them.
public sealed partial class WaveSpawnerScript
{
    public List<WaveSpawnerScript?> m_NextWaveSpawnerList = [];

    /// Names below the parent that InitNext gets.
    public List<string>? m_NextWaveSpawnerNameList;
    public List<WaveSpawnerName> m_NextWaveSpawnerFindByNameList = [];

    public void InitNext(SceneObject parent)
    {
        if (m_NextWaveSpawnerNameList is not { } names)
            return;
        // An object without a spawner leaves a null here, which the later loops skip.
        m_NextWaveSpawnerList = [.. names.Where(name => name != "").Select(parent.FindDeep).OfType<SceneObject>()
            .Select(o => o.Get<WaveSpawnerScript>())];
        m_NextWaveSpawnerNameList = null;
    }

    /// A spawner known by name comes between this one and those that followed it.
    void JoinNamedSpawners()
    {
        foreach (var name in m_NextWaveSpawnerFindByNameList)
            if (Scene.FindByPath($"{name}")?.Get<WaveSpawnerScript>() is { } named)
            {
                // Followers [A] with names X, Y: X gets A, then Y gets X, so the order is Y, X, A.
                named.m_NextWaveSpawnerList.AddRange(m_NextWaveSpawnerList);
                m_NextWaveSpawnerList = [named];
            }
    }

    void DeactivateNextWaveSpawner()
    {
        foreach (var next in m_NextWaveSpawnerList)
            if (next.Live() is { } spawner)
                spawner.Owner.Active = false;
    }

    void HandOver()
    {
        var hasWoken = false;
        foreach (var next in m_NextWaveSpawnerList)
            if (next.Live() is { Owner.Active: false } spawner)
                hasWoken = spawner.Owner.Active = true;
        if (hasWoken || !m_SignalWhenExhausted)
            return;
        // Cleared so that a further call doesn't report again.
        m_SignalWhenExhausted = false;
        MessageManagerScript.NamedEvent("OnSpawnsExhausted", Layers.NameOf(Owner.Layer));
    }
}
