namespace World.Tests;

public sealed class ItemPictureTests : IDisposable
{
    readonly Game game = new();

    public ItemPictureTests()
    {
        GameAssemblies.RegisterTemplates();
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Everything_that_can_be_won_has_pictures_and_a_name()
    {
        (ContentItemType Type, string Name)[] all =
        [
            .. StaticDataFinder.GetAllDrones().Select(drone => (ContentItemType.Zuvez, drone.pk)),
            .. StaticDataFinder.GetAllWeapons().Select(weapon => (ContentItemType.Weapon, weapon.pk)),
            .. StaticDataFinder.GetAllGifts().Select(gift => (ContentItemType.Gift, gift.pk)),
            .. new[] { ContentItemType.CurrencyStandard, ContentItemType.CurrencyPremium, ContentItemType.BattleTokens,
                ContentItemType.Tickets }
                .Select(currency => (currency, "")),
        ];
        Assert.All(all, item =>
        {
            Assert.NotNull(UGUI.GetTextureIcon(item.Type, item.Name));
            Assert.NotNull(UGUI.GetDailyRewardTexture(item.Type, item.Name));
            Assert.DoesNotMatch("^$|^]", UGUI.GetRewardName(item.Type, item.Name));   // a key without a text becomes "]key["
        });
    }

    [Fact]
    public void Every_kind_of_unit_that_a_mission_introduces_has_a_picture_and_texts()
    {
        var kinds = Enum.GetValues<Mission>().Select(GameUnitIntroController.Instance.GetDataForMission)
            .OfType<GameUnitIntroData>().ToList();
        Assert.Equal(Enum.GetValues<ZombieType>(), kinds.Select(kind => kind.PK).Distinct().Order());
        Assert.All(kinds, kind =>
        {
            Assert.EndsWith(kind.smallSpriteName, GameUnitIntroController.GetImage(kind)!.Name);
            Assert.All([kind.firstLineKey, kind.secondLineKey], key =>
                Assert.DoesNotMatch("^]", LocalizationPlatform.GetEnglishText(key)));
        });
    }
}
