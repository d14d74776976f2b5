namespace Kestrova;

/// The screens of a match, in their order.
public enum eScreen
{
    None, Home, PlayWithFriends, MatchMaking, PreFight, Ingame, MatchCountDown, MatchStart, ResultPreview, MatchEnd,
    Result, Rewards, WagerRewards, OTOScreen, Max,
}
