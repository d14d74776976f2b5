namespace Kestrova;

public enum missionType
{
    None, Survival, Defense, Escort, Patrol, Strike, JobBoard, Score, Raider, Spoils_Of_War, Supply_Run,
    SearchAndDestroy, Payback, tutorial,
}
