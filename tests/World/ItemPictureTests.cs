using Kestrova;
using Kestrova.World;

namespace World.Tests;

public class ItemPictureTests
{
    [Fact]
    public void Everything_that_can_be_won_has_pictures_and_a_name()
    {
        Template.Take(typeof(Looks).Assembly);
        using var game = new Game();
        StaticDataManager.InitFromGenericDTO([LoadGameStaticData.RetrieveGameStaticData("gameData.json")]);
        LocalizationPlatform.LoadLocalization();
        (ContentItemType Type, string Name)[] all =
        [
            .. StaticDataFinder.GetAllDrones().Select(drone => (ContentItemType.Zuvez, drone.pk)),
            .. StaticDataFinder.GetAllWeapons().Select(weapon => (ContentItemType.Weapon, weapon.pk)),
            .. StaticDataFinder.GetAllGifts().Select(gift => (ContentItemType.Gift, gift.pk)),
            .. new[] { ContentItemType.CurrencyStandard, ContentItemType.CurrencyPremium, ContentItemType.BattleTokens, ContentItemType.Tickets }
                .Select(currency => (currency, "")),
        ];
        Assert.All(all, item =>
        {
            Assert.NotNull(UGUI.GetTextureIcon(item.Type, item.Name));
            Assert.NotNull(UGUI.GetDailyRewardTexture(item.Type, item.Name));
            Assert.DoesNotMatch("^$|^]", UGUI.GetRewardName(item.Type, item.Name));
        });
    }
}
