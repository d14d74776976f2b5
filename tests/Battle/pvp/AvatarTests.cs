/*
 * Checks that one avatar is shared between two players' games. Each game builds its own copy with
 * Avatar, and once both players are in a room the copies must agree on number, destination and
 * owner.
 */
namespace Kestrova.Tests;

public sealed class AvatarTests : Meeting
{
    /// <summary>Ada's figure, which each player's scene has.</summary>
    static PlayerController Avatar()
    {
        // The box is 2 high and centred at -1, so its top lies at height 0, under a camera that
        // looks straight down from 20.
        new SceneObject("Ground") { Position = new(0, -1, 0) }.Add<BoxCollider>(box => box.Size = new(100, 2, 100));
        var eye = new SceneObject("Eye") { Position = new(0, 20, 0), Rotation = Turn.Euler(90, 0, 0) }.Add<Camera>();
        var body = new SceneObject("Avatar");
        body.Child("Own");
        body.Child("Master");
        return body.Add<PlayerController>(controller =>
        {
            controller.ActorNumber = 1;
            controller.CamRef = eye;
            controller.MoveToPoint = new("Marker");
        });
    }

    [Fact]
    public void All_see_where_a_member_sends_an_avatar_and_who_leads_it()
    {
        var ada = Come("Ada");
        var ben = Come("Ben");
        // Ask enters the player's own game first, so each copy is built in its owner's scene.
        var hers = ada.Ask(Avatar);
        var his = ben.Ask(Avatar);
        Search(ada);
        Until(ada, () => hers.ReadyToPlay, "her avatar");
        Search(ben);
        Until(ben, () => his.ReadyToPlay, "her avatar at his");
        Assert.True(hers.Owner.Children[0].Active);
        Assert.False(his.Owner.Children[0].Active);
        Until(ben, () => his.ViewId == hers.ViewId, "the same number");

        ben.Click();
        ada.Click();
        // The marker starts at X 0, so another value shows that a destination has been set.
        Until(ben, () => his.MoveToPoint!.Position.X != 0, "her way");
        Until(ada, () => hers.MoveToPoint!.Position == his.MoveToPoint!.Position, "the same place");

        ada.Do(PhotonManager.Quit);
        Until(ada, () => !hers.ReadyToPlay, "her avatar to rest");
        // Ben came second and so has number 2; the avatar must pass to him instead of vanishing
        // with Ada.
        Until(ben, () => his.OwnerNumber == 2, "Ben to lead it");
    }
}
