namespace Kestrova;

/// <summary>The screens of a match against others, in their order; None on all other screens.</summary>
public enum eScreen
{
    None, Home, PlayWithFriends, MatchMaking, PreFight, Ingame, MatchCountDown, MatchStart, ResultPreview, MatchEnd,
    Result, Rewards, WagerRewards,

    /// <summary>The one-time offer after a match.</summary>
    OTOScreen,

    Max,
}
