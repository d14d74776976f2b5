namespace Kestrova;

/// Where a mission or an event of the story stands.
public sealed class StoryEventData : BasePlayerData
{
    public EStoryProgress status;

    /// The player has seen its story.
    public bool visited;

    public StoryEventData() { }
    public StoryEventData(string pk) => this.pk = pk;

    public bool IsLocked => status == EStoryProgress.Locked;
    public bool IsJustUnlocked => status == EStoryProgress.JustUnlocked;
    public bool IsUnlockedJustUnlock => status is EStoryProgress.JustUnlocked or EStoryProgress.Unlocked;
    public bool IsJustCompleted => status == EStoryProgress.JustCompleted;
    public bool IsCompleted => status > EStoryProgress.Unlocked;
}
