/*
 * Reads the shipped tables both as raw rows and as the records the game makes of them, and checks
 * that names, texts, rewards and amounts fit together. ShippedData loads the catalogue anew for
 * each test and collects the errors that the game logs meanwhile. Dispose then fails the test if
 * there were any, so even a test whose own checks pass can fail on a loading error. Most checks
 * follow a key from one table into another and put the missing key into the message.
 */
using System.Text.RegularExpressions;

namespace Kestrova.Tests;

/// <summary>Finds mistakes in the shipped data that the game doesn't report, such as names that nothing has.</summary>
public sealed class ShippedDataTests : IDisposable
{
    readonly ShippedData data = new();

    public void Dispose()
    {
        // Disposed first, so that errors logged while the game ends are still counted below.
        data.Dispose();
        Assert.True(data.Faults.Count == 0, string.Join('\n', data.Faults));
    }

    /// <summary>
    /// Compares with the exact names, so it also rejects null, other casing and numbers, which
    /// Enum.Parse would partly accept.
    /// </summary>
    static void AssertEnumName<T>(string? name) where T : struct, Enum => Assert.Contains(name, Enum.GetNames<T>());
    /// <summary>
    /// A text that starts with ']' is how a missing key shows itself.
    /// </summary>
    static void AssertText(string? key) => Assert.False(LocalizationPlatform.GetEnglishText(key!).StartsWith(']'), $"no table of texts has {key}");

    [Fact]
    public void Missions_can_be_found_played_and_paid()
    {
        var rows = ShippedData.Rows<MissionData>("mission");
        Assert.Contains(rows, row => row.pk == "Challenge_T1_C1");
        // One mission ends the chain with this marker, which isn't the key of a mission; the check
        // of the successors below has to allow it.
        Assert.Single(rows, row => row.unlocked_Missions!.Contains("commingSoon"));
        Assert.Equal(rows.Count, rows.Select(row => row.objective).Distinct().Count());

        Assert.All(rows, row =>
        {
            AssertEnumName<Mission>(row.pk);
            AssertEnumName<GameMode>(row.GameMode);
            AssertEnumName<missionType>(row.type);
            AssertEnumName<DisplayStatsType>(row.statsDisplayType);
        });
        Assert.All(rows.Where(IsOfEvent), row => Assert.All([row.name_key, row.summary_key], AssertText));
        Assert.All(rows.Where(row => !IsPaidByPlace(row)), row =>
        {
            Assert.False(row.type is nameof(missionType.Survival) or nameof(missionType.Score), "a lost drone would win it");
            Assert.All(row.unlocked_Missions!, next => Assert.True(next == "commingSoon" || rows.Exists(other => other.pk == next)));

            // Taken from the loaded record, not the row, because there the key has already been
            // followed. Null means that it led nowhere.
            var reward = StaticDataFinder.GetMission(row.pk)!.objectiveReward!;
            Assert.True(reward != null, $"GameReward.json has no row {row.objectiveRewardPK}");
            // Single also fails on a second entry of the same kind. Standard currency has to be
            // above zero and experience at most 360, while the amount of premium currency is left
            // open.
            Assert.Single(reward.RewardItemList, item => item._type == ContentItemType.CurrencyStandard && item._quantity > 0);
            Assert.Single(reward.RewardItemList, item => item._type == ContentItemType.CurrencyPremium);
            Assert.Single(reward.RewardItemList, item => item._type == ContentItemType.XP && item._quantity <= 360);
        });
        // The template of the daily missions is exempt from the rules on scenes, tiers and texts
        // that follow.
        Assert.All(rows.Where(row => row.pk != nameof(Mission.DailyMission_Templet1) && !IsPaidByPlace(row)), row =>
        {
            AssertEnumName<eCampaignType>(row.tier_no);
            Assert.Equal(row.pk, row.scene_name);
            Assert.NotEqual("", row.scene_art_name);
            Assert.All([row.name_key, row.summary_key, row.win_key, row.pk + "_Ingame_Info", "Label_" + row.type], AssertText);
            // The tier goes from its name through the enum to a number and from there to a text,
            // so a "]" anywhere in it shows a missing one.
            Assert.DoesNotContain("]", PersistentDataManager.GetTierName((int)RudidGameData.ParseEnum<eCampaignType>(row.tier_no)));
        });
    }

    static bool IsOfEvent(MissionData row) => row.GameMode == nameof(GameMode.LEMode);

    /// <summary>Events and matches: they pay by place, and open without a victory in another mission.</summary>
    static bool IsPaidByPlace(MissionData row) => IsOfEvent(row) || row.GameMode == nameof(GameMode.PVPMode);

    /// <summary>
    /// Walks from the first mission along the unlocked ones, as a player would by winning each, and
    /// expects to meet all missions of the story and challenge modes.
    /// </summary>
    [Fact]
    public void Every_mission_but_the_first_is_unlocked_by_another()
    {
        var open = new Queue<MissionStaticData>([StaticDataFinder.GetMission(Mission.Challenge_T1_C1)!]);
        var reached = new HashSet<string>();
        // Add returns false for a mission that was met before, so its successors aren't queued
        // again and a circle can't keep the loop running.
        while (open.TryDequeue(out var mission))
            if (reached.Add(mission.pk))
                mission.unlockedMissions.ForEach(open.Enqueue);

        Assert.All(StaticDataFinder.GetAllMissions().Where(mission => mission.missionMode is GameMode.StoryMode or GameMode.ChallengMode),
            mission => Assert.True(reached.Contains(mission.pk), $"no 'unlocked_Missions' in mission.json names {mission.pk}"));
    }

    [Fact]
    public void Achievements_and_objectives_name_statistics_that_are_counted()
    {
        // ToDictionary throws on a repeated key, so this line also proves that the keys are
        // unique.
        var conditions = ShippedData.Rows<EventConditionJsonData>("eventcondition").ToDictionary(row => row.pk);
        Assert.All(conditions.Values, row =>
        {
            // The key must come out of parsing and printing unchanged; a key that is only partly
            // understood would differ.
            Assert.Equal(row.stat_key, StatsKey.Parse(row.stat_key).ToString());
            Assert.False(row.stat_key is "MissionScoreCombo" or "MissionDuration", "it is set, not counted");
            Assert.True(row.target > 0 && row.operators == ">=");
        });
        var achievements = ShippedData.Rows<AchievementData>("achievement");
        Assert.All(achievements, row =>
        {
            AssertEnumName<AchievementType>(row.type);
            AssertEnumName<ActivationContext>(row.activate_context);
            AssertEnumName<ActivationContext>(row.deactivate_context);
            Assert.All(row.event_conditions, key => Assert.True(conditions.ContainsKey(key), $"eventcondition.json has no row {key}"));
            Assert.Contains(row.primary_event_condition, row.event_conditions);
            if (row.type == nameof(AchievementType.Achievement))
            {
                // Rows with the same name_key are the steps of one achievement, and their number
                // is part of a text's key: three rows named X need the text X_Reached_3.
                var steps = achievements.Count(other => other.name_key == row.name_key);
                Assert.All([row.name_key, $"{row.name_key}_Reached_{steps}"], AssertText);
                Assert.True(StaticDataFinder.GetAchievementFromPK(row.pk)!.achievmentRewards.RewardItemList.Count > 0, $"GameReward.json has no row {row.reward}");
                return;
            }

            if (row.type == nameof(AchievementType.Challenge))
            {
                Assert.All([row.name_key, row.name_key + "_Goal"], AssertText);
                AssertEnumName<UnitType>(row.targets);
                // A challenge shares its pk with its condition. The statistic must be the kill
                // count of just the unit types in targets, or kills of other units would count.
                Assert.Equal(conditions[row.pk].stat_key, TypeInfoScript.GetStatisticPrefix(Enum.Parse<UnitType>(row.targets)) + "EnemiesKilledByPlayer");
                return;
            }

            // Only the types that are neither achievement nor challenge get here, since both
            // branches above return. They last for one mission, and their first condition is that
            // it was completed.
            Assert.Equal("MissionStart", row.activate_context);
            Assert.Equal("MissionEnd", row.deactivate_context);
            Assert.Equal("MissionCompleted", conditions[row.event_conditions[0]].stat_key);
            // A second condition and a target go together: a row has both or neither.
            Assert.Equal(row.event_conditions.Count > 1, row.targets != "");
            if (row.targets != "")
                AssertEnumName<UnitType>(row.targets);
        });
    }

    /// <summary>The longest challenge of each difficulty and the pauses between them must fit into a match's time.</summary>
    [Fact]
    public void All_challenges_fit_into_a_match_and_bring_the_units_that_they_ask_for()
    {
        // The time is stored as text, and int.Parse throws if a row has none.
        var limits = ShippedData.Rows<EventConditionJsonData>("eventcondition").ToDictionary(row => row.pk, row => int.Parse(row.time_threshold));
        var challenges = ShippedData.Rows<PvpChallengesJsonData>("PvpChallenges");
        Assert.Equal([8, 9, 7], challenges.GroupBy(row => row.Difficulty).Select(group => group.Count()));   // lists of one length are shuffled alike
        // Adds the longest time of each of the three difficulties, the worst case for one match.
        // The sum must lie between 180 and 228.
        Assert.InRange(challenges.GroupBy(row => row.Difficulty).Sum(group => group.Max(row => limits[row.pk])), 180, 228);
        Assert.All(challenges, row =>
        {
            var targetTypes = Enum.Parse<UnitType>(StaticDataFinder.GetAchievementFromPK(row.pk)!.targetType);
            // At least one of the units brought must have no flag outside the target types. With
            // targets 110, a unit 010 leaves 0 and fits, while 011 leaves 001 and doesn't.
            Assert.Contains(row.UnitType, unit => (Enum.Parse<UnitType>(unit) & ~targetTypes) == 0);
            Assert.All(row.WeaponKey!, AssertEnumName<WeaponType>);
        });
    }

    [Fact]
    public void Rewards_give_only_what_exists()
    {
        var rewards = ShippedData.Rows<MissionRewardData>("GameReward", "MissionRewardList");
        // What type means depends on the category: the key of a gift, the name of a currency or
        // the name of an energy mode, and only energy has a subType to check.
        Assert.All(rewards.SelectMany(row => row.Rewards), item =>
        {
            if (item.ItemCat == ContentItemType.Gift)
                Assert.NotNull(StaticDataFinder.GetGift(item.type));
            else if (item.ItemCat != ContentItemType.Energy)
                AssertEnumName<CurrencyType>(item.type);
            else
            {
                AssertEnumName<EnegyModeType>(item.type);
                AssertEnumName<eEnergyRefillsTypes>(item.subType);
            }
        });
        var rewardKeys = ShippedData.Rows<MissionData>("mission").Select(row => row.objectiveRewardPK)
            .Concat(ShippedData.Rows<AchievementData>("achievement").Select(row => row.reward))
            .Concat(ShippedData.Rows<RankingJsonData>("ranking", "RankingDataList").Select(row => row.reward));
        // Both sides are sorted but keep their duplicates. So each reward belongs to exactly one
        // mission, achievement or rank, and neither an unused row nor a key without a row gets
        // through.
        Assert.Equal(rewards.Select(row => row.pk).Order(), rewardKeys.Where(key => key != "").Order());
    }

    [Fact]
    public void Ranks_follow_each_other_without_a_gap()
    {
        var ranks = StaticDataFinder.GetAllRanks();
        Assert.Equal(Enumerable.Range(0, 21), ranks.Select(rank => rank.levelAsInt));
        // Sorting leaves the list as it is only if no threshold is below the one before it. Equal
        // thresholds would pass.
        Assert.Equal(ranks, ranks.OrderBy(rank => rank.lowerThreshold));
        Assert.Equal(0, ranks[0].lowerThreshold);
        Assert.All(ranks, rank => AssertText(rank.displayName));
    }

    [Fact]
    public void First_wins_lead_two_thirds_of_the_way_to_the_last_rank_and_achievements_the_rest()
    {
        var ranks = StaticDataFinder.GetAllRanks();
        var missions = StaticDataFinder.GetAllMissions().Where(mission => mission.missionMode is GameMode.StoryMode or GameMode.ChallengMode).ToList();
        var achievements = StaticDataManager.GetItemsForModel(RudidStaticDataMap.ACHIEVEMENTKEY)!.Cast<AchievementStaticData>()
            .Where(record => record.type == AchievementType.Achievement);
        var wins = SumExperience(missions.Select(mission => mission.objectiveReward));
        // Takes the highest rank that the missions' experience reaches. The last is 20, so two
        // thirds of the way is about 13, within the 12 to 15 allowed.
        Assert.InRange(ranks.Last(rank => rank.lowerThreshold <= wins).levelAsInt, 12, 15);
        // The upper bound is open: all that counts is that the last rank can be reached.
        Assert.InRange(wins + SumExperience(achievements.Select(record => record.achievmentRewards)), ranks[^1].lowerThreshold, int.MaxValue);

        // A mission or achievement without a reward adds nothing.
        static int SumExperience(IEnumerable<RewardStaticData?> rewards) => rewards.SelectMany(reward => reward?.RewardItemList ?? [])
            .Where(item => item._type == ContentItemType.XP).Sum(item => item._quantity);
    }

    [Fact]
    public void Every_mode_has_its_price_in_energy()
    {
        var energy = EnergyDataHolder.Load();
        // Negative modes need no price. The lists are compared in order, so the costs must stand
        // in the order of the enum's values, one for each mode.
        Assert.Equal(Enum.GetValues<GameMode>().Where(mode => mode >= 0), energy.m_ModeWiseEnergyCost.Select(cost => cost.m_GameMode));
        Assert.All(energy.m_ModeWiseEnergyCost, cost => Assert.True(cost.m_energyCost > 0));
        Assert.Contains(energy.m_ModeWiseEnergyList, pool =>
            pool is { EnergyMode: EnegyModeType.DefaultMode, MaxEnergylevel: > 0, RefillTime: > 0 });
    }

    /// <summary>Cells count by their order: a row with a gap, or with "new", which stands for one, would show its texts in the wrong languages.</summary>
    [Fact]
    public void Every_text_stands_once_in_all_languages_or_waits_for_all_of_them()
    {
        // Rows with an empty first cell have no key and are left out.
        string[][] Read(string table) =>
            [.. CSVReader.ReadCSV(Utility.GetFileData($"GameData/{table}.csv")!, '#').Where(row => row[0] != "")];
        var main = Read("LocalizationCSV");
        string[] supplements = ["LocalizationAC_OB_CH", "LE_LocalizationCSV"];
        // Each supplement starts with its own heading, which is skipped; the main table's heading
        // stays and is checked like a text.
        var rows = main.Concat(supplements.SelectMany(table => Read(table).Skip(1))).ToList();
        Assert.Empty(rows.GroupBy(row => row[0]).Where(key => key.Count() > 1).Select(key => key.Key));
        Assert.All(rows, row =>
        {
            Assert.DoesNotContain(row, text => text.ToLowerInvariant() is "" or "new");
            // A row has either two cells, the key and the English text, or as many as the main
            // heading. Anything between would be a partly translated row.
            Assert.True(row.Length == 2 || row.Length == main[0].Length, row[0]);
            // A row that still waits for its translations has no cells from the third on, so this
            // passes without a comparison.
            Assert.All(row[2..], text => Assert.Equal(Markup(row[1]), Markup(text)));
            Assert.All(row[1..], text => Assert.DoesNotMatch(@"\[[A-Z]\]\p{Ll}", text));   // "[F]ire" is a word, not a key
        });

        // Lists placeholders, tags and written-out line breaks in sorted order, because a
        // translation may move them: "{0} of {1}" and "{1}: {0}" both give {0}, {1}. A lost or
        // doubled one makes a difference.
        static IEnumerable<string> Markup(string text) =>
            Regex.Matches(text, @"\{\d\}|<[^>]+>|\\n").Select(part => part.Value).Order();
    }
}
