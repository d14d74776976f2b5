namespace Kestrova;

/// <summary>The screens of a match, in their order.</summary>
public enum eScreen
{
    None, Home, PlayWithFriends, MatchMaking, PreFight, Ingame, MatchCountDown, MatchStart, ResultPreview, MatchEnd,
    Result, Rewards, WagerRewards, OTOScreen, Max,
}
