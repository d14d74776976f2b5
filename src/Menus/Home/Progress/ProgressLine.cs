using System.Globalization;

namespace Kestrova;

/// <summary>
/// A value in two states of progress, first this machine's, then the account's. If <paramref name="IsCounted"/>, the player reads by how much the
/// state that they give up is ahead, otherwise its whole value.
/// </summary>
sealed record ProgressLine(string Icon, string Name, double[] Values, string[] Texts, bool IsCounted)
{
    public bool IsSame => Texts[0] == Texts[1];

    public bool IsAhead(int side) => Values[side] > Values[1 - side];

    public string FormatLoss(int kept) =>
        $"{LocalizationPlatform.GetTranslatedText(Name)} {(IsCounted ? FormatNumber(Values[1 - kept] - Values[kept]) : Texts[1 - kept])}";

    public static ProgressLine[] Compare(PlayerData local, PlayerData? remote)
    {
        return
        [
            CreateLine("timer", "Label_LastPlayed", _ => 0, FormatLastSaved),
            CreateLine("experience", "Label_Rank", GetLevel, player => FormatNumber(GetLevel(player))),
            CreateLine("missions", "Label_Campaign", CountVictories, player =>
                LocalizationPlatform.FormatText("L_Completed", $"{CountVictories(player)}", $"{CampaignProgress.Missions.Count}")),
            CreateLine("objective", "Label_Mission", _ => 0, player => FindMission(player)?.nameKey ?? "-"),
            CreateLine("cash", "Label_Cash", player => GetBalance(player, CurrencyType.Standard)),
            CreateLine("gold", "Label_Gold", player => GetBalance(player, CurrencyType.Premium)),
            CreateLine("token", "Label_BattelTokens", player => GetBalance(player, CurrencyType.BattleTokens)),
            CreateLine("ticket", "Label_tickets", player => GetBalance(player, CurrencyType.Tickets)),
            CreateLine("drone", "Label_Drones", player => player.unlockedDrones.Count),
            CreateLine("loadout", "Label_Weapons", player => player.unlockedWeapons.Count),
            CreateLine("gift", "Label_Boosters", CountBoosters),
        ];

        ProgressLine CreateLine(string icon, string name, Func<PlayerData, double> value, Func<PlayerData, string>? text = null)
        {
            PlayerData?[] both = [local, remote];
            return new(icon, name, [.. both.Select(player => player is null ? 0 : value(player))],
                [.. both.Select(player => player is null ? "-" : text?.Invoke(player) ?? FormatNumber(value(player)))], text is null);
        }
    }

    static string FormatNumber(double value) => value.ToString("N0", LocalizationPlatform.Numbers);

    static string FormatLastSaved(PlayerData player)
    {
        if (player.lastSavedTime <= 0)
            return "-";

        var time = DateTime.UnixEpoch.AddSeconds(player.lastSavedTime).ToLocalTime();
        var today = UnbiasedTime.Now.ToLocalTime().Date;
        var day = (today - time.Date).Days switch { 0 => "Label_TodayAt", 1 => "Label_YesterdayAt", _ => null };
        return day is null
            ? time.ToString("yyyy-MM-dd  HH:mm", CultureInfo.InvariantCulture)
            : LocalizationPlatform.FormatText(day, time.ToString("HH:mm", CultureInfo.InvariantCulture));
    }

    static double GetLevel(PlayerData player) => PersistentDataManager.GetPlayerLevelByXP(player.experiencePoints);

    static double GetBalance(PlayerData player, CurrencyType type) => player.currency.Find(money => money.pk == $"{type}")?.currencyAmount ?? 0;

    static double CountBoosters(PlayerData player) => player.socialGiftsReceived.Count(gift =>
        StaticDataFinder.GetGift(gift.pk) is { } kind && GiftStaticData.boosterGifts.Contains(kind.type));

    static double CountVictories(PlayerData player) => CampaignProgress.Missions.Count(mission => player.GetStoryEvent(mission.pk)?.IsCompleted == true);

    static MissionStaticData? FindMission(PlayerData player)
    {
        var frontLine = player.GetDfaultModeData;
        return StaticDataFinder.GetMission(frontLine?.CurrentSelectedMissionID is { Length: > 0 } id ? id : player.selectedMission?.pk ?? "");
    }
}
