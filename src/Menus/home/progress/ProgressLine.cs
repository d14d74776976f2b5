using System.Globalization;

namespace Kestrova;

/// One fact of two states of progress: that of this machine first. What only one of them has is a loss for who keeps the other.
sealed record ProgressLine(string Icon, string Name, double[] Values, string[] Texts, bool IsOwned)
{
    public bool IsSame => Texts[0] == Texts[1];

    public bool IsAhead(int side) => Values[side] > Values[1 - side];

    public string Loss(int kept) => $"{LocalizationPlatform.GetTranslatedText(Name)} {Number(Values[1 - kept] - Values[kept])}";

    public static ProgressLine[] Of(PlayerData here, PlayerData? there)
    {
        return
        [
            Line("timer", "Label_LastFlight", _ => 0, When),
            Line("experience", "Label_Level", Level, player => Number(Level(player))),
            Line("objective", "Label_Campaign", player => Mission(player) is { } at ? (int)at.eTierNumber * 1000 + at.missionPosition : 0,
                player => Mission(player)?.nameKey ?? "-"),
            Line("cash", "Label_Cash", player => Money(player, CurrencyType.Standard)),
            Line("gold", "Label_Gold", player => Money(player, CurrencyType.Premium)),
            Line("drone", "Label_Drones", player => player.unlockedDrones.Count),
            Line("loadout", "Label_Weapons", player => player.unlockedWeapons.Count),
        ];

        ProgressLine Line(string icon, string name, Func<PlayerData, double> value, Func<PlayerData, string>? text = null)
        {
            PlayerData?[] both = [here, there];
            return new(icon, name, [.. both.Select(player => player is null ? 0 : value(player))],
                [.. both.Select(player => player is null ? "-" : text?.Invoke(player) ?? Number(value(player)))], text is null);
        }
    }

    static string Number(double value) => value.ToString("N0", LocalizationPlatform.Numbers);

    static string When(PlayerData player)
    {
        if (player.lastSavedTime <= 0)
            return "-";
        var (time, today) = (DateTime.UnixEpoch.AddSeconds(player.lastSavedTime).ToLocalTime(), UnbiasedTime.Now.ToLocalTime().Date);
        var day = time.Date == today ? "Label_TodayAt" : time.Date == today.AddDays(-1) ? "Label_YesterdayAt" : null;
        return day is null
            ? time.ToString("yyyy-MM-dd  HH:mm", CultureInfo.InvariantCulture)
            : LocalizationPlatform.GetTranslatedText(day).Fill(time.ToString("HH:mm", CultureInfo.InvariantCulture));
    }

    static double Level(PlayerData player) => PersistentDataManager.GetPlayerLevelByXP(player.experiencePoints);

    static double Money(PlayerData player, CurrencyType type) => player.currency.Find(money => money.pk == $"{type}")?.currencyAmount ?? 0;

    static MissionStaticData? Mission(PlayerData player) =>
        StaticDataFinder.GetMission(player.GetDfaultModeData?.CurrentSelectedMissionID is { Length: > 0 } id ? id : player.selectedMission?.pk ?? "");
}
