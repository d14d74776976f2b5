namespace Kestrova;

/// <summary>A member of the crew tells what has come of a story mission. The text's key names the mission and the speaker: "StoryPost_Story_T1_M1_Reck".</summary>
[InitializedAtStart]
public sealed class D_Panel_StoryPost : NotePanel
{
    sealed record Post(MissionStaticData Mission, CrewMember Speaker, DialogOptions Options);

    static readonly Popup<Post> popup = new("StoryPostPopUp_UGUI", (o, post) =>
    {
        var dialog = o.Add<D_Panel_StoryPost>(p => p.options = post.Options);
        var panel = o.Popup("", 1080);
        panel.Photo($"Places/{post.Mission.sceneArtName}", post.Mission.nameKey, 240);
        post.Speaker.AddSpeech(panel, KeyOf(post.Mission, post.Speaker));
        dialog.BuildAnswer(panel, "Label_Continue");
    });

    static string KeyOf(MissionStaticData mission, CrewMember speaker) => $"StoryPost_{mission.pk}_{speaker.Name}";

    static CrewMember? SpeakerOf(MissionStaticData mission) =>
        Array.Find(CrewMember.All, speaker => LocalizationPlatform.GetTranslatedText(KeyOf(mission, speaker), "") != "");

    /// <summary>True after a new victory, if somebody has something to tell about the mission.</summary>
    public static bool IsDue(MissionStaticData mission) =>
        PersistentDataManager.CheckMissionEventJustCompleted(mission) && SpeakerOf(mission) != null;

    /// <summary>Opens the popup. <paramref name="goOn"/> is called however the player closes it.</summary>
    public static void Open(MissionStaticData mission, Action goOn)
    {
        if (SpeakerOf(mission) is not { } speaker)
            return;

        PersistentDataManager.SetMissionEventVisited(mission.pk);
        Rudid_Analytics_Adapter.TrackMissionData(AnalyticEvents.Select_Mission, mission);
        popup.Open(new(mission, speaker, new() { BackKeyAnswers = true, Yes = () => GivePresents(mission, goOn) }));
    }

    /// <summary>Gives the boosters that the catalogue lists in a constant named after the next mission, and equips them.</summary>
    static void GivePresents(MissionStaticData won, Action goOn)
    {
        var nextMission = won.unlockedMissions.FirstOrDefault()?.pk ?? "";
        var list = GlobalConstantStaticData.GetConstantAsString(nextMission, null) ?? "";
        var presents = list.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        using (PersistentDataManager.SaveTogether())   // saved with the mark that the story was told: otherwise a killed game would give the boosters again
        {
            foreach (var gift in presents)
            {
                PersistentDataManager.PurchaseGift(gift, 1);
                if (StaticDataFinder.GetGift(gift) is { } booster && !PersistentDataManager.IsBoosterEquiped(booster.type))
                    PersistentDataManager.ToggleEquipBooster(gift);
            }

            PersistentDataManager.SetMissionEventCompleted(won.pk, isInGame: false);   // the victory has been seen
        }

        if (presents.Length > 0)
        {
            D_Panel_SimpleOk.SetPopUpInformation("Label_Rewards", "Label_RewardsDesc", rewards: [.. presents.Select(gift => $"GiftLabel_{gift}")]);
            RUDID_PanelManager.ActivatePopUp("SimpleOkRewardPopup_UGUI");
        }

        goOn();
    }
}
