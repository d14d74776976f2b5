namespace Kestrova;

public sealed class RudidReflectionFactory : ReflectionFactory
{
    public override IStaticGameData? create(string classType) => classType switch
    {
        "Zuvez" => new RudidStaticData(),
        "Weapon" => new WeaponStaticData(),
        "GlobalConstant" => new GlobalConstantStaticData(),
        "CurrencyCost" => new CurrencyCostStaticData(),
        "ContentBundle" => new ContentBundleStaticData(),
        "ContentBundleItem" => new IAPDataStruct(),
        "Reward" => new RewardStaticData(),
        "ItemAttribute" => new ItemAttributeStaticData(),
        "RudidStatUpgrade" => new RudidStatUpgradeStaticData(),
        "RudidLoadoutUpgrade" => new RudidLoadoutStaticData(),
        "WeaponStat" => new WeaponStatStaticData(),
        "WeaponStatUpgrade" => new WeaponStatUpgradeStaticData(),
        "Gift" => new GiftStaticData(),
        "Mission" => new MissionStaticData(),
        "MissionChallenge" => new MissionChallengeStaticData(),
        "Achievement" => new AchievementStaticData(),
        "EventCondition" => new EventConditionStaticData(),
        "IAp" => new IAPStaticData(),
        "Ranking" => new RankingStaticData(),
        "LocalizationBible" => new LanguageBibleStaticData(),
        "TextKeyValue" => new TextKeyValueStaticData(),
        "PVPCHALLENGS" => new PVP_ChallengesData(),
        "RudidWeaponupgradeLevelvalue" => new RudidWeaponLevelPriceStaticData(),
        "StoryEvent" => new StoryEventStaticData(),
        "StoryCampaign" => new StoryCampaignStaticData(),
        _ => null,
    };
}
