namespace Kestrova;

/// Where shots leave a weapon, and what is seen and heard there.
public sealed class MuzzleInfo
{
    public SceneObject? m_MuzzleRef { get => field.Live(); set; }
    public SceneObject? m_MuzzleFlashRef { get => field.Live(); set; }
    public Template? m_MuzzleFlashPrefab, m_MuzzleAudioPrefab;
}
