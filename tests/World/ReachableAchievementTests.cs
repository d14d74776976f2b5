namespace World.Tests;

/// <summary>Checks that every achievement can be reached, by counting what the missions and the hangar bring.</summary>
public sealed class ReachableAchievementTests : IDisposable
{
    /// <summary>Statistics that any mission counts, with any drone.</summary>
    static readonly string[] always =
        ["MissionCompleted", "MissionScoreComboKills", "MissionCompleteWithoutOverheat", "AllSurvivalsSaved", "FiredCountermeasure"];

    /// <summary>The campaign's missions. Events don't count, as a player may have to wait for them.</summary>
    readonly string[] missions = [.. MissionNames.WithoutMatches.Where(id => !id.StartsWith("Event_"))];
    readonly Game game = new();
    readonly HashSet<string> counted = [.. always];

    public ReachableAchievementTests()
    {
        GameAssemblies.RegisterTemplates();
        game.Scenes.Sources.Add(MissionScene.Find);
        MissionStart.LoadProgress();
        StatManagerScript.Init();
        MessageManagerScript.StatChangedEventList.Add((stat, _, _, _) => counted.Add(stat));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_is_offered_as_soon_as_it_can_be_reached_and_not_before()
    {
        CountMissions();
        UseTheHangar();
        var all = StaticDataManager.GetItemsForModel(RudidStaticDataMap.ACHIEVEMENTKEY)!.Cast<AchievementStaticData>()
            .Where(record => record.type == AchievementType.Achievement);
        Assert.All(all, record =>
        {
            var statistic = $"{record.primaryEventCondition!.statKey}";
            Assert.True(record.IsAvailable == counted.Contains(statistic), record.IsAvailable
                ? $"{record.pk}: nothing counts {statistic}. Name the missions that will bring it in 'comes_with'."
                : $"{record.pk}: a mission brings {statistic} already. Name it in 'comes_with'.");
        });
    }

    /// <summary>Counts each mission's victory, and all units in it that can be shot.</summary>
    void CountMissions()
    {
        var letters = HVJsonHelper.Deserialize<Dictionary<string, string[]>>(Resources.Text("missions/letters"))!;
        var families = new UnitTypeMappingSO();
        foreach (var id in missions)
        {
            var plan = MissionPlan.Parse(Resources.Text($"missions/{id}")!);
            var units = plan.Waves.SelectMany(waves => Timetable.Parse(waves.Times).Waves).SelectMany(wave => wave.Units)
                .SelectMany(unit => letters[unit.Letter.TrimEnd('\'')]).Select(unit => $"Units/{unit}")
                .Concat(plan.Things.Select(thing => thing.Put ?? "").Where(path => path.StartsWith("Units/")));
            foreach (var unit in units.Distinct().Select(path => Resources.Template(path)!.Prototype)
                .Where(unit => (LayerType)unit.Layer is LayerType.Enemy or LayerType.Zombie))
                counted.UnionWith((families.GetUnitList(TypeInfoScript.UnitTypeOf(unit)) ?? [])
                    .Select(type => $"{TypeInfoScript.StatisticPrefixes[type]}EnemiesKilledByPlayer"));

            PersistentDataManager.SetMissionEventCompleted(StaticDataFinder.GetMission(id)!, isInGame: true, isCommingSoon: false);
            counted.Add($"MissionCompleted{id}");
        }
    }

    /// <summary>Counts what a player reaches who buys, upgrades and uses everything once.</summary>
    void UseTheHangar()
    {
        foreach (var drone in StaticDataFinder.GetAllDrones())
            PersistentDataManager.UnlockRudid(drone.pk);

        foreach (var weapon in StaticDataFinder.GetAllWeapons())
        {
            PersistentDataManager.UnlockWeapon(weapon.pk);
            PersistentDataManager.FullyUpgradeWeapon(weapon.pk, _isMaxOut: false);
            counted.Add($"EnemiesKilledBy{weapon.type}");
        }

        foreach (var gift in GiftStaticData.boosterGifts)
        {
            PersistentDataManager.PurchaseGift($"{gift}", 1);
            PersistentDataManager.UseGift($"{gift}", saveImmediate: false);
        }
    }
}
