namespace Kestrova;

/// Where the player starts from and comes back to: the next mission, his drone, and the way to all else.
public sealed partial class D_panel_HomeScreen : Q_Panel
{
    static MissionStaticData? Mission => PersistentDataManager.GetCurrentMissionStaticData();

    protected override void OnCreated()
    {
        MenuManager.OnEnableUIEvent.Raise(true);
        base.OnCreated();
    }

    protected override void OnStarted()
    {
        MessageManagerScript.OnFTUEProgressionEvent();
        ShowNews();
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Zuvez, PersistentDataManager.GetCurrentRudidPK());
    }

    /// Once in a session, after the first lessons.
    static void ShowNews()
    {
        if (PersistentDataManager.IsGameSession || !PersistentDataManager.IsFTUETutorialStateFinished(1)
            || PersistentDataManager.m_PromotionEvent is not { } news)
            return;
        PersistentDataManager.IsGameSession = true;
        news.ShowAvailableNewPromotion();
    }

    /// The missions themselves say what is missing, or which one comes after a victory.
    void Fly()
    {
        var advice = RecommendationSystemController.Instance.areAllMissionRequirementsSatisfied(Mission!);
        if (PersistentDataManager.CheckMissionEventJustCompleted(Mission)
            || advice.isMustRequired && !RecommendationSystemController.Instance.IsAllRequiremntsSatisfied())
            RUDID_PanelManager.GoToState(CanvasMissionScreen.Name);
        else
            MissionLaunch.Fly();
    }

    public override void OnExit() => RudidWeaponManager.Instance?.DestoryModelOnScreenChange();

    protected override void OnDestroyed() => MenuManager.OnEnableUIEvent.Raise(false);
}
