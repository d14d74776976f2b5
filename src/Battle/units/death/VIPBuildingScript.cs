namespace Kestrova;

/// A building that missions ask for.
public sealed class VIPBuildingScript : DeathListener
{
    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        if (!Player.Did(killer))
            return;
        Count("VIPBuildingKilledByPlayer");
        Game.Current.Log.Warn($"VIPBuildingKilledByPlayer: {StatManagerScript.GetStat("VIPBuildingKilledByPlayer")}");
    }
}
