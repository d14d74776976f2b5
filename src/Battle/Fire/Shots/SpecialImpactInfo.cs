namespace Kestrova;

/// <summary>What else comes where things with a tag are hit.</summary>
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
