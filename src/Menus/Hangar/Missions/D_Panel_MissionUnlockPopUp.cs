namespace Kestrova;

/// <summary>Announces a mission that a victory has opened: its lock gives way to its picture. The popup closes by itself.</summary>
[InitializedAtStart]
public sealed class D_Panel_MissionUnlockPopUp : Q_Panel
{
    public const string Name = "MissionUnlockedPopup_UGUI";
    const float LockedDuration = 1.3f;
    const float DisplayDuration = 1.4f;

    SceneObject lockSprite = null!;
    Image lockIcon = null!;

    static readonly Popup<MissionStaticData> popup = new(Name, (o, mission) =>
    {
        var dialog = o.Add<D_Panel_MissionUnlockPopUp>();
        var panel = o.Popup("Label_MissionUnlocked");
        var photo = panel.Photo($"Places/{mission.sceneArtName}", mission.nameKey, 300);
        dialog.lockSprite = photo.Box("Lock").Fill();
        dialog.lockSprite.Gradient(Look.NearBlack.Alpha(0.78f), Look.NearBlack.Alpha(0.6f)).Fill();
        dialog.lockIcon = dialog.lockSprite.Icon("lock", 88, Look.SecondaryText);
        panel.IconText(Utility.GetSpriteType(mission.type), D_Panel_IngameMissionInfo.GetLocationText(mission), Look.Amber, colour: Look.PrimaryText);
    });

    /// <summary>Sets the mission that the next popup announces.</summary>
    public static void SetPopUpInformation(MissionStaticData mission) => popup.Next = mission;

    protected override void OnStarted()
    {
        RUDID_PanelManager.GoToState(CanvasMissionScreen.Name);
        StartTask(StartAnimation());
    }

    Steps StartAnimation()
    {
        yield return Seconds(LockedDuration);
        AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_NAME_MISSION_UNLOCK);
        lockSprite.Add<LockSpriteAnimation>(a =>
        {
            a.Icon = lockIcon;
            a.SpriteCollection = ["lock-opening", "lock-open"];
            a.animationSpeed = 0.1f;
            a.OnComplete = () => Motion.Leave(lockSprite);
        });
        yield return Seconds(DisplayDuration);
        ExitPanel();
    }

    public override void ExitPanel(params string[] parameters) => OnClose();

    /// <summary>Runs however the popup is closed.</summary>
    protected override void OnDestroyed() => MessageManagerScript.MissionUnlockedPopUpDestroyed();
}
