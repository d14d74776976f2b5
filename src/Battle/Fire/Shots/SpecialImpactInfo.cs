namespace Kestrova;

/// <summary>Extra effects where a target with the tag <see cref="m_HitTag"/> is hit.</summary>
public sealed class SpecialImpactInfo
{
    public string m_HitTag = "";
    public Template[] m_ImpactPrefabList = [];

    internal static Template[] GetTemplates(SceneObject victim, SpecialImpactInfo[] all)
    {
        foreach (var special in all)
            if (special.m_HitTag == victim.Tag)
                return special.m_ImpactPrefabList;

        return [];
    }
}
