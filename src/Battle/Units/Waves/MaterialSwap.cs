namespace Kestrova;

/// <summary>The clothes and hats of a spawner's units. Nobody but the target wears both its clothes and its hat.</summary>
public sealed class MaterialSwap
{
    public bool m_IsTarget;
    public int m_TargetMainMatIndex = -1;
    public int m_TargetHatMatIndex = -1;

    /// <summary>Whole bodies, one for each set of clothes.</summary>
    public Mesh[] m_MainMaterials = [];

    /// <summary>Whole heads, one for each hat.</summary>
    public Mesh[] m_HatMaterials = [];

    public void Dress(MaterialSwapping unit)
    {
        if (m_MainMaterials.Length == 0 || unit.MainMesh is not { } body)
            return;

        var clothes = m_IsTarget ? m_TargetMainMatIndex : Game.Current.Random.Next(m_MainMaterials.Length);
        body.Mesh = m_MainMaterials[clothes];
        if (unit.HatMesh is not { } head)
            return;

        var isLikeTarget = !m_IsTarget && clothes == m_TargetMainMatIndex;
        int[] hats = m_IsTarget ? [m_TargetHatMatIndex]
            : [.. Enumerable.Range(0, m_HatMaterials.Length).Where(hat => !isLikeTarget || hat != m_TargetHatMatIndex)];
        if (hats.Length > 0)
            head.Mesh = m_HatMaterials[hats[Game.Current.Random.Next(hats.Length)]];
    }
}
