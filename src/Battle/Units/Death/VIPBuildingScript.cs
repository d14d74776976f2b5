namespace Kestrova;

/// <summary>A building whose destruction by the player counts for missions.</summary>
public sealed class VIPBuildingScript : DeathListener
{
    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        if (!Player.Owns(killer))
            return;

        AddToStatistic("VIPBuildingKilledByPlayer");
        Game.Current.Log.Warn($"VIPBuildingKilledByPlayer: {StatManagerScript.GetStat("VIPBuildingKilledByPlayer")}");
    }
}
