namespace Kestrova;

/// What else comes where things with a tag are hit.
public sealed class SpecialImpactInfo
{
    public string m_HitTag = "";
    public Template[] m_ImpactPrefabList = [];
}
