namespace Kestrova;

/// <summary>Marks a unit whose clothes and hat can be changed; <see cref="MaterialSwap"/> changes them.</summary>
public sealed class MaterialSwapping : Component
{
    public Model? MainMesh { get => field.NullIfDestroyed(); set; }
    public Model? HatMesh { get => field.NullIfDestroyed(); set; }
}
