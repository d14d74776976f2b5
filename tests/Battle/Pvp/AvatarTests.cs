/*
 * Checks that an avatar shared by two players' games stays the same in both. Each player builds a
 * copy of the scene in their own game, then both enter a room and click on the ground. The test
 * waits for each change to arrive over the services before it goes on, and at last lets the owner
 * quit so that the other player takes over.
 */
namespace Kestrova.Tests;

public sealed class AvatarTests : MultiplayerTest
{
    /// <summary>Ada's figure, which each player's scene has.</summary>
    static PlayerController Avatar()
    {
        // The ground's upper side lies at height 0, and the camera looks straight down on it, so
        // that a click hits it.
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
        var ada = AddPlayer("Ada");
        var ben = AddPlayer("Ben");
        var avatarInAdasGame = ada.Ask(Avatar);
        var avatarInBensGame = ben.Ask(Avatar);
        // Ada must enter first, since the avatar is set to actor number 1. Ben then gets 2, which
        // the last check relies on.
        EnterMatchmaking(ada);
        RunUntil(ada, () => avatarInAdasGame.ReadyToPlay, "her avatar");
        EnterMatchmaking(ben);
        RunUntil(ben, () => avatarInBensGame.ReadyToPlay, "Ada's avatar in Ben's game");
        Assert.True(avatarInAdasGame.Owner.Find("Own")!.Active);
        Assert.False(avatarInBensGame.Owner.Find("Own")!.Active);
        RunUntil(ben, () => avatarInBensGame.ViewId == avatarInAdasGame.ViewId, "the same number");

        ben.Click();
        ada.Click();
        // The marker starts at the origin, so any other X means that a click has moved it.
        RunUntil(ben, () => avatarInBensGame.MoveToPoint!.Position.X != 0, "the avatar's new way");
        RunUntil(ada, () => avatarInAdasGame.MoveToPoint!.Position == avatarInBensGame.MoveToPoint!.Position, "the same place");

        ada.Do(PhotonManager.Quit);
        RunUntil(ada, () => !avatarInAdasGame.ReadyToPlay, "her avatar to rest");
        RunUntil(ben, () => avatarInBensGame.OwnerNumber == 2, "Ben to lead it");
    }
}
