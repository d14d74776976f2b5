namespace Kestrova;

/// The car of somebody important. When it takes itself away, he has escaped.
public sealed class VIPVehicleScript : DeathListener
{
    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        if (Player.Did(killer))
            Count("VIPKilledByPlayer");
        if (isSuicide)
            Count("VIPEnemiesEscaped");
    }
}
