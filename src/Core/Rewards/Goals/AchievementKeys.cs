/*
 * Lists achievements whose link to the settings is the member's name, so renaming a member here
 * calls for the same change in the settings.
 */
namespace Kestrova;

/// <summary>Nothing in the game uses this. Achievements that the platform keeps a list of. Settings with these names hold the platform's ids.</summary>
public enum AchievementKeys
{
    /// <summary>
    /// No member sets a value, so they count up from 0: achievementChallenger is 0,
    /// achievementSaboteur 1 and achievementFlight 4. An insertion shifts the members behind it,
    /// and an unset field reads as achievementChallenger, since no member stands for none.
    /// </summary>
    achievementChallenger, achievementSaboteur, achievementTeamPlayer, achievementWingman, achievementFlight, achievementSquadron,
    achievementAirForce, achievementBurn, achievementGetOffMyLawn, achievementWeeklyTop100, achievementWeekly3rd, achievementWeekly2nd,
    /// <summary>
    /// The endings I, Ii and Iii make separate members, and the enum holds no link between the
    /// steps of a mastery. ToString gives exactly this casing, so a case-sensitive match needs Ii,
    /// not II.
    /// </summary>
    achievementWeekly1st, achievementVulcanMasteryI, achievementVulcanMasteryIi, achievementVuclanMasteryIii, achievementDakkaDakka,
    achievementHughesMasteryI, achievementHughesMasteryIi, achievementHughesMasteryIii, achievementHydraMasteryI,
    achievementHydraMasteryIi, achievementHydraMasteryIii, achievementGuidedDeath, achievementCrv7pgMasteryI,
    achievementCrv7pgMasteryIi, achievementCrv7pgMasteryIii, achievementScalpelPlease, achievementScalpelMasteryI,
    achievementScalpelMasteryIi, achievementScalpelMasteryIii, achievementBeepBeepDie, achievementHellfireHk114MissilesMasteryI,
    achievementHellfireHk114MissilesMasteryIi, achievementHellfireHk114MissilesMasteryIii, achievementOneTwoPunch,
    achievementScallionAt16MasteryI, achievementScallionAt16MasteryIi, achievementScallionAt16MasteryIii, achievementClinkClinkBoomBoom,
    achievementCbu97ClusterBombsMasteryI, achievementCbu97ClusterBombsMasteryIi, achievementCbu97ClusterBombsMasteryIii,
    achievementRussianBreadBasket, achievementRockeyeMasteryI, achievementRockeyeMasteryIi, achievementRockeyeMasteryIii,
    achievementGoldAmmo, achievementAntiinfantryI, achievementAntiinfantryIi, achievementAntiinfantryIii, achievementAntiantiairI,
    achievementAntiantiairIi, achievementAntiantiairIii, achievementAntitankI, achievementAntitankIi, achievementAntitankIii,
    achievementCountermeasuresI, achievementCounterMeasuresIi, achievementCounterMeasuresIii, achievementPeekaboo,
    achievementShouldntWeShootBack, achievementBlackhawkDown, achievementFishInABarrel, achievementFrequentFlyerI,
    achievementFrequentFlyerIi, achievementFrequentFlyerIii, achievementOops, achievementKeepFiringDontStopFiring,
    achievementShareTheLoad,
}
