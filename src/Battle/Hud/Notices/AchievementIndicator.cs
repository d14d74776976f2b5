namespace Kestrova;

/// <summary>
/// Tells of achievements as they are reached, one after the other, in battle as in the menu. What a scene has no time for
/// is told in the next.
/// </summary>
public sealed class AchievementIndicator : Component
{
    const float ShowDelay = 1;
    const float SlideDelay = 0.5f;
    const float SlideTime = 0.25f;
    const float ReadingTime = 3;

    /// <summary>Canvas units from the plate's place up to where it is out of view.</summary>
    const float SlideDistance = 250;

    SceneObject plate = null!;
    RunningTask? showTask;

    /// <summary>True in a mission that has not begun or has ended. Achievements that still wait at its end are shown in the menu.</summary>
    static bool IsMissionIdle => PlayedMission.Running != null && PlayedMission.GetMissionState() != MissionState.InProgress;

    /// <summary>True while nobody could read an achievement.</summary>
    static bool IsCovered => Q_StateManager.self?.IsPopupActive == true || FtueManager.self?.IsTeaching == true
        || CanvasHUDMain.Instance?.canvasNotif.IsShowingChallenge == true;

    static List<AnalystScript> Waiting => PersistentDataManager.achievementsToDisplay;

    /// <summary>Builds the plate <paramref name="top"/> canvas units below the upper edge. Where controls are behind it, choose an opaque <paramref name="kind"/>.</summary>
    public static AchievementIndicator Build(SceneObject o, float top, PlateKind kind = PlateKind.Glass) => o.Box("Achievements").Fill().Add<AchievementIndicator>(indicator =>
    {
        indicator.plate = indicator.Owner.Glass("Achievement", Look.Amber).Top(top).Pad(14, 12, 24, 12).Hidden();
        var surface = indicator.plate.KeepUnitMarksAway().Get<Plate>()!;
        surface.Kind = kind;
        surface.CatchesPointer = false;
    });

    protected override void OnCreated() => Listen(MessageManagerScript.AchievementProgressedEventList, _ => Show());

    protected override void OnEnabled() => After(ShowDelay, Show);
    protected override void OnDisabled() => PersistentDataManager.IsShowNotification = false;

    void Show()
    {
        if (showTask is not { HasEnded: false } && Waiting.Count > 0 && !IsMissionIdle)
            showTask = StartTask(ShowAll());
    }

    Steps ShowAll()
    {
        var home = plate.LocalPosition;
        var above = home - new Vector3(0, SlideDistance, 0);
        try
        {
            while (Waiting is [var achievement, ..] && !IsMissionIdle)
            {
                while (IsCovered)
                {
                    PersistentDataManager.IsShowNotification = false;   // lessons and popups wait while this is true
                    yield return NextFrame;
                }

                PersistentDataManager.IsShowNotification = true;
                AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_NAME_HUD_ACHIEVEMENT_COMPLETED);
                FillPlate(achievement);
                yield return Seconds(SlideDelay);
                plate.LocalPosition = above;
                plate.Active = true;
                yield return Until(Tween.Move(plate, home, SlideTime));
                Waiting.Remove(achievement);
                yield return Seconds(ReadingTime);
                yield return Until(Tween.Move(plate, above, SlideTime));
                plate.Active = false;
            }
        }
        finally
        {
            plate.Active = false;
            plate.LocalPosition = home;
            PersistentDataManager.IsShowNotification = false;
        }
    }

    void FillPlate(AnalystScript achievement)
    {
        Utility.DestroyTransformChild(plate);
        if (AchievementSeries.FindByAnalyst(achievement) is not { } series)
            return;

        var row = plate.Row(18);
        series.ShowRibbon(row, series.GetStepNumber(achievement));
        var words = row.Column(gap: 0);
        var head = words.Row(28);
        head.Text(series.Name, Font.Emphasis);
        if (StaticDataFinder.GetAchievementFromPK(achievement.m_AchievementPK) is { } record)
            head.Rewards(record.achievmentRewards.RewardItemList);

        words.Text(series.GetPraiseKey(achievement), Font.Small, Look.SecondaryText);
    }
}
