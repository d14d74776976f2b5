namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Hides the button that shares a victory with friends after a defeat, and once a player who is signed in has
/// pressed it.
/// </summary>
public sealed class LoggedIntoFacebook : Component
{
    public bool RequireMissionSuccess = true;
    public bool DisableOnUse = true;

    protected override void OnCreated()
    {
        if (RequireMissionSuccess
            && MissionManagerScript.GetMissionState() is not (MissionState.Completed or MissionState.Completed_Survival))
            Owner.Active = false;
    }

    [Message]
    void OnRelease()
    {
        if (DisableOnUse && PersistentDataManager.PlayerIsSignedToFacebook())
            Owner.Active = false;
    }
}
