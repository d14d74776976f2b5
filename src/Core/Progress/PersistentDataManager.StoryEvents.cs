namespace Kestrova;

/// <summary>Steps of a story, of which the catalogue has none yet. The save keeps them in one list with the missions.</summary>
public static partial class PersistentDataManager
{
    public static bool CheckStoryEventUnlocked(string storyEventPk, bool isliveevent = false) =>
        LoadedPlayerData.GetStoryEvent(storyEventPk)?.IsLocked == false;

    public static bool CheckStoryEventCompleted(StoryEventStaticData? staticEvent, bool isLiveevent = false) =>
        staticEvent != null && LoadedPlayerData.GetStoryEvent(staticEvent.pk)?.IsCompleted == true;

    public static bool CheckStoryEventCompleted(string storyEventPk, bool liveevent = false) =>
        CheckStoryEventCompleted(StaticDataFinder.GetStoryEvent(storyEventPk));

    public static bool CheckStoryEventVisited(string storyEventPk) => LoadedPlayerData.GetStoryEvent(storyEventPk)?.visited == true;

    public static StoryEventData? GetOrCreateStoryEventData(StoryEventStaticData? curStoryEvent, bool isliveevent = false) =>
        curStoryEvent is null ? null : GetOrCreateStatus(curStoryEvent.pk);

    /// <summary>Despite the name, this adds a missing entry to the save, and writes it.</summary>
    public static bool isMissionUnlock(StoryEventStaticData? staticEvent) =>
        GetOrCreateStoryEventData(staticEvent)?.IsLocked == false;
}
