namespace Kestrova;

/// <summary>The car of somebody important. If it removes itself, its passenger has escaped.</summary>
public sealed class VIPVehicleScript : DeathListener
{
    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        if (Player.Owns(killer))
            AddToStatistic("VIPKilledByPlayer");

        if (isSuicide)
            AddToStatistic("VIPEnemiesEscaped");
    }
}
