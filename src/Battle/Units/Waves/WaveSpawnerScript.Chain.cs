namespace Kestrova;

/// <summary>Spawners wait for the one before them.</summary>
public sealed partial class WaveSpawnerScript
{
    /// <summary>Names of the next spawners. <see cref="InitNext"/> looks for them below its parent.</summary>
    public List<string>? m_NextWaveSpawnerNameList;

    /// <summary>Names of next spawners anywhere in the scene, while those of <see cref="m_NextWaveSpawnerNameList"/> are below one parent.</summary>
    public List<WaveSpawnerName> m_NextWaveSpawnerFindByNameList = [];

    /// <summary>Finds the next spawners by their names, and starts none.</summary>
    public void InitNext(SceneObject parent)
    {
        if (m_NextWaveSpawnerNameList is not { } names)
            return;

        m_NextWaveSpawnerList = [.. names.Where(name => name != "").Select(parent.FindDeep).OfType<SceneObject>()
            .Select(o => o.Get<WaveSpawnerScript>())];
        m_NextWaveSpawnerNameList = null;
    }
}
