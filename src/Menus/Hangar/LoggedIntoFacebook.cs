namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. On a button that praises a victory to friends: it is there after victories only, and goes once a player who is
/// signed in has used it.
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
