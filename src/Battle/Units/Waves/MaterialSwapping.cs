namespace Kestrova;

/// <summary>Marks a unit whose clothes and hat may differ from those of its comrades.</summary>
public sealed class MaterialSwapping : Component
{
    public Model? MainMesh { get => field.NullIfDestroyed(); set; }
    public Model? HatMesh { get => field.NullIfDestroyed(); set; }
}
