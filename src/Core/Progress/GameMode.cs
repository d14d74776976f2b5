namespace Kestrova;

public enum GameMode
{
    None = -1, StoryMode, LEMode, ChallengMode, DailyMissionMode, ZombieMode, DailyChallenge, PVPMode,
}
