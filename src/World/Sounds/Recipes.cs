namespace Kestrova.World.Sounds;

/// <summary>All sounds, in the order in which a new player needs them.</summary>
[InitializedAtStart]
static class Recipes
{
    public static readonly Recipe[] NeededFirst = [.. Interface.All, .. Cockpit.All];
    public static readonly Recipe[] Effects =
        [
            .. Guns.All, .. Explosions.All, .. Launches.All, .. GroundBattle.All, .. Radio.All, .. Rewards.All,
            .. Voices.All, .. Ambience.All, .. PlaceAmbiences.All, .. Support.All,
        ];
    public static readonly Recipe[] Music =
        [
            MenuMusic.Recipe, MissionMusic.Calm, MissionMusic.Hard, .. Stingers.All, ResultMusic.Win, ResultMusic.Lose,
            MatchMusic.Recipe,
        ];

    public static IEnumerable<Recipe> All => [.. NeededFirst, .. Effects, .. Music];
}
