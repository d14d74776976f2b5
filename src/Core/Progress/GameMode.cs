namespace Kestrova;

/// <summary>What is played. The campaign has two modes, <see cref="ChallengMode"/> and <see cref="StoryMode"/>.</summary>
public enum GameMode
{
    None = -1,

    /// <summary>The campaign in the quarantine, against the infected: missions `Story_…`.</summary>
    StoryMode,

    /// <summary>A live event.</summary>
    LEMode,

    /// <summary>The campaign at the front line: missions `Challenge_…`.</summary>
    ChallengMode,

    /// <summary>The mission of the day.</summary>
    DailyMissionMode,

    /// <summary>No mission has this mode. The campaign against the infected is <see cref="StoryMode"/>.</summary>
    ZombieMode,

    /// <summary>No mission has this mode. The mission of the day is <see cref="DailyMissionMode"/>.</summary>
    DailyChallenge,

    /// <summary>A match against other players.</summary>
    PVPMode,
}
