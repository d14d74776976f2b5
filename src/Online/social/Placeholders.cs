namespace Kestrova;

// What clans and their chat bring. Each moves to a file of its own when it can do something.
public sealed class HV_Clan;
public sealed class HV_ClanActivity;
public sealed class HV_ClanActivities;
public sealed class HV_ClanLock;
public sealed class HV_ClanProfileScores;
public sealed class HV_ChatChannel;
