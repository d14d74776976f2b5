namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Takes the hits on all parts of something large. Parts that belong to a body are left out: their hits reach it by
/// themselves.
/// </summary>
public sealed class CompoundColliderParentScript : Component
{
    protected override void OnStarted()
    {
        foreach (var part in Owner.GetAllBelow<Collider>())
            if (part.Owner != Owner && part.Body is null)
            {
                part.Owner.Add<InstigatorScript>().SetInstigator(Owner);   // the whole, which gets the hits on the part
                part.Owner.Add<CompoundColliderScript>();
            }
    }
}
