namespace Kestrova.World;

/// <summary>Goes straight on, metres a second.</summary>
sealed class Cruise : Component
{
    public float Speed = 5;

    protected override void OnFrame() => Position += Owner.Forward * Speed * Time.Delta;
}
