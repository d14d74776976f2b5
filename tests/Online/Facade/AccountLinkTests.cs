/*
 * Drives the games of ada and bora against the same services and compares the events that come
 * back as text. CallAndCollectEvents starts a fresh recording, so an expected text covers that
 * call alone, and minEvents says how many events to wait for. Steps within a test build on each
 * other: who holds the account decides the next answer.
 */
namespace Kestrova.Tests;

public sealed class AccountLinkTests : TwoPlayerTest
{
    static void Link(HV_AsyncMultiplayer online) => online.LinkFBAccount("z7", "", "star", "Bora", "Lind", "link");

    [Fact]
    public void A_link_that_is_refused_fails_alone_and_can_be_made_once_it_is_free()
    {
        // Bora goes first and so holds the account "z7" when Ada tries to link it below.
        Assert.Equal("OnUpdateProfileSuccessEvent(HV_Player, link), OnLinkAccountSuccessEvent(Facebook, link)", bora.CallAndCollectEvents(Link, minEvents: 2));
        // Both calls bring two events, hence four. The new name succeeds although the link sent
        // after it is refused.
        Assert.Equal("OnUpdateProfileSuccessEvent(HV_Player, name), OnUpdateDisplayNameSuccessEvent(name), "
            + "OnUpdateProfileFailureEvent(-10004, E_PROFILE_EXISTS, link), OnLinkAccountFailureEvent(-10004, E_PROFILE_EXISTS, link)", ada.CallAndCollectEvents(online =>
            {
                online.UpdateDisplayName(HV_DisplayName.UserName, "name");
                Link(online);
            }, minEvents: 4));
        Assert.EndsWith("OnDeLinkSocialAccountSuccessEvent(off)",
            bora.CallAndCollectEvents(online => online.DeLinkSocialAccount(bDelinkFB: true, bDelinkGP: true, "off"), minEvents: 2));
        Assert.EndsWith("OnLinkAccountSuccessEvent(Facebook, link)", ada.CallAndCollectEvents(Link, minEvents: 2));
        Assert.True(ada.Player.IsFBLinkedWith("z7"));
        Assert.False(bora.Player.IsFBLinked);
        Assert.Equal("Lind", ada.Player.user.lastName);
    }

    [Fact]
    public void Players_who_take_another_name_are_still_themselves_after_a_restart()
    {
        Assert.EndsWith("OnUpdateUserNameSuccessEvent(adeline, n)", ada.CallAndCollectEvents(online => online.UpdateUserName("adeline", "n"), minEvents: 2));
        ada = new(services, ada);
        Assert.Equal("adeline", ada.Player.userName);
        Assert.Equal("Ada", ada.Player.user.name);
    }

    [Fact]
    public void A_player_who_comes_back_after_a_while_gets_the_time_anew()
    {
        // The two values lie on either side of 5 seconds: 4.9 expects no closing "pause)" event,
        // 5.1 expects one.
        foreach (var absence in new[] { 4.9f, 5.1f })
        {
            ada.Pause(isPaused: true);
            ada.Run(absence);
            Assert.Equal(absence > 5, ada.CallAndCollectEvents(_ =>
            {
                // Nothing is awaited here, as minEvents is 0, so the run after the return is what
                // leaves time for a reply.
                ada.Pause(isPaused: false);
                ada.Run(1);
            }, minEvents: 0).EndsWith("pause)"));
        }
    }
}
