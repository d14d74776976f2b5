namespace Kestrova;

/// <summary>Kinds of clan news, under the backend's names.</summary>
public enum ActivityType
{
    NONE, CLAN_JOINED, CLAN_LEFT, CLAN_MEMBER_PROMOTED, CLAN_MEMBER_DEMOTED, CLAN_OWNERSHIP_TRANSFER, CLAN_MEMBER_REMOVED, CLAN_EVENT_START,
    CLAN_EVENT_END,

    /// <summary>A message that a member has posted to the news, not to the chat.</summary>
    CLAN_MSG,
    CLAN_MATCH_SUMMARY, CLAN_REWARD_SUMMARY, GIFT_REQUESTED,

    /// <summary>A member has given what another one asked for. The giver posts it.</summary>
    GIFT_RECEIVED,

    /// <summary>A message of the clan's chat, which the game lists among the news. The backend's news have no such items.</summary>
    CLAN_USER_MSG,
    CLAN_INFO_UPDATED, CLAN_CUSTOM_MSG, MAX,
}
