namespace Kestrova;

/// <summary>The screens of a match against others, in their order. The game's other screens have no value of their own.</summary>
public enum eScreen
{
    /// <summary>Any screen that doesn't belong to matches, such as the game's home screen.</summary>
    None,

    /// <summary>The lobby from which players enter matches. Not the game's home screen, which is <see cref="None"/>.</summary>
    Home,

    PlayWithFriends, MatchMaking, PreFight,

    /// <summary>The battlefield before the countdown, where players wait for each other.</summary>
    Ingame,

    MatchCountDown,

    /// <summary>The whole flight, from the end of the countdown to the preview of the result.</summary>
    MatchStart,

    ResultPreview, MatchEnd, Result, Rewards, WagerRewards,

    /// <summary>The one-time offer after a match.</summary>
    OTOScreen,

    Max,
}
