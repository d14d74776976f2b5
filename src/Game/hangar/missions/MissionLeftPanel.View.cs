namespace Kestrova;

partial class MissionLeftPanel
{
    void Show(MissionStaticData mission)
    {
        Utility.DestroyTransformChild(Owner);
        var photo = Owner.Photo($"Places/{mission.sceneArtName}", mission.nameKey, 210);
        photo.Children[^1].Left(26);
        var place = photo.Text($"{CurrentMissionIndex + 1} / {missions.Count}", Font.Value, align: Align.End).Right(20).Top(18);
        place.IsOutlined = true;

        var card = Owner.Column(16).Pad(26, 0);
        card.Paragraph(mission.summaryKey);
        card.Fact(Utility.GetSpriteType(mission.type), mission.pk + "_Ingame_Info", Look.Amber, colour: Look.Text);
        if (!PersistentDataManager.CheckMissionUnlocked(mission))
            card.Fact("lock", "Label_MissionLocked");
        else if (PersistentDataManager.CheckMissionComplted(mission))
            card.Fact("check", "Mission_Completed", Look.Good);
        if (GameUnitIntroController.Instance.GetDataForMission(mission.missionPkAsEnum) is { } introduction)
            card.Introduction(introduction);
        if (RewardViews.Pay(mission) is not { } reward)
            return;
        card.Rule();
        var pay = card.Row();
        pay.Text("Label_Rewards", Font.Label, Look.Text2).Grow();
        pay.Rewards(reward.RewardItemList);
    }
}
