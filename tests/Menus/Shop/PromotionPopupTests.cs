/*
 * Checks where promotions and news lead when the player follows them. The tests raise the events
 * that the menu listens to, so the menu has to be loaded before, which the constructor does. The
 * outcome is read from the active screen, the store's open tab and the current popup.
 */
namespace Kestrova.Tests;

public sealed class PromotionPopupTests : IDisposable
{
    readonly NewPlayer player = new();

    public PromotionPopupTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        new SceneObject("Shop").Add<IAPStoreManagerScript>();
        Scene.Load("frontend_F");
        player.Game.Run(1);
    }

    public void Dispose() => player.Dispose();

    /// <summary><paramref name="destination"/> is the shop's tab or the popup to which Enter leads.</summary>
    [Theory]
    [InlineData("STORE", "GOLD", "gold_s", "GOLD")]
    [InlineData("STORE", "NONE", "gold_s", "")]
    [InlineData("store", "URL", "", "COIN")]
    [InlineData("EVENT", "RUNNING_EVENT", "", "")]
    [InlineData("OFFERS", "", "nothing", "")]
    [InlineData("OFFERS", "", "kit_guard", "StarterOfferPack_UGUI")]
    public void A_promotion_leads_to_what_it_shows(string about, string navigation, string bundle, string destination)
    {
        // The tab is static and may be left from another test. With a known start, "COIN" in the
        // "URL" case shows that the store opened without changing the tab.
        D_Panel_Store.ActiveTabString = eTabPanel.COIN;   // the open tab
        PromotionEvent.OnShowPromotion.Raise(new() { Category = about, Navigation = navigation, ProductID = bundle });
        player.Game.Run(1);
        // Not every promotion has a way to go; without the button, Enter isn't pressed.
        if (player.Game.HasControl("Go"))
            player.Game.PressOrClick("Enter");

        Assert.Equal(destination, Destination);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>The open tab of the store, or the offer that has popped up; otherwise empty.</summary>
    static string Destination
    {
        get
        {
            if (Q_StateManager.activeScreen!.Name == D_Panel_Store.Name)
                return $"{D_Panel_Store.ActiveTabString}";

            var popup = Q_StateManager.self!.CurrentActivePopup?.Name;
            // Other popups, such as a promotion that is still open, count as no destination.
            return popup == "StarterOfferPack_UGUI" ? popup : "";
        }
    }

    [Fact]
    public void News_are_leafed_through_and_each_has_its_own_way()
    {
        PromotionEvent.OnShowWhatsNew.Raise(
            [new() { Category = "STORE", Navigation = "GOLD" }, new() { Category = "STORE", Navigation = "TICKETS" }]);
        player.Game.Run(1);
        player.Game.PressOrClick("Next, Next, Next");
        Assert.False(player.Game.HasControl("Go"));
        // Three steps forward end on a page without a way to go. One step back is the second
        // entry, so Enter must open TICKETS and not GOLD.
        player.Game.PressOrClick("Before, Enter");
        Assert.Equal(eTabPanel.TICKETS, D_Panel_Store.ActiveTabString);
        Assert.False(Q_StateManager.self!.IsPopupActive);
    }
}
