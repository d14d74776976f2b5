namespace Kestrova;

/// <summary>The cracks of the HUD. They come from the edges, between its plates, and leave the middle free.</summary>
public sealed class CanvasHUDHealth : HUDHealth
{
    protected override void OnCreated()
    {
        healthAlertSound = Owner.Voice("low_health");
        crackSounds = Owner.Voice("hit_static");
        crackObjects =
        [
            Crack(0).Left(180).Bottom(170), Crack(1).Right(330).Top(-150), Crack(2).Left(380).Top(-190),
            Crack(3).Right(-150).Bottom(170), Crack(4).Left(-130).Top(250),
        ];
    }

    SceneObject Crack(int number) => Owner.Box("Crack").Add<Crack>(crack => crack.Number = number).Owner.Hidden();
}
