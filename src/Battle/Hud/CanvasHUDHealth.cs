namespace Kestrova;

/// <summary>The cracks of the HUD. They come from the edges, between its plates, and leave the middle free.</summary>
public sealed class CanvasHUDHealth : HUDHealth
{
    protected override void OnCreated()
    {
        healthAlertSound = Owner.AddSound("low_health");
        crackSounds = Owner.AddSound("hit_static");
        crackObjects =
        [
            AddCrack(0).Left(180).Bottom(170), AddCrack(1).Right(330).Top(-150), AddCrack(2).Left(380).Top(-190),
            AddCrack(3).Right(-150).Bottom(170), AddCrack(4).Left(-130).Top(250),
        ];
    }

    SceneObject AddCrack(int number) => Owner.Box("Crack").Add<Crack>(crack => crack.Number = number).Owner.Hidden();
}
