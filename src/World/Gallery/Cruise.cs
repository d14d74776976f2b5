namespace Kestrova.World;

/// <summary>Moves an object straight on.</summary>
sealed class Cruise : Component
{
    public float Speed = 5;

    protected override void OnFrame() => Position += Owner.Forward * Speed * Time.Delta;
}
