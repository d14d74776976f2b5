namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>Makes the lessons look for their next step, since a new chapter has begun. <see cref="OnFTUEProgression"/> does the same.</summary>
    public static readonly Signal TutorialProgressionEventList = new();
    /// <inheritdoc cref="TutorialProgressionEventList"/>
    public static void TutorialProgressionEvent() => TutorialProgressionEventList.Raise();

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal TutorialStartedEventList = new();
    public static void TutorialStarted() => TutorialStartedEventList.Raise();

    /// <summary>Marks a unit or a button for a lesson. Nothing raises it.</summary>
    public static readonly Signal<int> ActivateTutorialMarkerEventList = new();
    public static void ActivateTutorialMarker(int target) => ActivateTutorialMarkerEventList.Raise(target);

    /// <summary>Makes the lessons look for their next step, since the screen has changed. No step has been finished, despite the name.</summary>
    public static readonly Signal OnFTUEProgression = new();
    /// <inheritdoc cref="OnFTUEProgression"/>
    public static void OnFTUEProgressionEvent() => OnFTUEProgression.Raise();

    public static readonly Signal OnLessonsSkipped = new();

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal OnSetNextFtue = new();
    public static void OnSetNextFtueEvent() => OnSetNextFtue.Raise();

    /// <summary>Shows or hides a lesson's hint. Nothing raises it.</summary>
    public static readonly Signal<eFTUE_STATE, string, bool> OnHudFtueAction = new();
    public static void OnHudFtueEvent(eFTUE_STATE state, string hint, bool isShown) =>
        OnHudFtueAction.Raise(state, hint, isShown);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal OnRecommendedFtueAction = new();
    public static void OnRecommendedFtueEvent() => OnRecommendedFtueAction.Raise();

    public static readonly Signal OnIngameFtueStart = new();
    public static void OnIngameFtueStartEvent() => OnIngameFtueStart.Raise();

    public static readonly Signal OnIngameFtueReStart = new();
    public static void OnIngameFtueReStartEvent() => OnIngameFtueReStart.Raise();

    public static readonly Signal OnFtueDragCompleted = new();
    public static void OnFtueDragCompletedEvent() => OnFtueDragCompleted.Raise();

    public static readonly Signal OnFtueFireCompleted = new();
    public static void OnFtueFireCompletedEvent() => OnFtueFireCompleted.Raise();

    /// <summary>Tells the lessons that a weapon is too hot. Nothing raises it.</summary>
    public static readonly Signal OnFtueWeaponOverHeat = new();
    public static void OnFtueWeaponOverHeatEvent() => OnFtueWeaponOverHeat.Raise();

    /// <summary>Asks for a hint that a mission gives only on its occasion, such as a weapon that is too hot.</summary>
    public static readonly Signal<eINGAME_FTUE_SAVE_STATE> OnInGameCondFtue = new();
    /// <inheritdoc cref="OnInGameCondFtue"/>
    public static void OnInGameCondFtueEvent(eINGAME_FTUE_SAVE_STATE state) => OnInGameCondFtue.Raise(state);

    /// <summary>Tells the lessons that the player turns the view: to one side (-1) or the other (1), or no more (0).</summary>
    public static readonly Signal<int> OnFtueRudidRotate = new();
    /// <inheritdoc cref="OnFtueRudidRotate"/>
    public static void OnFtueRudidRotateEvent(int direction) => OnFtueRudidRotate.Raise(direction);

    /// <summary>Lets the view circle, or holds it still for a lesson.</summary>
    public static readonly Signal<bool> OnRudidRotateFtue = new();
    /// <inheritdoc cref="OnRudidRotateFtue"/>
    public static void OnRudidRotateFtueEvent(bool isCircling) => OnRudidRotateFtue.Raise(isCircling);

    /// <summary>The player has clicked a unit's mark, which turns the camera to the unit.</summary>
    public static readonly Signal OnUnitNavigationButtonClick = new();
    /// <inheritdoc cref="OnUnitNavigationButtonClick"/>
    public static void UnitNavigationButtonClickEvent() => OnUnitNavigationButtonClick.Raise();
}
