namespace Engine.Desktop;

/// <summary>What the surfaces of a hangar are painted with.</summary>
sealed record HangarPatterns(byte[] Panels, byte[] Floor)
{
    public static HangarPatterns Make() => new(PanelLines.Make(), GroundDetail.Make(Vector3.UnitY));
}
