namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>Adds to a statistic of what the player has done, such as "EnemiesKilled", and not to a stat of the gear.</summary>
    public static readonly Signal<string, float, UniqueUnitType> IncStatEventList = new();
    /// <inheritdoc cref="IncStatEventList"/>
    public static void IncStatEvent(string stat, float amount, UniqueUnitType unit) =>
        IncStatEventList.Raise(stat, amount, unit);

    public static readonly Signal<string, float, UniqueUnitType> SetStatEventList = new();
    public static void SetStatEvent(string stat, float amount, UniqueUnitType unit) =>
        SetStatEventList.Raise(stat, amount, unit);

    public static readonly Signal<string> StatResetEventList = new();
    public static void StatResetEvent(string stat) => StatResetEventList.Raise(stat);

    public static readonly Signal<string, float, StatChangeType, UniqueUnitType> StatChangedEventList = new();
    public static void StatChangedEvent(string stat, float amount, StatChangeType changeType, UniqueUnitType unit) =>
        StatChangedEventList.Raise(stat, amount, changeType, unit);

    public static readonly Signal<SceneObject> GameObjectActivatedEventList = new();
    public static void GameObjectActivatedEvent(SceneObject unit) => GameObjectActivatedEventList.Raise(unit);

    public static readonly Signal<SceneObject> GameObjectDeactivatedEventList = new();
    public static void GameObjectDeactivatedEvent(SceneObject unit) => GameObjectDeactivatedEventList.Raise(unit);

    public static readonly Signal<SceneObject, SceneObject?> GameObjectDiedEventList = new();
    public static void GameObjectDiedEvent(SceneObject unit, SceneObject? killer) =>
        GameObjectDiedEventList.Raise(unit, killer);

    /// <summary>A unit's mark has come into view. Nothing listens, nor to the next two signals.</summary>
    public static readonly Signal<SceneObject> UnitOnScreenEventList = new();
    public static void UnitOnScreen(SceneObject target) => UnitOnScreenEventList.Raise(target);

    public static readonly Signal<UnitType, SceneObject> OnGameUnitVisibleEvent = new();
    public static void OnGameUnitVisible(UnitType type, SceneObject unit) => OnGameUnitVisibleEvent.Raise(type, unit);

    public static readonly Signal<UnitType, SceneObject> OnGameUnitOffScreenEvent = new();
    public static void OnGameUnitOffScreen(UnitType type, SceneObject unit) =>
        OnGameUnitOffScreenEvent.Raise(type, unit);

    public static readonly Signal<TypeInfoScript> OnWeaponFired = new();
    public static void OnWeaponFiredEvent(TypeInfoScript weapon) => OnWeaponFired.Raise(weapon);

    /// <summary>Raised with each shot while the noise meter is on: how loud the player has been.</summary>
    public static readonly Signal<FrenzyDangerLevel> OnUpdateFrenzyMeter = new();
    public static void OnUpdateFrenzyMeterEvent(FrenzyDangerLevel level) => OnUpdateFrenzyMeter.Raise(level);

    /// <summary>The infected go wild, or are calm again.</summary>
    public static readonly Signal<bool> OnFrenzyModeToggleDangerLevel = new();
    public static void OnFrenzyModeToggleDangerLevelEvent(bool areInfectedWild) =>
        OnFrenzyModeToggleDangerLevel.Raise(areInfectedWild);

    /// <summary>Raised when the noise of the player's weapons has reached another level, and not with each shot.</summary>
    public static readonly Signal<FrenzyDangerLevel> OnFrenzyModeLevelChange = new();
    /// <inheritdoc cref="OnFrenzyModeLevelChange"/>
    public static void OnFrenzyModeLevelChangeEvent(FrenzyDangerLevel level) => OnFrenzyModeLevelChange.Raise(level);

    /// <summary>Warns the player when their noise gets high; again only after the infected went wild and calmed down.</summary>
    public static readonly Signal ShowFrenzyModeMesage = new();
    /// <inheritdoc cref="ShowFrenzyModeMesage"/>
    public static void ShowFrenzyModeMesageEvent() => ShowFrenzyModeMesage.Raise();

    /// <summary>Switches the noise meter on or off. <see cref="OnFrenzyModeToggleDangerLevel"/> tells when the frenzy begins.</summary>
    public static readonly Signal<bool> OnToggleFrenzyMode = new();
    /// <inheritdoc cref="OnToggleFrenzyMode"/>
    public static void ToggleFrenzyMode(bool isOn) => OnToggleFrenzyMode.Raise(isOn);
}
